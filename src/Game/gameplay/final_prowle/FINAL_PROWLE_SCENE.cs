/*
 * Loads the round's screen and the purchase popup, joins them and leads from the fade-in back to
 * the menus. setup_scenes_to_load registers both objects, setup_subscenes connects them and sets
 * screen, and loading_scene_finished shows the round and records its start. The screen property
 * links these steps: get_current_screen yields the round's screen only while it is FINAL_PROWLE,
 * and move_to_next_screen clears it. get_abandoned_round stands apart and rebuilds a round's data
 * from an inventory item.
 */
namespace Kelvo.Game;

/// <summary>The scene of the final round, from its loading to the way back into the menus.</summary>
public class FINAL_PROWLE_SCENE : GAMEPLAY_SCENE
{
    public SCENE_OBJECT<FINAL_PROWLE> final_prowle = new();
    public SCENE_OBJECT<BUY_POWERUP_POPUP> buy_powerup_popup = new();

    public enum SCREEN
    {
        FINAL_PROWLE,
        INVALID,
    }

    public SCREEN screen
    {
        get;
        private set => report_screen(field = value);
    }

    /// <summary>Of a round that was cut short, the service has kept all that it was about. Nothing when it has been settled.</summary>
    public static GAMEPLAY_DATA? get_abandoned_round()
    {
        var item = BACKEND_MANAGER.get().inventory_view?.Items.GetValueOrDefault(FINAL_PROWLE_CONTENT.ITEM_ID)?.FirstOrDefault();

        // An item without a jackpot, or with one of 0, gives null. Missing headstarts fall back to
        // 1, the step a player starts with, and missing pushbacks to 0. In a round played with
        // this data, begins_anew makes loading_scene_finished remember a replay instead of saving.
        return item != null && KELVO_UTILITIES.get_value_from_item_key(item, FINAL_PROWLE_CONTENT.JACKPOT_KEY, out long jackpot) && jackpot > 0
            ? new()
            {
                current_game_type = GAMEPLAY_DATA.GAME_TYPE.FINAL_PROWLE,
                begins_anew = true,
                total_cash = jackpot,
                initial_num_steps = KELVO_UTILITIES.get_int_from_property(item, FINAL_PROWLE_CONTENT.HEADSTARTS_KEY, 1),
                num_pushbacks_bought = KELVO_UTILITIES.get_int_from_property(item, FINAL_PROWLE_CONTENT.PUSHBACKS_KEY, 0),
                current_prowler_id = item.Properties[FINAL_PROWLE_CONTENT.PROWLER_ID_KEY],
                final_prowle_game_difficulty = KELVO_UTILITIES.get_int_from_property(
                    item, FINAL_PROWLE_CONTENT.GAME_DIFFICULTY_KEY, GAMEPLAY_DATA.DEFAULT_FINAL_PROWLE_GAME_DIFFICULTY),
            }
            : null;
    }

    public override void move_to_next_screen()
    {
        if (!GLOBAL.EXPRESSION_IS_VALID_ELSE_ASSERT(screen == SCREEN.FINAL_PROWLE, "Invalid state to move next in FINAL_PROWLE_SCENE"))
            return;

        // Cleared before the scene is finished, so a second call fails the check above and
        // returns.
        screen = SCREEN.INVALID;
        set_gameplay_finished(SCENE_STYLE.MENUS_SCENE);
    }

    public override BASE_SCREEN? get_current_screen() => screen == SCREEN.FINAL_PROWLE ? final_prowle.scene_object.referenced_object : null;

    public override BASE_SCREEN? get_next_screen() => null;

    protected override void setup_scenes_to_load()
    {
        base.setup_scenes_to_load();
        add_scene_objects_to_load(final_prowle, buy_powerup_popup);
    }

    protected override void setup_subscenes()
    {
        base.setup_subscenes();
        set_questions_screen(final_prowle.obj);
        final_prowle.obj.init(buy_powerup_popup.obj);
        // Set last: from here on get_current_screen returns the round's screen, which by now has
        // its popup.
        screen = SCREEN.FINAL_PROWLE;
    }

    protected override void loading_scene_finished()
    {
        base.loading_scene_finished();
        background.obj.play_anim(BG.ANIMATION.FINAL_PROWLE_INGAME);
        show_current_screen();
        fade_from_black();
        final_prowle.obj.log_round_start();
        GAMEPLAY_DATA.get().get_prowler_stats().appears_the_final_prowle++;
        ACHIEVEMENT_MANAGER.get().get_achievement(ACHIEVEMENT_ID.DAILY3_FINAL_SHOWDOWN).increment_progress();

        if (GAMEPLAY_DATA.get().begins_anew)
            remember_state(APP_DATA.INDIVIDUAL_PROWLE_STATE.PLAYING_FINAL_AGAIN);
        else
            F2P_SAVE_MANAGER.get().save();
    }

    protected override void scene_data_driven_awake()
    {
        base.scene_data_driven_awake();
        screen = SCREEN.INVALID;
        set_current_gameplay_state(GAMEPLAY_STATE.FINAL_PROWLE);
    }

    // Who leaves has lost.
    protected override void log_end_of_round(bool has_quit)
    {
        base.log_end_of_round(has_quit);

        // Leaving counts as a win in the prowler's stats. A round played to its end adds nothing
        // here.
        if (has_quit)
            GAMEPLAY_DATA.get().get_prowler_stats().wins_the_final_prowle++;
    }
}
