namespace Kelvo.Game;

/// <summary>Hands one call of an animation on to operations of other objects.</summary>
public class ANIM_EVENT_CALL_FUNCTION : Component
{
    public CallList functions { get; } = new();

    public void anim_event_call_function() => functions.Raise();
}
