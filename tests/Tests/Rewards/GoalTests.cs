/*
 * Checks goals: their objectives, rewards, notifications, daily reset and the choice by region.
 * StartGoals signs in, loads the goals' content and then starts the manager, through which the
 * tests reach single goals. Progress makes a goal ready to claim, and on_reward_claimed moves it
 * on to its next level or makes it inactive. The delegates are static, so the tests that listen
 * take their listeners off again.
 */
using Kelvo.Game;
using Kelvo.Model.Content;
using Kelvo.Tests.Data;

namespace Kelvo.Tests.Rewards;

public class GoalTests : SessionTest
{
    static ACHIEVEMENT_MANAGER Goals => ACHIEVEMENT_MANAGER.get();

    /// <summary>
    /// Keeps the order of sign-in, content and manager, each finished before the next begins.
    /// </summary>
    void StartGoals()
    {
        SignIn();
        Finish(ACHIEVEMENTS_DATA.init());
        Finish(ACHIEVEMENT_MANAGER.init());
    }

    [Theory]
    [InlineData(true, new long[] { 10, 30 }, new long[] { 10, 30, 50, 70 })]
    [InlineData(true, new long[] { 5 }, new long[] { 5, 10, 15 })]
    [InlineData(false, new long[] { 5, 6 }, new long[] { 5, 6, -1 })]
    [InlineData(true, new long[0], new long[] { -1 })]
    public void A_goal_that_repeats_goes_on_in_steps_as_long_as_its_last(bool repeats, long[] listed, long[] objectives)
    {
        var goal = new ACHIEVEMENT_CONTENT { repeat_last = repeats, levels = [.. listed.Select(times => new ACHIEVEMENT_CONTENT.LEVEL(times, default))] };
        // A missing objective is written as -1. The step is the last level minus the one before:
        // 10, 30 goes on with 50 and 70, while a single 5 is counted from zero and goes on with 10
        // and 15. An empty list has no objective, even when it repeats.
        Assert.Equal(objectives, objectives.Select((_, level) => goal.get_objective(level) ?? -1));
    }

    [Fact]
    public void Every_goal_has_its_content_and_every_level_its_reward()
    {
        StartGoals();

        // An exact count, to be changed along with the content when a goal is added or removed.
        Assert.Equal(34, Goals.get_all_achievements().Count);
        Assert.All(Goals.get_all_achievements(), goal =>
        {
            // Claiming leads to the next level, so each pass sees another reward. The limit of ten
            // is needed for goals that repeat, which stay active without end.
            for (var level = 0; level < 10 && goal.is_active(); level++)
            {
                Assert.NotEmpty(goal.get_reward_content().items.Select(item => item.content_id).Concat(goal.get_reward_content().currencies.Select(item => item.content_id)));
                goal.on_reward_claimed();
            }
        });
        Assert.Empty(Errors);
    }

    [Fact]
    public void Who_listens_hears_of_a_goal_when_it_can_be_claimed_and_when_there_is_nothing_left()
    {
        StartGoals();
        var heard = new List<string>();
        ACHIEVEMENT.achievement_ready_to_claim_state_changed_delegate.add(Ready);
        ACHIEVEMENT.achievement_active_state_changed_delegate.add(Active);
        ACHIEVEMENT.achievement_claimed_delegate.add(Claimed);

        var goal = Goals.get_achievement(ACHIEVEMENT_ID.DAILY1_IN_THE_MONEY);
        // Two steps, but only one "ready True" is expected: listeners hear of the change, not of
        // each step.
        goal.increment_progress();
        goal.increment_progress();
        goal.on_reward_claimed();

        // Taken off before the check, so that a failing check does not leave them listening to the
        // goals of later tests.
        ACHIEVEMENT.achievement_ready_to_claim_state_changed_delegate.remove(Ready);
        ACHIEVEMENT.achievement_active_state_changed_delegate.remove(Active);
        ACHIEVEMENT.achievement_claimed_delegate.remove(Claimed);
        Assert.Equal(["ready True", "ready False", "active False", "claimed"], heard);

        void Ready(ACHIEVEMENT changed) => heard.Add($"ready {changed.is_ready_to_claim()}");
        void Active(ACHIEVEMENT changed) => heard.Add($"active {changed.is_active()}");
        void Claimed(ACHIEVEMENT changed) => heard.Add("claimed");
    }

    [Fact]
    public void At_midnight_the_goals_of_the_day_begin_anew_once_and_the_others_go_on()
    {
        // Ten seconds before midnight. The first 300 steps take five seconds and stay in the old
        // day; the 1200 after them take twenty and end about fifteen seconds into the new one.
        Host.Now = new(2026, 1, 5, 23, 59, 50, TimeSpan.Zero);
        StartGoals();
        World.Scenes.Kept.Roots[^1].Add<ONE_SECOND_TIMER>();
        ONE_SECOND_TIMER.enable();
        var resets = 0;
        ACHIEVEMENT_MANAGER.achievement_manager_daily_goals_reset.add(Count);

        // Only the first of these falls back to 0 at midnight. The last keeps its 3, although its
        // name begins like that of a daily goal.
        ACHIEVEMENT_ID[] ids = [ACHIEVEMENT_ID.DAILY1_IN_THE_MONEY, ACHIEVEMENT_ID.ACH1_COMPLETE_CASH_BUILDERS, ACHIEVEMENT_ID.DAILY15_BATTLE_PASS_UNLOCKED];
        foreach (var id in ids)
            Goals.get_achievement(id).add_progress(3);

        Step(5 * 60);
        Assert.Equal([3, 3, 3], ids.Select(id => Goals.get_achievement(id).get_progress()));
        Assert.InRange(ACHIEVEMENT_MANAGER.seconds_to_daily_goal_reset(), 1, 5);

        Step(20 * 60);
        ACHIEVEMENT_MANAGER.achievement_manager_daily_goals_reset.remove(Count);
        Assert.Equal([0, 3, 3], ids.Select(id => Goals.get_achievement(id).get_progress()));
        // The timer goes on ticking for several seconds after midnight, and the reset must not be
        // announced again with each tick.
        Assert.Equal(1, resets);

        void Count() => resets++;
    }

    [Theory]
    [InlineData("UK", ACHIEVEMENT_ID.ACH2_WIN_PROWLES_UK_STARTER)]
    [InlineData("AU", ACHIEVEMENT_ID.ACH2_WIN_PROWLES_AUS_STARTER)]
    [InlineData("IE", ACHIEVEMENT_ID.ACH2_WIN_PROWLES)]
    public void Wins_count_for_the_goal_of_the_players_first_prowler(string region, ACHIEVEMENT_ID counted)
    {
        StartGoals();
        // Set after the manager has started, so the region must be looked at when the goal is
        // asked for. A region without a starter goal of its own, such as IE, gets the plain one.
        Document.starter_case_region = region;
        Assert.Equal(counted, Goals.get_achievement(ACHIEVEMENT_ID.ACH2_WIN_PROWLES).id);
    }
}
