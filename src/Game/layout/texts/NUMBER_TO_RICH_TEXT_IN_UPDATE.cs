/*
 * Rebuilds the label's text from the current number in each step, so text set elsewhere on that
 * label is overwritten.
 */
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>Writes a number that an animation counts.</summary>
public class NUMBER_TO_RICH_TEXT_IN_UPDATE : Component
{
    public Label? target;
    public string preString = "";
    public int number;
    public string postString = "";

    protected override void OnStep() => target?.Text = preString + UTILITIES.to_string(number) + postString;
}
