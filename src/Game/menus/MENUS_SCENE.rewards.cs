namespace Kelvo.Game;

/// <remarks>The reward of a goal: the cloud service pays it, and the player watches it arrive.</remarks>
public partial class MENUS_SCENE
{
    const string DAILY_GOALS_ENERGY_SOURCE = "DailyGoals";
    const string LEVEL_UP_ENERGY_SOURCE = "LevelUp";

    public static readonly SIGNAL<LEVEL_AND_XP_DISPLAY.FILL_DELEGATE> fill_level_and_xp_delegate = RESULTS_MENU.fill_level_and_xp_delegate;

    /// <summary>The level and its bar stay as they are until <see cref="allow_level_and_xp_auto_update_delegate"/>.</summary>
    public static readonly HELD_BACK.OVERRIDE_AUTO_UPDATE_DELEGATE override_level_and_xp_auto_update_delegate =
        RESULTS_MENU.override_level_and_xp_auto_update_delegate;

    public static readonly HELD_BACK.ALLOW_AUTO_UPDATE_DELEGATE allow_level_and_xp_auto_update_delegate =
        RESULTS_MENU.allow_level_and_xp_auto_update_delegate;

    void award_achievement_reward(ACHIEVEMENT_LIST_ENTRY achievement_list_entry) =>
        World.MainThread.Forget(award_achievement_reward_async(achievement_list_entry));

    async Task award_achievement_reward_async(ACHIEVEMENT_LIST_ENTRY achievement_list_entry)
    {
        var player = KELVO_SAVE_MANAGER.get();
        var player_xp_before = player.player_xp;
        var level_before = player.player_level;
        disable_all_interaction();
        override_level_and_xp_auto_update_delegate(player_xp_before);

        try
        {
            if (!await claim(achievement_list_entry.achievement))
            {
                achievement_list_entry.reset_after_claim_reward_failed();
                return;
            }

            if (player.player_xp > player_xp_before)
                await fill_level_and_xp(player.player_xp, level_before);
        }
        catch
        {
            achievement_list_entry.reset_after_claim_reward_failed();
            throw;
        }
        finally
        {
            allow_level_and_xp_auto_update_delegate();
            enable_all_interaction();
        }

        if (player.player_level > level_before)
            show_player_level_up_popup(player.player_level, level_before);
        else
            STORE_MANAGER.prowler_ready_popup_check_for_pieces(player.prowler_pieces_increased_last_update);
    }

    // The wallet shows the reward before the service's answer comes.
    static async Task<bool> claim(ACHIEVEMENT achievement)
    {
        var reward = achievement.get_reward_content();
        note_energy_source(reward);
        var reply = await RETRY_ENDPOINT.call(
            new KelvoMicroserviceClient().energy_claim_reward,
            new ENERGY_CLAIM_REWARD_ENDPOINT_PARAMETERS(achievement.id.ToString(), reward.Id, KELVO_SAVE_MANAGER.get().player_gold),
            nameof(KelvoMicroserviceClient.energy_claim_reward));

        if (!reply.success)
        {
            GLOBAL.DEBUG_ERROR($"The reward of {achievement.id} was refused: {reply.message}");
            return false;
        }

        SOUND_MANAGER.get().play_sfx(SOUND_STYLE.SFX_ID.ACH_AWARDED);
        achievement.on_reward_claimed();
        F2P_SAVE_MANAGER.get().save();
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

        if (!fill_level_and_xp_delegate.is_heard)
            filled.SetResult();
        else
            fill_level_and_xp_delegate.raise!(new_xp, old_level, () => filled.TrySetResult());

        return filled.Task;
    }
}
