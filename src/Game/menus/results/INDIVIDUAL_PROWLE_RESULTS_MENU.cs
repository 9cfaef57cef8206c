using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>What a head-to-head has brought. The money goes into the jackpot, which the final round is about.</summary>
public partial class INDIVIDUAL_PROWLE_RESULTS_MENU : RESULTS_MENU
{
    public Label winnings_caption = null!;
    public LocalisedText jackpot_full_ls = null!;

    public TUTORIAL_POPUP tut13_headstarts = null!;
    public TUTORIAL_POPUP tut49_maxed_out_headstarts = null!;

    // The next round, which can be started here, has none yet.
    readonly INDIVIDUAL_PROWLE_APPLY_RESULTS_RESPONSE response = GAMEPLAY_DATA.get().individual_prowle_apply_results_response;

    /// <summary>The bottom bar may have something to explain.</summary>
    public static readonly SIGNAL<Action> check_and_show_tutorial_delegate = new();

    static long headstarts => BACKEND_MANAGER.get().get_currency_amount(CURRENCIES.HEADSTARTS_ID);

    static bool can_show_tut49 =>
        TUTORIAL_DATA.can_show_tutorial(TUTORIAL_ID.TUT49_MAXED_OUT_HEADSTARTS) && headstarts == KELVO_UTILITIES.MAX_HEADSTARTS_FROM_WINS;

    // Whoever has lost all rounds so far has no head start to be shown.
    static bool can_show_tut13 => headstarts > 0 && TUTORIAL_DATA.can_show_tutorial(TUTORIAL_ID.TUT13_HEADSTARTS);

    public override bool has_won() => has_results && response.won;

    public override void init(TOP_BAR new_top_bar, KELVO_BOTTOM_BAR new_bottom_bar)
    {
        base.init(new_top_bar, new_bottom_bar);
        init_play_again_button();

        if (has_results)
            remember_stake();
    }

    protected override REPLY read_reply() => new(
        response.code == INDIVIDUAL_PROWLE_APPLY_RESULTS_RESPONSE_CODE.SUCCESS,
        response.code,
        response.winnings,
        response.player_xp,
        response.expected_won_xp,
        response.leaderboard_response)
    {
        player_xp_multiplier = response.player_xp_multiplier,
    };

    protected override void init_winnings(USER_DATA user_data)
    {
        base.init_winnings(user_data);
        user_data.individual_prowle_max_win = Math.Max(user_data.individual_prowle_max_win, winnings);

        add_rewards();

        if (winnings == 0)
            winnings_caption.Text = $"{jackpot_full_ls}";
    }

    protected override void hold_winnings_back()
    {
        var wallet = BACKEND_MANAGER.get();
        override_jackpot_auto_update_delegate(wallet.get_currency_amount(CURRENCIES.JACKPOT_ID) - winnings);
        override_headstarts_auto_update_delegate(wallet.get_currency_amount(CURRENCIES.HEADSTARTS_ID) - response.headstarts);
    }

    protected override long get_lost_cash() => GAMEPLAY_DATA.get().game_cost;

    protected override void start_cash_count()
    {
        allow_jackpot_auto_update_delegate();
        allow_headstarts_auto_update_delegate();
    }

    // The first time, the jackpot is enough to take in.
    protected override bool should_show_player_xp() => !has_won() || KELVO_SAVE_MANAGER.get().has_played_minimum_individual_prowles(2);

    protected override bool is_top_bar_interactive(bool rewards_are_shown) => !can_show_tut49;

    // One lesson after the other.
    protected override void awards_finished()
    {
        if ((!can_show_tut13 || !show_lesson(tut13_headstarts, awards_finished)) && (!can_show_tut49 || !show_lesson(tut49_maxed_out_headstarts, awards_finished)))
            base.awards_finished();
    }

    protected override void show_buttons()
    {
        base.show_buttons();
        check_and_show_tutorial_delegate.raise?.Invoke();
    }

    // Higher stakes are offered to who has played for the lowest, and explained to who has not played for them.
    static void remember_stake()
    {
        var id = F2P_SAVE_MANAGER.get_app_data().get_energy_multiplier() > 1
            ? TUTORIAL_ID.TUT68_PLAYED_ENERGY_MULTIPLIER_GAME
            : TUTORIAL_ID.TUT72_PLAYED_X1_ENERGY_MULTIPLIER_GAME;

        if (TUTORIAL_DATA.can_show_tutorial(id))
            TUTORIAL_DATA.set_tutorial_been_shown(id);
    }
}
