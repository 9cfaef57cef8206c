using Kelvo.Engine.Hosts;

namespace Kelvo.Engine.Input;

/// <summary>Which keys are down, and which went down in this very frame.</summary>
public sealed class Keyboard
{
    readonly HashSet<Key> held = [];
    readonly HashSet<Key> pressed = [];

    public bool IsHeld(Key key) => held.Contains(key);

    public bool WasPressed(Key key) => pressed.Contains(key);

    internal void BeginFrame() => pressed.Clear();

    internal void Take(KeyPressed key)
    {
        held.Add(key.Key);
        if (!key.IsRepeat)
            pressed.Add(key.Key);
    }

    internal void Take(KeyReleased key) => held.Remove(key.Key);

    /// <summary>A key that is let go while the window is not listening would otherwise stay down for ever.</summary>
    internal void ReleaseAll() => held.Clear();
}
