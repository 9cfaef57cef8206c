namespace Kelvo.Game;

/// <summary>On a fine screen a finger moves over more dots before it drags.</summary>
public class DRAG_THRESHOLD_PPI : Component
{
    const int BASE_PPI = 265;

    // On a coarse screen it stays as it is, or clicks of an unsteady hand would drag.
    protected override void OnStarted()
    {
        var pointer = World.Input.Pointer;
        var threshold = pointer.DragThreshold;
        UntilDestroyed(() => pointer.DragThreshold = threshold);
        pointer.DragThreshold = Math.Max(threshold, (int)threshold * (int)World.Screen.DotsPerInch / BASE_PPI);
    }
}
