namespace Kelvo.Game;

/// <summary>
/// Where the two stand on the ladder. The prowler comes down from its top to catch the player, who is home below its last rung.
/// </summary>
public sealed class LADDER_POSITIONS
{
    const int NUM_STEPS = LADDER.OQS_OFFER_LADDER_STEP_INDEX + 1;

    public int contestant_step_index { get; private set; } = GLOBAL.INVALID_INDEX;

    /// <summary>Not there until it has made its first step.</summary>
    public int prowler_step_index { get; private set; } = GLOBAL.INVALID_INDEX;

    public bool prowler_is_on_ladder => prowler_step_index != GLOBAL.INVALID_INDEX;

    public bool contestant_is_home => contestant_step_index == NUM_STEPS;

    public bool contestant_is_caught => prowler_is_on_ladder && prowler_step_index == contestant_step_index;

    public void put_contestant_on(int step_index) => contestant_step_index = step_index;

    public void put_prowler_on(int step_index) => prowler_step_index = step_index;

    public void move_contestant() => contestant_step_index++;

    public void move_prowler() => prowler_step_index = prowler_is_on_ladder ? prowler_step_index + 1 : GLOBAL.FIRST_INDEX;

    /// <summary>From the first rung it has to leave the ladder.</summary>
    public void push_prowler_back() =>
        prowler_step_index = prowler_step_index == GLOBAL.FIRST_INDEX ? GLOBAL.INVALID_INDEX : prowler_step_index - 1;
}
