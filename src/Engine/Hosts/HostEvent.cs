using System.Numerics;

namespace Kelvo.Engine.Hosts;

/// <summary>Something that happened to the window. Positions are window pixels from the upper left corner.</summary>
public abstract record HostEvent;

public sealed record PointerMoved(Vector2 Position) : HostEvent;

public sealed record PointerPressed(Vector2 Position) : HostEvent;

public sealed record PointerReleased(Vector2 Position) : HostEvent;

/// <param name="Steps">Positive: away from the player, which scrolls up.</param>
public sealed record WheelTurned(Vector2 Position, Vector2 Steps) : HostEvent;

public sealed record KeyPressed(Key Key, KeyModifiers Modifiers = KeyModifiers.None, bool IsRepeat = false) : HostEvent
{
    /// <summary>Held together with a key that gives it another meaning, mostly to the system.</summary>
    public bool IsShortcut => (Modifiers & (KeyModifiers.Command | KeyModifiers.Alt)) != 0;
}

public sealed record KeyReleased(Key Key) : HostEvent;

public sealed record TextTyped(string Text) : HostEvent;

public sealed record WindowResized(int Width, int Height) : HostEvent;

/// <summary>Minimised or asleep (true), or back again; losing the focus is not a pause.</summary>
public sealed record PauseChanged(bool Paused) : HostEvent;

/// <summary>The player wants to close the window, and can still be asked.</summary>
public sealed record CloseRequested : HostEvent;

/// <summary>The system ends the program, perhaps with the whole session: nobody can answer a question any more.</summary>
public sealed record Terminated : HostEvent;

/// <summary>An address of the game's own was opened from outside; empty if the program was merely started again.</summary>
public sealed record AddressOpened(string Address) : HostEvent;
