using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>A text that lies otherwise in its box on a television.</summary>
public class TEXT_SETTINGS_BY_TV : BASE_EDITOR_SCRIPT
{
    public TextAlign isTVAlignment = TextAlign.Left;
    public Margins isTVMargins;
    public TextAlign notTVAlignment = TextAlign.Centre;
    public Margins notTVMargins;

    public override void update_body()
    {
        if (Node.Get<Label>() is { } label)
            (label.Align, label.Margins) = UTILITIES.is_tv_version() ? (isTVAlignment, isTVMargins) : (notTVAlignment, notTVMargins);
    }
}
