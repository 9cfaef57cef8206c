namespace Kelvo.Game;

/// <summary>How far the two have come in the final round: the player in blue, the prowler behind in red.</summary>
public sealed class FINAL_PROWLE_STEPS
{
    /// <summary>Who starts has one.</summary>
    public int num_blue_steps = 1;

    public int num_red_steps;

    /// <summary>How many steps the prowler is behind.</summary>
    public int num_steps_between => num_blue_steps - num_red_steps;

    public bool prowler_has_won => num_red_steps == num_blue_steps;

    /// <returns>False where the prowler has not made a step yet. Then the player makes one more.</returns>
    public bool push_prowler_back()
    {
        if (num_red_steps == 0)
        {
            num_blue_steps++;
            return false;
        }

        num_red_steps--;
        return true;
    }
}
