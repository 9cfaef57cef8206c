using Kelvo.Engine.Hosts;

namespace Kelvo.Tests.Play;

sealed partial class PlayedGame
{
    /// <summary>Presses whatever there is, the keys too, and minimises the game now and then. Who closes it so starts it again.</summary>
    public void FumbleAbout(int presses)
    {
        for (; presses > 0 && !World.Application.IsClosing; presses--)
        {
            PressAnything();
            Wait(player.NextDouble() / 2);
        }

        GoOnUntil(
            () =>
            {
                // Who has deleted the account can do nothing else, and may hear of it only now.
                if (Find("Close the game") is { } farewell)
                    Press(farewell);

                if (World.Application.IsClosing)
                    StartAgain();

                if (Find(roundStarts) != null)
                    return true;

                if (Find("Stay", "Resume", "Keep gold", "Home", "close", "Back", "back") is { } back)
                    Press(back);
                return TakePart(rightShare: .5);
            },
            "a round to start after all that",
            seconds: 600);
    }

    void PressAnything()
    {
        switch (player.Next(10))
        {
            case 0:
                Press(Key.Escape);
                break;
            case 1:
                Press(Key.Enter);
                break;
            case 2:
                host.Raise(new PauseChanged(true));
                Step();
                host.Raise(new PauseChanged(false));
                break;
            default:
                var all = eyes.Pressables.ToArray();
                if (all.Length > 0)
                    Press(all[player.Next(all.Length)]);
                break;
        }
    }

    public void Press(Key key)
    {
        host.Raise(new KeyPressed(key));
        Step();
        host.Raise(new KeyReleased(key));
        Step();
    }
}
