/*
 * Holds the screens of a round together and decides which one comes first. setup_scenes_to_load
 * names what is loaded, setup_subscenes ties the questions to the ladder, and
 * loading_scene_finished chooses the first screen and lets the light in. After that the screens
 * report through static delegates, joined to their handlers in scene_data_driven_onenable.
 * update_body keeps looking for a moment when a requested case can be opened.
 */
namespace Kelvo.Game;

/// <summary>
/// A head-to-head, from the choice of the opponent to its end. The ladder and the questions take turns until the player is
/// home or caught.
/// </summary>
public partial class INDIVIDUAL_PROWLE_SCENE : GAMEPLAY_SCENE
{
    public SCENE_OBJECT<LADDER> ladder = new();
    public SCENE_OBJECT<INDIVIDUAL_PROWLE> individual_prowle = new();

    /// <summary>False only while the player chooses an opponent.</summary>
    public static readonly SHARED<bool> can_restart = new(() => true);

    public enum SCREEN
    {
        PROWLER_SELECT,

        /// <summary>An opponent is celebrated that was raised just before the round.</summary>
        PROWLER_UNLOCK,
        LADDER,
        INDIVIDUAL_PROWLE,

        /// <summary>Lies over one of the others, which stays the current one.</summary>
        LOOTBOX_OPEN,
        /// <summary>
        /// No screen: the value before loading has finished, and the answer when no first screen
        /// can be given.
        /// </summary>
        INVALID,
    }

    public SCREEN screen
    {
        get;
        // The new value is stored before it is reported, so whoever reads the property during the
        // report already sees it.
        private set => report_screen(field = value);
    }

    // The case screen begins by itself, and what it covers must not begin anew after it.
    public override BASE_SCREEN? get_current_screen() => is_case_over_round ? null : get_screen(screen);

    protected override void setup_scenes_to_load()
    {
        base.setup_scenes_to_load();
        // The case screen and its popups are left out, since show_lootbox_opening_scene loads them
        // on demand.
        add_scene_objects_to_load(
            prowler_selection, prowler_stats_popup, prowler_levelling_popup, prowler_unlock, ladder, individual_prowle, buy_powerup_popup);
    }

    protected override void setup_subscenes()
    {
        base.setup_subscenes();
        set_questions_screen(individual_prowle.obj);
        ladder.obj.set_individual_prowle(individual_prowle.obj);
        set_up_skip_button();
    }

    protected override void loading_scene_finished()
    {
        base.loading_scene_finished();
        background.obj.play_anim(BG.ANIMATION.PROWLER_INGAME);
        individual_prowle.obj.set_start_log_values();

        screen = GAMEPLAY_DATA.get().is_shootout ? set_up_shootout() : get_first_screen();

        // Leaves before any achievement or saved state is touched. The fade comes first, so that
        // the message is not shown in the dark.
        if (screen == SCREEN.INVALID)
        {
            fade_from_black();
            show_message("ROUND_NOT_COUNTED", quit_from_pause_menu);
            return;
        }

        // Who closed the game at the choice of opponents goes on with the same round.
        if (F2P_SAVE_MANAGER.get_app_data().individual_prowle_state != APP_DATA.INDIVIDUAL_PROWLE_STATE.PROWLER_SELECTION)
        {
            // A round resumed at the choice of opponents was counted when it first began, and is
            // not counted twice.
            ACHIEVEMENT_MANAGER.get()
                .get_achievement(GAMEPLAY_DATA.get().is_shootout ? ACHIEVEMENT_ID.DAILY14_OQS_CHALLENGED : ACHIEVEMENT_ID.DAILY2_THE_PROWLE_IS_ON)
                .increment_progress();
        }

        // Has to come after the check above: saved earlier, it would make every such round look
        // resumed, and none would count for the achievement.
        if (!GAMEPLAY_DATA.get().is_shootout)
            remember_state(APP_DATA.INDIVIDUAL_PROWLE_STATE.PROWLER_SELECTION);

        show_current_screen();
        fade_from_black();
    }

    protected override void update_body()
    {
        base.update_body();
        // Asked again at each update, because a request may come while the case screen is still
        // loading or the player can't be interrupted.
        open_case_if_possible();
    }

    protected override void scene_data_driven_awake()
    {
        base.scene_data_driven_awake();
        // Until a first screen is chosen, get_current_screen gives null, and so no case can open.
        screen = SCREEN.INVALID;
        set_current_gameplay_state(GAMEPLAY_STATE.INDIVIDUAL_PROWLE);
    }

    protected override void scene_data_driven_onenable()
    {
        base.scene_data_driven_onenable();
        PROWLER_SELECTION.show_or_hide_popup.listen(this, show_or_hide_quit_game_info_popup);
        PROWLER_SELECTION.prowler_selection_quit_selected_delegate.listen(this, quit_from_pause_menu);
        // The popup is looked up when the event comes, not when the listener is added.
        SELECTABLE_PROWLER.selectable_prowler_show_prowler_stats_delegate.listen(this, prowler_id => prowler_stats_popup.obj.show_prowler_stats_popup(prowler_id));
        PROWLER_LEVELLING_POPUP.prowler_levelling_popup_level_up_delegate.listen(this, show_prowler_unlock);
        // Closing the offer to raise an opponent leads straight to the ladder; raising it goes by
        // way of the unlock screen, which ends at the ladder too.
        PROWLER_LEVELLING_POPUP.prowler_levelling_popup_close_delegate.listen(this, show_ladder);
        PROWLER_UNLOCK.prowler_unlock_start_game_delegate.listen(this, show_ladder);
        LADDER.ladder_set_start_values_delegate.listen(this, round_started);
        LADDER.ladder_show_buy_powerup_popup.listen(this, show_buy_powerup_popup);
        LADDER.ladder_inc_pushback_opertunities_delegate.listen(this, inc_pushback_opertunities);
        LADDER.ladder_inc_pushback_delegate.listen(this, inc_pushbacks_used);
        // Only notes the request and loads what is needed. Closing the case then starts the way
        // back, and return_to_round uncovers the round in the dark.
        LOOTBOX_OPEN.show_lootbox_opening_scene.listen(this, show_lootbox_opening_scene);
        LOOTBOX_OPEN.lootbox_open_closed_delegate.listen(this, lootbox_open_finished);
        LOOTBOX_OPEN.hide_lootbox_opening_scene.listen(this, return_to_round);
        LOOTBOX_OPEN.show_currency_change_popup.listen(this, show_or_hide_generic_popup);
    }

    /// <summary>
    /// LOOTBOX_OPEN gives null like INVALID, as it only lies over a screen. covered_screen relies
    /// on a result, so return_to_screen must be one of the four named here when it is read.
    /// </summary>
    BASE_SCREEN? get_screen(SCREEN of_screen) => of_screen switch
    {
        SCREEN.PROWLER_SELECT => prowler_selection.obj,
        SCREEN.PROWLER_UNLOCK => prowler_unlock.obj,
        SCREEN.LADDER => ladder.obj,
        SCREEN.INDIVIDUAL_PROWLE => individual_prowle.obj,
        _ => null,
    };
}
