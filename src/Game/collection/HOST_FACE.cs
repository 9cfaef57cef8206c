using Kelvo.Engine.Drawing;

namespace Kelvo.Game;

/// <summary>
/// Whoever receives the player at home and looks over the edge of the game's messages: the newest favourite, or else the first
/// prowler, since one that waits to be unlocked would be no surprise any more. Until there is one, it is whom the scene shows.
/// </summary>
public class HOST_FACE : Component
{
    public Image face = null!;
    public EXPRESSION_FADER.EXPRESSION_TYPE expression;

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

    protected override void OnEnabled()
    {
        PROWLER_DETAIL.favourites_changed.listen(this, show_host);
        show_host();
    }

    void show_host()
    {
        if (!PROWLER_CONTENT_MANAGER.is_valid || host is not { } chosen)
            return;

        var name = PROWLER_CONTENT_MANAGER.get().get_prowler_content(chosen.id).image_prefix;
        face.Picture = EXPRESSION_FADER.find_prowler_texture(name, expression) ?? face.Picture;

        if (face is not CrossFade who_looks_round)
            return;

        who_looks_round.From = face.Picture;
        who_looks_round.To = EXPRESSION_FADER.find_prowler_texture(name, EXPRESSION_FADER.EXPRESSION_TYPE.IDLE2);
    }
}
