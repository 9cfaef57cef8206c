using Kelvo.Engine.Hosts;

namespace Kelvo.Engine.Input;

/// <summary>Which keys are down, and which went down in this very frame.</summary>
public sealed class Keyboard
{
    readonly HashSet<Key> held = [];
    readonly Dictionary<Key, KeyPressed> pressed = [];

    public bool IsAnyHeld => held.Count > 0;

    public bool IsHeld(Key key) => held.Contains(key);

    public bool WasPressed(Key key) => pressed.ContainsKey(key);

    /// <summary>It went down by itself: Ctrl+C is no C.</summary>
    public bool WasPressedAlone(Key key) => pressed.TryGetValue(key, out var press) && !press.IsShortcut;

    internal void BeginFrame() => pressed.Clear();

    internal void Take(KeyPressed key)
    {
        held.Add(key.Key);
        if (!key.IsRepeat)
            pressed[key.Key] = key;
    }

    internal void Take(KeyReleased key) => held.Remove(key.Key);

    /// <summary>A key that is let go while the window is not listening would otherwise stay down for ever.</summary>
    internal void ReleaseAll() => held.Clear();
}
