/*
 * Translates one SDL event at a time into a HostEvent, or into null if the engine has no use for
 * it. Read chooses by the event's type, brings positions to window pixels and looks keys up in a
 * table that MakeKeys builds once. The table goes by scancode, the place of a key on the keyboard,
 * so several places can give the same Key.
 */
using System.Numerics;
using SDL;
using static SDL.SDL3;

namespace Kelvo.Engine.Hosts.Window;

/// <summary>Turns what the system reports about the window into the engine's own events.</summary>
static unsafe class EventReader
{
    // The others mean something else to players, and must not answer a question.
    const byte MainButton = (byte)SDLButton.SDL_BUTTON_LEFT;

    static readonly Dictionary<SDL_Scancode, Key> keys = MakeKeys();

    /// <param name="density">Pixels for each unit in which the system counts.</param>
    public static HostEvent? Read(in SDL_Event happened, SDL_Window* window, float density)
    {
        switch (happened.Type)
        {
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                // SDL counts in window units, the engine in pixels: with a density of 2, a pointer
                // at (100, 50) is reported at (200, 100).
                return new PointerMoved(new Vector2(happened.motion.x, happened.motion.y) * density);
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when happened.button.button == MainButton:
                return new PointerPressed(new Vector2(happened.button.x, happened.button.y) * density);
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when happened.button.button == MainButton:
                return new PointerReleased(new Vector2(happened.button.x, happened.button.y) * density);
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                // With reversed scrolling SDL gives the opposite signs; turning them back keeps
                // positive steps pointing away from the player. Steps are counts, not positions,
                // so density doesn't touch them.
                var sense = happened.wheel.direction == SDL_MouseWheelDirection.SDL_MOUSEWHEEL_FLIPPED ? -1 : 1;
                return new WheelTurned(
                    new Vector2(happened.wheel.mouse_x, happened.wheel.mouse_y) * density, new Vector2(happened.wheel.x, happened.wheel.y) * sense);
            case SDL_EventType.SDL_EVENT_KEY_DOWN:
                // A scancode that isn't in the table gives the default value of Key, and the event
                // is still passed on.
                return new KeyPressed(keys.GetValueOrDefault(happened.key.scancode), ReadModifiers(happened.key.mod), happened.key.repeat);
            case SDL_EventType.SDL_EVENT_KEY_UP:
                return new KeyReleased(keys.GetValueOrDefault(happened.key.scancode));
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                return new TextTyped(happened.text.GetText() ?? "");
            case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED:
                // Asked of the window in pixels, so no density is applied here.
                int width, height;
                SDL_GetWindowSizeInPixels(window, &width, &height);
                return new WindowResized(width, height);
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED:
            case SDL_EventType.SDL_EVENT_DID_ENTER_BACKGROUND:
                return new PauseChanged(true);
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED:
            case SDL_EventType.SDL_EVENT_WINDOW_MAXIMIZED:
            case SDL_EventType.SDL_EVENT_DID_ENTER_FOREGROUND:
                return new PauseChanged(false);
            case SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED:
                return new CloseRequested();
            case SDL_EventType.SDL_EVENT_QUIT:
                return new Terminated();
            default:
                return null;
        }
    }

    static KeyModifiers ReadModifiers(SDL_Keymod held)
    {
        // Shortcuts use the Command key on macOS and Control elsewhere. Each mask covers the left
        // and the right key, so one of them is enough.
        var command = OperatingSystem.IsMacOS() ? SDL_Keymod.SDL_KMOD_GUI : SDL_Keymod.SDL_KMOD_CTRL;
        return ((held & SDL_Keymod.SDL_KMOD_SHIFT) != 0 ? KeyModifiers.Shift : 0)
            | ((held & command) != 0 ? KeyModifiers.Command : 0)
            | ((held & SDL_Keymod.SDL_KMOD_ALT) != 0 ? KeyModifiers.Alt : 0);
    }

    static Dictionary<SDL_Scancode, Key> MakeKeys()
    {
        var keys = new Dictionary<SDL_Scancode, Key>
        {
            [SDL_Scancode.SDL_SCANCODE_RETURN] = Key.Enter,
            [SDL_Scancode.SDL_SCANCODE_KP_ENTER] = Key.Enter,
            [SDL_Scancode.SDL_SCANCODE_LSHIFT] = Key.LeftShift,
            [SDL_Scancode.SDL_SCANCODE_RSHIFT] = Key.RightShift,
            [SDL_Scancode.SDL_SCANCODE_LCTRL] = Key.LeftControl,
            [SDL_Scancode.SDL_SCANCODE_RCTRL] = Key.RightControl,
            [SDL_Scancode.SDL_SCANCODE_LALT] = Key.LeftAlt,
            [SDL_Scancode.SDL_SCANCODE_RALT] = Key.RightAlt,
            [SDL_Scancode.SDL_SCANCODE_KP_MINUS] = Key.Minus,
        };

        // Parsed by name because SDL puts the keypad's 0 after its 9, so adding to a scancode
        // would go wrong. Key itself must have its digits in a row from Digit0: keypad 5 becomes
        // Digit0 + 5.
        for (var digit = 0; digit <= 9; digit++)
            keys.Add(Enum.Parse<SDL_Scancode>($"SDL_SCANCODE_KP_{digit}"), Key.Digit0 + digit);

        // All others have the same name on both sides.
        foreach (var key in Enum.GetValues<Key>())
        {
            // Digit5 looks for SDL_SCANCODE_5. Names that SDL lacks, such as Enter, are skipped,
            // which is why they stand in the list above. TryAdd leaves earlier entries as they
            // are.
            if (Enum.TryParse<SDL_Scancode>("SDL_SCANCODE_" + key.ToString().Replace("Digit", ""), ignoreCase: true, out var code))
                keys.TryAdd(code, key);
        }

        return keys;
    }
}
