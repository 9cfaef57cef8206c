namespace Kelvo.Game;

/// <remarks>A shootout is the end of a head-to-head: opponent, subject and prize are known, and one rung is left.</remarks>
public partial class INDIVIDUAL_PROWLE_SCENE
{
    public QUIT_POPUP_SO shootout_quit_popup_so = null!;

    SCREEN set_up_shootout()
    {
        var round = GAMEPLAY_DATA.get();
        levelled_up_prowler.value = false;
        middle_offer.value = round.oqs_offer;
        ladder.obj.set_oqs_game();
        ladder.obj.set_reward_currency(round.oqs_reward_currency);
        pause_menu.obj.quit_popup_so = shootout_quit_popup_so;
        return SCREEN.LADDER;
    }

    static void log_end_of_shootout(bool has_quit)
    {
        var parameters = LADDER.get_oqs_round_parameters(has_quit ? "Quit" : GAMEPLAY_DATA.player_won.value ? "Won" : "Lost");

        if (has_quit)
            parameters["oqsRewardAmount"] = 0;

        F2P_ANALYTICS_MANAGER.log_event("specialRoundEnd", parameters);
    }
}
