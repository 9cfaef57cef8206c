/*
 * Opens and closes one question by moving part_open between 0 and 1, from which show_part derives
 * the height, the arrow's angle and the answer's opacity. A press goes to the FAQ_POPUP above,
 * which calls set_open on its entries; OnStep then does the moving.
 */
using Kelvo.Engine.Controls;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>A question that makes room for its answer when it is pressed.</summary>
public class FAQ_ENTRY : Component
{
    const float SECONDS_TO_OPEN = .15f;
    const float ANGLE_WHEN_OPEN = 90;

    public BASE_BUTTON button = null!;
    public Label answer = null!;
    public Node arrow = null!;
    public float space_below_answer = 36;

    float closed_height;
    float closed_angle;
    float part_open;
    bool is_moving;

    public bool is_open { get; private set; }

    public void set_open(bool open, bool instantly = false)
    {
        is_open = open;

        if (instantly)
            part_open = open ? 1 : 0;

        show_part();
    }

    /// <summary>
    /// Taken from the scene as designed, before anything is opened, since show_part reckons from
    /// these values.
    /// </summary>
    protected override void OnCreated() => (closed_height, closed_angle) = (Placement.Height, arrow.Placement.Rotation);

    protected override void OnEnabled() => button.Click.Listen(this, () => Node.GetAbove<FAQ_POPUP>()!.entry_pressed(this));

    protected override void OnStep()
    {
        var target = is_open ? 1 : 0;

        // Only now has the list grown by what was opened.
        if (is_moving && is_open)
            Node.GetAbove<ScrollView>()?.ScrollTo(Placement);

        is_moving = part_open != target;

        if (!is_moving)
            return;

        // A frame of 0.03 seconds moves it by 0.2, so opening takes about five. The clamp lands
        // exactly on 0 or 1, which lets the comparison above end the movement.
        part_open = Math.Clamp(part_open + MathF.Sign(target - part_open) * World.Clock.FrameSeconds / SECONDS_TO_OPEN, 0, 1);
        show_part();
    }

    void show_part()
    {
        Placement.Height = closed_height + part_open * (answer.PreferredHeight + space_below_answer);
        arrow.Placement.Rotation = closed_angle - part_open * ANGLE_WHEN_OPEN;
        answer.Alpha = part_open;
    }
}
