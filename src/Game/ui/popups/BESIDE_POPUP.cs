using Kelvo.Engine.Input;

namespace Kelvo.Game;

/// <summary>Around a popup's panel: a press there does what the back key does, which is never more than to close it.</summary>
public class BESIDE_POPUP : Component, IPointerClickHandler
{
    const double SECONDS_TO_LOOK = 0.6;

    double there_since;

    public void PointerClick(PointerEvent pointer)
    {
        // It may have come just under a press that was meant for something else.
        if (!pointer.IsHammered && World.Clock.Seconds - there_since >= SECONDS_TO_LOOK)
            Node.Parent!.Get<HARDWARE_BACK_BUTTON>()?.press();
    }

    protected override void OnEnabled() => there_since = World.Clock.Seconds;
}
