namespace Kelvo.Game;

public delegate void MAIN_MENU_SHOW_WELCOME_POPUP(Action ok_callback);

public delegate void MAIN_MENU_SHOW_ENERGY_INTRODUCTION_POPUP(Action ok_callback);

public delegate void MAIN_MENU_SHOW_DAILY_REWARDS_POPUP(Action done_callback);

public delegate void MAIN_MENU_TUTORIAL_SHOW_POPUP_DELEGATE(
    TUTORIAL_POPUP tutorial_popup, Action? finished_callback, Action? ignore_callback, int body_value);

/// <remarks>What waits for the player at home. Each visit brings one popup at most, the first that is due.</remarks>
public partial class MAIN_MENU
{
    public TUTORIAL_POPUP tut1_cashbuilder = null!;
    public TUTORIAL_POPUP tut8_the_prowle = null!;
    public TUTORIAL_POPUP tut32_daily_goals_button = null!;
    public TUTORIAL_POPUP tut39_free_basic_cases = null!;
    public TUTORIAL_POPUP tut67_energy_multiplier = null!;
    public TUTORIAL_POPUP tut69_full_house = null!;
    public TUTORIAL_POPUP tut70_ways_to_play = null!;
    public TUTORIAL_POPUP tut73_battlepass_daily_goals = null!;

    public FREE_CASES free_cases = null!;
    public SPECIAL_OFFER_BUTTON_FUNCTIONS special_offer_button_functions = null!;

    public static readonly SIGNAL<MAIN_MENU_SHOW_WELCOME_POPUP> show_welcome_popup = new();

    /// <summary>For players from before there was energy. There are none of them yet.</summary>
    public static readonly SIGNAL<MAIN_MENU_SHOW_ENERGY_INTRODUCTION_POPUP> show_energy_introduction_popup = new();

    public static readonly SIGNAL<MAIN_MENU_TUTORIAL_SHOW_POPUP_DELEGATE> show_tutorial_popup_delegate = new();

    public static readonly SIGNAL<MAIN_MENU_SHOW_DAILY_REWARDS_POPUP> show_daily_rewards_popup = new();

    public static readonly SIGNAL<GLOBAL.ZERO_ARGS_DELEGATE> main_menu_show_red_stars_unlocked_popup_delegate = new();

