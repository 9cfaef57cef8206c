/*
 * Keeps the goals of a day in step through static handlers that are registered once and need no
 * screen. A mandatory goal that becomes claimable moves the full house goal on, and a claimed
 * achievement moves the hunter goal on. The timed energy reward is a goal too, whose progress is
 * set to 0 or 1 by its time slot and looked at again by a timer. Where rows may be out of date,
 * the handlers only raise a shared flag.
 */
namespace Kelvo.Game;

/// <remarks>What ties the goals of a day together. It holds wherever the player is, also before the screen is there.</remarks>
public partial class DAILY_GOALS_SCREEN
{
    const int timed_reward_repeat_hours = 12;
    const string PROWLER_OF_FULL_HOUSE = "items.prowlers.Grindel";

    /// <summary>
    /// The order counts: get_new_full_house_achievement_id picks by index, 0 while the prowler can
    /// still gain stars and 1 after that.
    /// </summary>
    static readonly ACHIEVEMENT_ID[] full_house_ids = [ACHIEVEMENT_ID.DAILY5_FULL_HOUSE, ACHIEVEMENT_ID.DAILY11_FULL_HOUSE2];

    static readonly SHARED<bool> daily_goal_processor_registered = new();
    static readonly SHARED<TIMED_REWARD> energy_reward = new(() => new(timed_reward_repeat_hours));

    /// <summary>The rows no longer show how things stand.</summary>
    static readonly SHARED<bool> achievement_refresh_required = new();

    /// <summary>The player has had the reward for all of them at least once.</summary>
    public static readonly SHARED<bool> have_claimed_full_house = new();

    /// <summary>To be called before the goals are there. Once is enough.</summary>
    public static void register_daily_goal_processor()
    {
        // A second registration would run each handler twice, and one finished goal would then
        // move the full house on by two.
        if (daily_goal_processor_registered.value)
            return;

        daily_goal_processor_registered.value = true;
        ACHIEVEMENT.achievement_ready_to_claim_state_changed_delegate.add(on_achievement_claim_state_changed);
        ACHIEVEMENT.achievement_active_state_changed_delegate.add(_ => achievement_refresh_required.value = true);
        ACHIEVEMENT.achievement_claimed_delegate.add(on_achievement_claimed);
        ACHIEVEMENT_MANAGER.achievement_manager_inited_delegate.add(on_achievement_manager_inited);
        ACHIEVEMENT_MANAGER.achievement_manager_daily_goals_reset.add(on_daily_goals_reset);
        LEADERBOARDS_MANAGER.leagues_just_unlocked_delegate.add(on_leagues_just_unlocked);
        BATTLE_PASS_MANAGER.battle_pass_changed_event.add(on_battle_pass_changed);
        ONE_SECOND_TIMER.one_second_timer_triggered.add(check_timed_reward_expiration);
    }

    public static long seconds_until_next_timed_reward() => energy_reward.value.seconds_until_next();

    /// <summary>None when it has been claimed today.</summary>
    public static ACHIEVEMENT? get_full_house() => full_house_ids.Select(get_achievement).FirstOrDefault(goal => goal.is_active());

    [Cheat("Complete Full House")]
    public void complete_full_house() => get_full_house()?.add_progress(4);

    [Cheat("Award Energy timed rewards")]
    public void award_energy_timed_rewards()
    {
        // Makes the reward claimable whatever the slot says. The saved claim time stays as it is,
        // so the next setup_timed_reward goes by the slot again.
        var goal = get_achievement(ACHIEVEMENT_ID.ENERGY1_TIMED_REWARD);
        goal.reset();
        goal.set_progress(1);
    }

    static ACHIEVEMENT get_achievement(ACHIEVEMENT_ID id) => ACHIEVEMENT_MANAGER.get().get_achievement(id);

    /// <summary>
    /// The full house goals are left out, or one that became claimable could count towards itself.
    /// </summary>
    static bool counts_for_full_house(ACHIEVEMENT goal) =>
        goal.type == ACHIEVEMENT_CONTENT.ACHIEVEMENT_TYPE.DAILY_GOAL_MANDATORY && !is_full_house(goal);

    static bool is_full_house(ACHIEVEMENT goal) => full_house_ids.Contains(goal.id);

    /// <summary>Its reward has pieces of a prowler, for as long as they are of use.</summary>
    static ACHIEVEMENT_ID get_new_full_house_achievement_id()
    {
        // A prowler that isn't found counts as 0 stars. With a highest rank of 5, 4 stars still
        // give DAILY5_FULL_HOUSE, and 5 stars give DAILY11_FULL_HOUSE2.
        var collection = PROWLER_COLLECTION_MANAGER.get();
        var stars = collection.get_prowler(PROWLER_OF_FULL_HOUSE)?.stars ?? 0;
        return full_house_ids[stars < collection.get_max_star_rank() ? 0 : 1];
    }

