namespace Kelvo.Game;

/// <summary>The reward of a goal: the cloud service pays it, and the player watches it arrive.</summary>
public sealed partial class GOAL_REWARDS(MENUS_SCENE menus)
{
    const int MILLISECONDS_OF_FLIGHT = 950;
    const string DAILY_GOALS_ENERGY_SOURCE = "DailyGoals";
    const string LEVEL_UP_ENERGY_SOURCE = "LevelUp";

    /// <summary>Who presses once more where a reward was to be claimed doesn't want to leave.</summary>
    const double SECONDS_BEFORE_GO = 1;

    bool is_claiming_reward;
    double goals_lead_on_at;

    public void award_achievement_reward(ACHIEVEMENT_LIST_ENTRY achievement_list_entry)
    {
        // Two rewards can be pressed before the first one is asked for.
        if (is_claiming_reward)
            achievement_list_entry.reset_after_claim_reward_failed();
        else
            menus.World.MainThread.Forget(award_achievement_reward_async(achievement_list_entry));
    }

    // The cases cover the home screen. A last press on them must not start a final round there.
    public void award_free_cases(ACHIEVEMENT_LIST_ENTRY free_cases_entry)
    {
        menus.main_menu.obj.tut39_free_basic_cases.hide_popup_immediately();
        MAIN_MENU.should_delay_final_prowle_pressable.value = true;
        award_achievement_reward(free_cases_entry);
    }

    public void achievement_go_button_pressed(ACHIEVEMENT_LIST_ENTRY achievement_list_entry)
    {
        if (menus.World.Clock.Seconds < goals_lead_on_at)
            return;

        var achievement = achievement_list_entry.achievement;

        // One signs in over any screen.
        if (achievement.id == ACHIEVEMENT_ID.ACH11_CONNECT_TO_FACEBOOK)
        {
            menus.settings_popup.obj.show_popup();
            return;
        }

        if (achievement.go_target == MENUS_SCENE.STATE.MAIN_MENU)
            MAIN_MENU.point_out(MAIN_MENU.get_mode_for(achievement.id));

        menus.bottom_bar_button_pressed(achievement.go_target);
    }

    async Task award_achievement_reward_async(ACHIEVEMENT_LIST_ENTRY achievement_list_entry)
    {
        var player = KELVO_SAVE_MANAGER.get();
        var player_xp_before = player.player_xp;
        var level_before = player.player_level;
        var new_pieces = new HashSet<string>();
        is_claiming_reward = true;
        KELVO_SAVE_MANAGER.subscribed_values_updated.add(note_new_pieces);
        menus.disable_all_interaction();
        MENUS_SCENE.override_level_and_xp_auto_update_delegate(player_xp_before);

        try
        {
            if (!await claim(achievement_list_entry))
            {
                achievement_list_entry.reset_after_claim_reward_failed();
                return;
            }

            // The wallet has the reward before the service's answer comes.
            if (player.player_xp > player_xp_before)
                await fill_level_and_xp(player.player_xp, level_before);

            // They are seen to arrive before anything is said about them.
            if (new_pieces.Count > 0)
                await menus.World.Clock.Delay(MILLISECONDS_OF_FLIGHT);
        }
        catch
        {
            achievement_list_entry.reset_after_claim_reward_failed();
            throw;
        }
        finally
        {
            is_claiming_reward = false;
            goals_lead_on_at = menus.World.Clock.Seconds + SECONDS_BEFORE_GO;
            KELVO_SAVE_MANAGER.subscribed_values_updated.remove(note_new_pieces);
            MENUS_SCENE.allow_level_and_xp_auto_update_delegate();
            menus.enable_all_interaction();
        }

        if (player.player_level > level_before)
            menus.player_level_up_popup.obj.show_popup(player.player_level, level_before);
        else
            STORE_MANAGER.prowler_ready_popup_check_for_pieces(new_pieces);

        void note_new_pieces() => new_pieces.UnionWith(player.prowler_pieces_increased_last_update);
    }

    async Task<bool> claim(ACHIEVEMENT_LIST_ENTRY achievement_list_entry)
    {
        var achievement = achievement_list_entry.achievement;
        var reward = achievement.get_reward_content();
        note_energy_source(reward);

        // The experience fills its bar before that.
        using var held = WALLET.hold_back(reward.currencies.Select(currency => currency.content_id).Where(id => id != CURRENCIES.PLAYER_XP_ID));

        if (!await REWARD_CLAIM.claim(achievement))
        {
            await CALL_FAILURE.tell_refused_reward();
            return false;
        }

        SOUND_MANAGER.get().play_sfx(SOUND_STYLE.SFX_ID.ACH_AWARDED);
        achievement_list_entry.show_claimed();
        menus.achievements_list.obj.init();
        menus.daily_goals_screen.obj.init();
        send_task_completed_event(achievement, reward);
        return true;
    }

    static void note_energy_source(ACHIEVEMENT_REWARD_CONTENT reward)
    {
        if (reward.get_currency_amount(CURRENCIES.PLAYER_XP_ID) > 0)
            BACKEND_MANAGER.energy_analytics_source.value = LEVEL_UP_ENERGY_SOURCE;
        else if (reward.get_currency_amount(CURRENCIES.ENERGY_ID) > 0)
            BACKEND_MANAGER.energy_analytics_source.value = DAILY_GOALS_ENERGY_SOURCE;
    }

    /// <summary>Ends when the player has seen it, or at once where nobody shows it.</summary>
    static Task fill_level_and_xp(long new_xp, int old_level)
    {
        var filled = new TaskCompletionSource();

        if (!MENUS_SCENE.fill_level_and_xp_delegate.is_heard)
            filled.SetResult();
        else
            MENUS_SCENE.fill_level_and_xp_delegate.raise!(new_xp, old_level, () => filled.TrySetResult());

        return filled.Task;
    }
}
