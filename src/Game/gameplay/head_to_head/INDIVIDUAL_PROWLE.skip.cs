using Kelvo.Engine.Controls;

namespace Kelvo.Game;

/// <remarks>
/// From the last answer to the next question the player only watches. Who has seen enough presses once, and sees the rest of it
/// in short. Who plays fast has said so once and for all.
/// </remarks>
public partial class INDIVIDUAL_PROWLE
{
    /// <summary>Long enough to see who was right.</summary>
    const float LONGEST_WAIT_SKIPPING = 0.3f;

    /// <summary>Of the whole round: it stays where it is while ladder and questions take turns.</summary>
    public Button? skip_button;

    /// <summary>The player is waiting for the next question.</summary>
    public bool is_skipping { get; private set; }

    public void skip_to_next_question()
    {
        is_skipping = true;
        clockwork.longest_wait = LONGEST_WAIT_SKIPPING;
    }

    void let_skip()
    {
        if (fast_mode_enabled)
            skip_to_next_question();
        else if (!GAMEPLAY_DATA.get().is_shootout)
            skip_button?.Node.SetActive(true);
    }

    void stop_skipping()
    {
        is_skipping = false;
        clockwork.longest_wait = float.PositiveInfinity;
        skip_button?.Node.SetActive(false);
    }
}