    static void on_achievement_manager_inited()
    {
        var user_data = F2P_SAVE_MANAGER.get().user_data;
        // The first two depend on the save and are set again at each init; the two after them are
        // disabled whatever the save says.
        get_achievement(ACHIEVEMENT_ID.DAILY10_GOING_PLACES).set_disabled(user_data.leagues_locked);
        get_achievement(ACHIEVEMENT_ID.DAILY13_ACHIEVEMENT_HUNTER).set_disabled(user_data.achievement_hunter_claimed);
        get_achievement(ACHIEVEMENT_ID.DAILY6_GRAB_A_BARGAIN).set_disabled(true);
        get_achievement(ACHIEVEMENT_ID.DAILY9_SUPPLIES_RESTOCKED).set_disabled(true);
        setup_timed_reward();
        update_claimable_count();
    }

    static void on_daily_goals_reset()
    {
        // Except leaves the one id that was not chosen. With that one disabled, get_full_house can
        // find only the other.
        foreach (var id in full_house_ids.Except([get_new_full_house_achievement_id()]))
            get_achievement(id).set_disabled_persistent();

        setup_timed_reward();
        achievement_refresh_required.value = true;
    }

    static void on_leagues_just_unlocked()
    {
        get_achievement(ACHIEVEMENT_ID.DAILY10_GOING_PLACES).set_disabled(false);
        achievement_refresh_required.value = true;
    }

    static void on_achievement_claim_state_changed(ACHIEVEMENT goal)
    {
        update_claimable_count();
        achievement_refresh_required.value = true;

        // The signal tells of a change either way, so the goal must be claimable now: one that has
        // just stopped being so must not count again.
        if (counts_for_full_house(goal) && goal.is_ready_to_claim())
            get_full_house()?.increment_progress();
    }

    // Whoever has claimed it saves the document next.
    static void on_achievement_claimed(ACHIEVEMENT goal)
    {
        var user_data = F2P_SAVE_MANAGER.get().user_data;
        var hunter = get_achievement(ACHIEVEMENT_ID.DAILY13_ACHIEVEMENT_HUNTER);

        if (goal.id == ACHIEVEMENT_ID.ENERGY1_TIMED_REWARD)
        {
            // Server time, not the device's clock. setup_timed_reward hands this value to
            // begin_slot, which decides whether the reward can be claimed.
            user_data.energy_last_claimed_timed_reward = ACHIEVEMENT_MANAGER.get_server_synced_epoch();
        }
        else if (is_full_house(goal))
        {
            have_claimed_full_house.value = true;
            TUTORIAL_DATA.set_tutorial_been_shown(TUTORIAL_ID.TUT69_FULL_HOUSE);
        }
        else if (goal == hunter)
        {
            // Kept in the save so that on_achievement_manager_inited disables the goal again; the
            // call below does it for now.
            user_data.achievement_hunter_claimed = true;
            hunter.set_disabled(true);
        }
        else if (goal.type == ACHIEVEMENT_CONTENT.ACHIEVEMENT_TYPE.ACHIEVEMENT && hunter.is_active())
        {
            // Only goals of type ACHIEVEMENT get this far. Claiming an ordinary goal of the day
            // matches no branch and changes nothing here.
            hunter.increment_progress();
        }
    }

    static void on_battle_pass_changed()
    {
        // Sets the progress instead of adding to it, so further changes of an active pass leave it
        // at 1.
        if (BATTLE_PASS_MANAGER.get().battle_pass_active)
            get_achievement(ACHIEVEMENT_ID.DAILY15_BATTLE_PASS_UNLOCKED).set_progress(1);

        update_claimable_count();
    }

    static void check_timed_reward_expiration()
    {
        // The timer may tick before the manager has its goals, so that is asked first.
        if (ACHIEVEMENT_MANAGER.is_inited && energy_reward.value.is_over())
            setup_timed_reward();
    }

    static void setup_timed_reward()
    {
        // Passed by ref, so begin_slot can also change the saved time. The goal is then reset and
        // given 1 when it can be claimed, or 0 while the player has to wait.
        var can_claim = energy_reward.value.begin_slot(ref F2P_SAVE_MANAGER.get().user_data.energy_last_claimed_timed_reward);
        var goal = get_achievement(ACHIEVEMENT_ID.ENERGY1_TIMED_REWARD);
        goal.reset();
        goal.set_progress(can_claim ? 1 : 0);
    }
}
