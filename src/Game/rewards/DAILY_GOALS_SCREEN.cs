namespace Kelvo.Game;

/// <summary>The goals of the day.</summary>
public partial class DAILY_GOALS_SCREEN
{
    /// <summary>The player has had the reward for all of them at least once.</summary>
    public static readonly SHARED<bool> have_claimed_full_house = new();
}
