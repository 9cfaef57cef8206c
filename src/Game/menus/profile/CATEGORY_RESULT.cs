using Kelvo.Engine.Drawing;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>How much a player knows in one category.</summary>
public class CATEGORY_RESULT : Component
{
    const float NEVER_ASKED_ALPHA = .35f;

    public Label answers = null!;
    public PROGRESS_BAR bar = null!;

    /// <summary>Has the right answers at {0} and the questions at {1}.</summary>
    public LocalisedText answers_format = null!;

    /// <summary>Fades the figures of what was never asked: they are no failure.</summary>
    public CanvasGroup figures = null!;

    public void show(int right, int asked)
    {
        figures.Alpha = asked > 0 ? 1 : NEVER_ASKED_ALPHA;
        answers.Text = string.Format(answers_format.Text, right, asked);
        var share = asked > 0 ? (float)right / asked : 0;
        bar.set_bar_level(share, BASE_STATS_DATA.as_percentage_string(MathF.Round(share * 100, MidpointRounding.ToEven)));
    }
}
