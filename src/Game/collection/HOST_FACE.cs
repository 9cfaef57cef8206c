using Kelvo.Engine.Drawing;
using Kelvo.Engine.Drawing.Pictures;

namespace Kelvo.Game;

/// <summary>
/// Whoever receives the player at home and looks over the edge of the game's messages: the newest favourite, or else the first
/// prowler, since one that waits to be unlocked would be no surprise any more. Until there is one, it is whom the scene shows.
/// </summary>
public class HOST_FACE : Component
{
    public Image face = null!;
    public EXPRESSION_FADER.EXPRESSION_TYPE expression;

    /// <summary>Whom the scene shows may stay, if the player has it.</summary>
    public bool allows_guest;

    Picture? guest;

    static COLLECTED_PROWLER? host
    {
        get
        {
            var collection = PROWLER_COLLECTION_MANAGER.get();
            var favourites = F2P_SAVE_MANAGER.get().user_data.favourite_prowler_id;
            return favourites.Select(collection.get_prowler).LastOrDefault(prowler => prowler != null)
                ?? collection.get_collected_prowlers().FirstOrDefault();
        }
    }

    /// <param name="new_guest">Takes the host's place, if the player has it.</param>
    public void invite(Picture new_guest)
    {
        face.Picture = guest = new_guest;
        show_face();
    }

    protected override void OnCreated()
    {
        if (allows_guest)
            guest = face.Picture;
    }

    protected override void OnEnabled()
    {
        PROWLER_DETAIL.favourites_changed.listen(this, show_face);
        show_face();
    }

    // Each prowler has a folder of pictures.
    static string get_image_prefix(Picture picture) => picture.Name.Split('/')[^2];

    static string get_image_prefix(COLLECTED_PROWLER prowler) => PROWLER_CONTENT_MANAGER.get().get_prowler_content(prowler.id).image_prefix;

    void show_face()
    {
        var chosen = PROWLER_CONTENT_MANAGER.is_valid ? find_known_guest() ?? host : null;
        var name = chosen == null ? get_image_prefix(face.Picture!) : get_image_prefix(chosen);
        face.Picture = EXPRESSION_FADER.find_prowler_texture(name, expression) ?? face.Picture;

        if (face is not CrossFade who_looks_round)
            return;

        who_looks_round.From = face.Picture;
        who_looks_round.To = EXPRESSION_FADER.find_prowler_texture(name, EXPRESSION_FADER.EXPRESSION_TYPE.IDLE2);
    }

    COLLECTED_PROWLER? find_known_guest() => guest == null
        ? null
        : PROWLER_COLLECTION_MANAGER.get().get_collected_prowlers()
            .FirstOrDefault(prowler => get_image_prefix(prowler) == get_image_prefix(guest));
}
