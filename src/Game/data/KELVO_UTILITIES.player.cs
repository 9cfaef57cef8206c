namespace Kelvo.Game;

public partial class KELVO_UTILITIES
{
    /// <summary>There is a jackpot to win, and a head start to run with.</summary>
    public static bool final_prowle_can_be_started()
    {
        if (KELVO_CHEAT_MANAGER.active is { test_final_prowle: true })
            return true;

        var session = BACKEND_MANAGER.get();
        return session.get_currency_amount(CURRENCIES.JACKPOT_ID) > 0 && session.get_currency_amount(CURRENCIES.HEADSTARTS_ID) > 0;
    }

    /// <summary>The player's level leads to a stage that the player has not been told of.</summary>
    public static bool has_unlocked_new_stage()
    {
        var save_manager = KELVO_SAVE_MANAGER.get();
        return save_manager.user_data.single_player_info.unlocked_stage < STAGE_DATA.get_stage_for_level(save_manager.player_level);
    }
}