    /// <summary>
    /// What can wait for the player, in the order in which it comes. Each step shows what it has to, or passes on. Something new
    /// is a line in its place: a <see cref="lesson"/>, or <see cref="when"/> it is due, what is then shown.
    /// </summary>
    Func<bool>[] steps => field ??=
    [
        when(() => disk_is_full, () => World.MainThread.Forget(CALL_FAILURE.tell(F2P_SAVE_MANAGER.get().save_failure!, CALL_FAILURE.WAY_ON.BACK))),
        when(() => TUTORIAL_DATA.can_show_tutorial(TUTORIAL_ID.TUT0_WELCOME), () => show_welcome_popup.raise?.Invoke(tut0_welcome_popup_finished)),
        when(() => was_game_abandoned(F2P_SAVE_MANAGER.get_app_data()), () => show_game_abandonded_popup(F2P_SAVE_MANAGER.get_app_data())),
        when(() => has_league_result, () => show_league_promotion_popup.raise?.Invoke()),
        when(can_show_red_stars, () => main_menu_show_red_stars_unlocked_popup_delegate.raise?.Invoke()),

        // They open by themselves as soon as nothing is explained, and would do so wherever a lesson has led the player.
        when(() => LOOTBOX_SUBSCRIPTION.get_case_id_to_open() != null, () => { }),

        show_oqs_button_tutorial,
        continue_to_next_prowler,
        lesson(() => tut3_the_prowle, () => can_get_first_prowler),
        lesson(() => tut8_the_prowle, () => has_one_prowler),
        lesson(() => bottom_bar?.tut15_achievements.obj, () => has_one_prowler && is_ready_to_claim(ACHIEVEMENT_ID.ACH2_WIN_PROWLES)),
        end_first_steps,
        lesson(() => tut32_daily_goals_button, TUTORIAL_DATA.account_past_ftux, TUTORIAL_ID.TUT33_DAILY_GOALS),
        lesson(() => bottom_bar?.tut24_levelling_up.obj, can_learn_levelling),
        lesson(() => tut70_ways_to_play, () => TUTORIAL_DATA.have_seen_tutorial(TUTORIAL_ID.TUT33A_PLAYER_XP)),
        lesson(() => tut39_free_basic_cases, () => free_cases.Node.IsActive && FREE_CASES.can_claim()),

        // The face in the corner needs no explanation. Who has got this far is ready for what comes once a day.
        when(() => TUTORIAL_DATA.can_show_tutorial(TUTORIAL_ID.TUT52_PROFILE), () => TUTORIAL_DATA.set_tutorial_been_shown(TUTORIAL_ID.TUT52_PROFILE)),
        lesson(() => tut40_leagues, () => !my_league_button.is_locked(), TUTORIAL_ID.TUT41_LEAGUE_SYSTEM),
        lesson(() => bottom_bar?.tut45_prowler_rank_up.obj, () => PROWLER_COLLECTION_MANAGER.get().any_prowler_can_rank_up()),
        lesson(() => tut60_milestones_button, () => events.milestones_active_for_player, TUTORIAL_ID.TUT61_MILESTONES),
        lesson(() => tut58_events_button, () => events.events_active_for_player && events.calendar_events.Count > 0, TUTORIAL_ID.TUT59_EVENTS),
        when(() => ENERGY_COST_BUTTON.can_show_energy_multiplier && TUTORIAL_DATA.can_show_tutorial(TUTORIAL_ID.TUT67_ENERGY_MULTIPLIER), explain_energy_multiplier),
        lesson(() => tut69_full_house, () => DAILY_GOALS_SCREEN.get_full_house()?.is_ready_to_claim() == true),
        lesson(() => tut73_battlepass_daily_goals, () => BATTLE_PASS_MANAGER.get().battle_pass_active_for_player),
        when(DAILY_REWARDS_POPUP.can_show_popup_automatically, () => show_daily_rewards_popup.raise?.Invoke(show_special_offer)),
        when(() => knows_enough_for_offers, show_special_offer),
    ];

    static bool disk_is_full => F2P_SAVE_MANAGER.get().save_failure is BackendException { Error: BackendException.CannotSave };

    static bool has_one_prowler => PROWLER_COLLECTION_MANAGER.get().get_collected_prowlers().Count == 1;

    public void check_popups()
    {
        if (!F2P_POPUP.any_active_popup && !GENERIC_POPUP.any_active_popup && !TUTORIAL_MANAGER.any_active_popup)
            Array.Find(steps, step => step());
    }

    static Func<bool> when(Func<bool> is_due, Action show) => () =>
    {
        if (!is_due())
            return false;

        show();
        return true;
    };

    // Whoever has a second prowler, and not by the reward that waits for newcomers, needs no more help either, in rounds as little as here.
    static bool end_first_steps()
    {
        var has_won = ACHIEVEMENT_MANAGER.get().get_achievement(ACHIEVEMENT_ID.ACH2_WIN_PROWLES).get_progress() > 0;
        if (has_won && TUTORIAL_DATA.can_show_tutorial(TUTORIAL_ID.TUT15_ACHIEVEMENTS))
            TUTORIAL_DATA.set_tutorial_been_shown(TUTORIAL_ID.TUT15_ACHIEVEMENTS);

        return false;
    }

