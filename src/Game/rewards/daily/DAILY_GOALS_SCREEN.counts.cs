/*
 * Keeps two counts, one for the day's goals with the pass and one for the long goals. An update
 * counts both afresh from the goals' present state, stores them and tells listeners only of a
 * number that differs. The stored numbers also serve listeners that join later.
 */
using static Kelvo.Model.Content.ACHIEVEMENT_CONTENT;

namespace Kelvo.Game;

/// <remarks>How much can be claimed, for the badges on the way here and to the other goals.</remarks>
public partial class DAILY_GOALS_SCREEN
{
    static readonly SHARED<int> claimable_count = new();
    static readonly SHARED<int> claimable_achievement_count = new();

    public delegate void CLAIMABLE_COUNT_CHANGE_DELEGATE(int count);

    /// <summary>The rewards of the day and those of the pass, to which this screen leads. New listeners are told at once.</summary>
    public static readonly SIGNAL<CLAIMABLE_COUNT_CHANGE_DELEGATE> daily_goals_claimable_count_change_delegate = new()
    {
        may_go_unheard = true,
        catch_up = listener => listener(claimable_count.value),
    };

    /// <inheritdoc cref="daily_goals_claimable_count_change_delegate"/>
    public static readonly SIGNAL<CLAIMABLE_COUNT_CHANGE_DELEGATE> achievement_claimable_count_change_delegate = new()
    {
        may_go_unheard = true,
        catch_up = listener => listener(claimable_achievement_count.value),
    };

    public static int get_claimable_count() => claimable_count.value;

    static void update_claimable_count()
    {
        // DAILY12_TIMED_REWARD is left out here as it is from the screen's list, so the badge
        // doesn't promise a row that isn't there. A type with nothing ready gives an empty group,
        // which counts as 0.
        var ready = ACHIEVEMENT_MANAGER.get().get_all_achievements()
            .Where(goal => goal.is_ready_to_claim() && goal.id != ACHIEVEMENT_ID.DAILY12_TIMED_REWARD)
            .ToLookup(goal => goal.type);

        var of_day = ready[ACHIEVEMENT_TYPE.DAILY_GOAL_MANDATORY].Count()
            + ready[ACHIEVEMENT_TYPE.DAILY_GOAL_OPTIONAL].Count()
            + ready[ACHIEVEMENT_TYPE.DAILY_GOAL_OPTIONAL_ENERGY].Count();

        // With two mandatory goals, one optional goal and three pass rewards ready, this count is
        // 6.
        set_count(claimable_count, of_day + get_claimable_battle_pass_rewards_count(), daily_goals_claimable_count_change_delegate);
        set_count(claimable_achievement_count, ready[ACHIEVEMENT_TYPE.ACHIEVEMENT].Count(), achievement_claimable_count_change_delegate);
    }

    /// <summary>
    /// Gives 0 until the pass is inited and active, so the goals can be counted before that.
    /// </summary>
    static int get_claimable_battle_pass_rewards_count() =>
        BATTLE_PASS_MANAGER.inited && BATTLE_PASS_MANAGER.get() is { battle_pass_active: true } pass
            ? pass.get_num_claimable_rewards(pass.get_total_token_count())
            : 0;

    static void set_count(SHARED<int> count, int new_count, SIGNAL<CLAIMABLE_COUNT_CHANGE_DELEGATE> changed)
    {
        if (count.value == new_count)
            return;

        // Stored before the signal, so a listener that asks get_claimable_count already gets the
        // new number.
        count.value = new_count;
        changed.raise?.Invoke(new_count);
    }
}
