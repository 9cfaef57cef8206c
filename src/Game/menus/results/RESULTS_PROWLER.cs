using Kelvo.Engine.Drawing;

namespace Kelvo.Game;

/// <summary>Gives somebody who waits in the results the faces of the opponent of that round, if it had one.</summary>
public class RESULTS_PROWLER : Component
{
    public CrossFade image = null!;
    public EXPRESSION_FADER.EXPRESSION_TYPE face;

    /// <summary>The one that is seen now and then.</summary>
    public EXPRESSION_FADER.EXPRESSION_TYPE glance;

    protected override void OnCreated()
    {
        if (GAMEPLAY_DATA.get().current_prowler_id is not { Length: > 0 } prowler_id)
            return;

        var prowler = PROWLER_CONTENT_MANAGER.get().get_prowler_content(prowler_id).image_prefix;
        image.Picture = image.From = EXPRESSION_FADER.find_prowler_texture(prowler, face);
        image.To = EXPRESSION_FADER.find_prowler_texture(prowler, glance);
    }
}
