using System.Numerics;
using Kelvo.Engine.Drawing;

namespace Kelvo.Game;

/// <summary>The light of one side. It flares when that side was right and goes out when it was wrong, until the next question.</summary>
public class CONTESTANT_LIGHT : Component
{
    const float REST = 0.55f;
    const float FLARE_GROWTH = 1.35f;

    // The change in a second, of its strength and of how far it reaches.
    const float AT_ONCE = 10;
    const float CREEPING = 0.6f;
    const float GROWTH = 0.4f;

    /// <summary>Covers that side while it has no light.</summary>
    public CanvasGroup shade = null!;

    float reach = 1;
    float wanted_strength;
    float wanted_reach = 1;
    float pace = AT_ONCE;

    CanvasGroup light => Node.Get<CanvasGroup>()!;

    /// <summary>How far it reaches while nothing happens.</summary>
    public void set_reach(float new_reach) => reach = wanted_reach = new_reach;

    public void rest() => go_to(REST, reach, AT_ONCE);

    /// <summary>Comes back bit by bit, as if it had to gather courage.</summary>
    public void creep_back() => go_to(REST, reach, CREEPING);

    /// <summary>And then it grows.</summary>
    public void flare() => go_to(GLOBAL.FULL_ALPHA, reach * FLARE_GROWTH, AT_ONCE);

    public void go_out() => go_to(GLOBAL.NO_ALPHA, reach, AT_ONCE);

    protected override void OnStep()
    {
        var seconds = World.Clock.FrameSeconds;
        light.Alpha = step_towards(light.Alpha, wanted_strength, pace * seconds);
        shade.Alpha = Math.Max(0, 1 - light.Alpha / REST);
        Node.Placement.Scale = new Vector2(1, step_towards(Node.Placement.Scale.Y, wanted_reach, GROWTH * seconds));
    }

    void go_to(float strength, float new_reach, float new_pace) => (wanted_strength, wanted_reach, pace) = (strength, new_reach, new_pace);

    static float step_towards(float value, float target, float most) => value + Math.Clamp(target - value, -most, most);
}
