/*
 * Moves a light vertically between the answers, timed backwards so that it arrives when the
 * seconds given to search run out. OnStep fades and moves it in each frame; after switch_off it
 * only fades, where it stands.
 */
using Kelvo.Engine.Drawing;

namespace Kelvo.Game;

/// <summary>The opponent's light wanders over the answers until it stands on the one that the opponent has taken.</summary>
public class SEARCH_LIGHT : Component
{
    const float SECONDS_PER_ANSWER = 0.45f;
    const float FADE_PER_SECOND = 3;

    IReadOnlyList<Node> answers = [];
    int found;
    float seconds_left;
    bool is_on;

    CanvasGroup light => Node.Get<CanvasGroup>()!;

    public void search(IReadOnlyList<Node> all_answers, Node answer, float seconds)
    {
        answers = all_answers;
        // The answer has to be in the list: otherwise this is -1, no valid place to end at.
        found = answers.ToList().IndexOf(answer);
        seconds_left = seconds;
        is_on = true;
    }

    public void switch_off() => is_on = false;

    protected override void OnDisabled()
    {
        is_on = false;
        light.Alpha = GLOBAL.NO_ALPHA;
    }

    protected override void OnStep()
    {
        var most = FADE_PER_SECOND * World.Clock.FrameSeconds;
        light.Alpha += Math.Clamp((is_on ? GLOBAL.FULL_ALPHA : GLOBAL.NO_ALPHA) - light.Alpha, -most, most);

        if (!is_on)
            return;

        // Counted back from the answer at which it ends.
        seconds_left = Math.Max(0, seconds_left - World.Clock.FrameSeconds);
        // With 0.675 seconds left, 1.5 answers remain: one whole place and 0.5 on the way. The
        // share is then 0.5 too, midway between places 1 and 2.
        var (places_left, on_the_way) = ((int)(seconds_left / SECONDS_PER_ANSWER), seconds_left / SECONDS_PER_ANSWER % 1);
        var share = on_the_way * on_the_way * (3 - 2 * on_the_way);
        move_to(height_of(places_left) * (1 - share) + height_of(places_left + 1) * share);
    }

    /// <summary>
    /// Wraps round: with 4 answers, found at 3 and 2 places left, it is answer 1.
    /// </summary>
    float height_of(int places_left) => answers[(found + places_left) % answers.Count].Placement.SceneCentre.Y;

    void move_to(float scene_height) =>
        Node.Placement.ScenePosition = Node.Placement.ScenePosition with { Y = scene_height };
}