    /// <param name="find_popup">None as long as the place that it points at is not there.</param>
    /// <param name="first_there">The first lesson of the place that it leads to. Who has had that has found the way without it.</param>
    Func<bool> lesson(Func<TUTORIAL_POPUP?> find_popup, Func<bool> is_due, TUTORIAL_ID first_there = TUTORIAL_ID.INVALID) => () =>
    {
        if (find_popup() is not { } popup || !TUTORIAL_DATA.can_show_tutorial(popup.tutorial_id) || !is_due())
            return false;

        if (first_there != TUTORIAL_ID.INVALID && TUTORIAL_DATA.have_seen_tutorial(first_there))
            return false;

        show_tutorial_popup_delegate.raise?.Invoke(popup, null, null, GLOBAL.INVALID_INT);
        return true;
    };

    // Whoever has used their red stars already needs nobody to tell about them.
    static bool can_show_red_stars() =>
        TUTORIAL_DATA.can_show_tutorial(TUTORIAL_ID.TUT62_RED_STAR_PROMOTE_POPUP)
        && PROWLER_COLLECTION_MANAGER.get().red_stars_active_for_player()
        && PROWLER_COLLECTION_MANAGER.get().get_red_star_unlocked_prowler() != null;

    static bool can_learn_levelling()
    {
        var collection = PROWLER_COLLECTION_MANAGER.get();
        return collection.get_collected_prowlers().Count > 0 && collection.able_to_do_first_levelling() && collection.insitu_levelling_active();
    }

    static bool is_ready_to_claim(ACHIEVEMENT_ID id) => ACHIEVEMENT_MANAGER.get().get_achievement(id).is_ready_to_claim();

    /// <summary>Newcomers who were interrupted are told once more whom they can wake up.</summary>
    static bool continue_to_next_prowler() =>
        !TUTORIAL_DATA.account_past_ftux() && PROWLER_READY_POPUP.remind_of_ready_prowler();

    void explain_energy_multiplier()
    {
        // Who has played for more has found out without us.
        if (TUTORIAL_DATA.have_seen_tutorial(TUTORIAL_ID.TUT68_PLAYED_ENERGY_MULTIPLIER_GAME))
        {
            TUTORIAL_DATA.set_tutorial_been_shown(TUTORIAL_ID.TUT67_ENERGY_MULTIPLIER);
            return;
        }

        individual_prowle_button.optional_child_cost_button!.set_energy_multiplier_tutorial(tut67_energy_multiplier);
        show_tutorial_popup_delegate.raise?.Invoke(tut67_energy_multiplier, null, null, GLOBAL.INVALID_INT);
    }

    static bool knows_enough_for_offers =>
        KELVO_SAVE_MANAGER.get().has_played_minimum_final_prowles(1)
        && TUTORIAL_DATA.knows_leagues
        && TUTORIAL_DATA.have_seen_tutorial(TUTORIAL_ID.TUT68_PLAYED_ENERGY_MULTIPLIER_GAME);

    void show_special_offer() => World.MainThread.Forget(show_special_offer_if_appropriate());

    async Task show_special_offer_if_appropriate()
    {
        if (await SPECIAL_OFFER_POPUP.show_special_offer_if_appropriate())
            special_offer_button_functions.update_button();
    }

    void tut0_welcome_popup_finished()
    {
        TUTORIAL_DATA.set_tutorial_been_shown(TUTORIAL_ID.TUT0_WELCOME);

        if (!TUTORIAL_DATA.can_show_tutorial(tut1_cashbuilder.tutorial_id))
            return;

        if (top_bar != null)
        {
            tut1_cashbuilder.add_extra_highlight_canvas(top_bar.energy_tutorial_canvas.obj);
            tut1_cashbuilder.add_extra_disable_graphic_raycasters(top_bar.energy_tutorial_canvas.obj);

            // Who has played here before needs no first round to sign in.
            tut1_cashbuilder.add_extra_highlight_canvas(top_bar.settings_tutorial_canvas.obj);
        }

        show_tutorial_popup_delegate.raise?.Invoke(tut1_cashbuilder, null, null, GLOBAL.INVALID_INT);
    }
}
