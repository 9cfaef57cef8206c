using Kelvo.Engine.Drawing.Pictures;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>How the prowlers look, and who they are.</summary>
public class PROWLER_CONTENT_SO
{
    public LOOK[] prowlers = [];

    /// <summary>None for a prowler that this game does not know.</summary>
    public LOOK? find(string prowler_id) => Array.Find(prowlers, entry => entry.prowler_id == prowler_id);

    public Picture? get_red_star_prowler_sprite(string prowler_id) => find(prowler_id)?.red_star_prowler_sprite;

    public class LOOK
    {
        public string prowler_id = "";
        public LocalisedText prowler_bio_ls = null!;
        public Picture prowle_collection_sprite = null!;
        public Picture prowle_collection_big_sprite = null!;
        public Picture prowle_collection_pieces_sprite = null!;
        public Picture red_star_prowler_sprite = null!;

        /// <summary>The big face when it looks round.</summary>
        public Picture glance_sprite = null!;

        /// <summary>Behind its face, in its own colour: on a card, and around a prowler that is shown by itself.</summary>
        public Picture light = null!;
        public Picture room = null!;

        /// <summary>Where more of its pieces can be found.</summary>
        public STABLE_ENUM<MENUS_SCENE.STATE> prowle_collection_go_button_state = MENUS_SCENE.STATE.SHOP;
    }
}
