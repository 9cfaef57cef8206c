/*
 * Plays blindly to shake the game: PressAnything alternates random pauses with one random input
 * each from PressSomething. Every choice is drawn from the seeded player, and Step keeps running
 * Watch, so a standstill still fails the test.
 */
using System.Numerics;
using Kelvo.Engine;
using Kelvo.Engine.Hosts;

namespace Kelvo.Tests.Play;

sealed partial class PlayedGame
{
    static readonly Key[] keys = [Key.Escape, Key.Escape, Key.Escape, Key.Enter, Key.Tab];

    /// <summary>Presses buttons, keys and empty places without reading, some of them twice and while screens come and go.</summary>
    public void PressAnything(double seconds)
    {
        // Only the pauses are counted, not the frames that presses take, so a run lasts longer
        // than asked. The count is local and outlives a restart.
        for (var frames = seconds * Clock.StepsPerSecond; frames > 0;)
        {
            if (World.Application.IsClosed)
                CrashAndStartAgain();

            var pause = player.Next(30);
            Step(pause);
            frames -= pause;
            PressSomething();
        }
    }

    void PressSomething()
    {
        var pressables = eyes.Pressables.ToArray();

        // What is there for less than a moment between two adverts is no standstill either.
        if (pressables.Length > 0)
            lastSeenPressable = World.Clock.FrameNumber;

        // Of 20 draws, 0 to 2 press a key, 3 an arbitrary place, 4 pauses, 5 to 7 press twice and
        // the rest once. With nothing pressable, 5 and above do nothing.
        switch (player.Next(20))
        {
            case < 3:
                PressKey(keys[player.Next(keys.Length)]);
                break;
            case 3:
                PressAt(new Vector2(player.NextSingle() - .5f, player.NextSingle() - .5f) * World.Screen.Canvas);
                break;
            case 4:
                host.Raise(new PauseChanged(true));
                Step();
                host.Raise(new PauseChanged(false));
                break;
            case < 8 when pressables.Length > 0:
                // Kept for both presses: the second hits the same place even if the first changed
                // the screen.
                var place = pressables[player.Next(pressables.Length)].Position;
                PressAt(place);
                PressAt(place);
                break;
            case var _ when pressables.Length > 0:
                PressAt(pressables[player.Next(pressables.Length)].Position);
                break;
        }
    }

    void PressKey(Key key)
    {
        host.Raise(new KeyPressed(key));
        Step();
        // No step follows, so the next input may fall into the same frame.
        host.Raise(new KeyReleased(key));
    }
}
