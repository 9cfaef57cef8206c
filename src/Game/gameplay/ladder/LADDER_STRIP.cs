using Kelvo.Engine.Drawing;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>
/// The ladder as somebody sees it who is reading a question: lying on its side, so small that it fits between opponent and card.
/// </summary>
public class LADDER_STRIP : Component
{
    const string BEHIND_PROWLER_STYLE = "treadDarkRed";
    const string PROWLER_STYLE = "treadRed";
    const string BETWEEN_STYLE = "treadLight";
    const string CONTESTANT_STYLE = "blue";
    const string WAY_HOME_STYLE = "tread";

    /// <summary>In the order of the ladder.</summary>
    public Box[] steps = [];

    /// <summary>Before the first step, for a prowler that has not come onto the ladder yet.</summary>
    public Node start = null!;
    public SMALL_PORTRAIT prowler = null!;
    public SMALL_PORTRAIT contestant = null!;

    /// <summary>What is played for.</summary>
    public Label amount = null!;

    public void show(LADDER_POSITIONS positions, string new_amount)
    {
        for (var i = 0; i < steps.Length; i++)
            steps[i].Style = get_style(i - positions.prowler_step_index, i - positions.contestant_step_index, positions.prowler_is_on_ladder);

        put(prowler, positions.prowler_is_on_ladder ? steps[positions.prowler_step_index].Node : start);
        put(contestant, steps[positions.contestant_step_index].Node);
        amount.Text = new_amount;
    }

    static string get_style(int steps_after_prowler, int steps_after_contestant, bool prowler_is_on_ladder) => steps_after_contestant switch
    {
        0 => CONTESTANT_STYLE,
        > 0 => WAY_HOME_STYLE,
        _ when !prowler_is_on_ladder || steps_after_prowler > 0 => BETWEEN_STYLE,
        _ => steps_after_prowler == 0 ? PROWLER_STYLE : BEHIND_PROWLER_STYLE,
    };

    static void put(SMALL_PORTRAIT portrait, Node place) => portrait.Placement.AnchoredPosition = place.Placement.AnchoredPosition;
}
