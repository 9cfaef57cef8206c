using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>Says that a shootout is lost: no results follow.</summary>
public class OQS_LOST_SIGN : Component
{
    public Label label = null!;

    /// <summary>{0}: the prowler that keeps the prize.</summary>
    public LocalisedText text = null!;

    public void show(string prowler_name)
    {
        text.Arguments = [prowler_name];
        label.Text = text.Text;
        UTILITIES.show_object(this);
    }
}
