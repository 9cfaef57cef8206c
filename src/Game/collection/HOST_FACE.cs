using Kelvo.Engine.Drawing;

namespace Kelvo.Game;

/// <summary>
/// Whoever looks over the edge of the game's messages: the player's first prowler, since one that waits to be unlocked would be
/// no surprise any more. Until there is one, it is whom the scene shows.
/// </summary>
public class HOST_FACE : Component
{
    public Image face = null!;
    public EXPRESSION_FADER.EXPRESSION_TYPE expression;

    protected override void OnEnabled()
    {
        if (!PROWLER_CONTENT_MANAGER.is_valid || PROWLER_COLLECTION_MANAGER.get().get_collected_prowlers() is not [var host, ..])
            return;

        var name = PROWLER_CONTENT_MANAGER.get().get_prowler_content(host.id).image_prefix;
        face.Picture = EXPRESSION_FADER.find_prowler_texture(name, expression) ?? face.Picture;
    }
}
