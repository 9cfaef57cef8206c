using Kelvo.Engine.Animation;

namespace Kelvo.Game;

public delegate void STAGE_SELECTION_PAGE_POSITION_CHANGED_DELEGATE(float page_position);

public delegate void STAGE_SELECTION_SHOW_TUTORIAL_POPUP_DELEGATE(
    TUTORIAL_POPUP tutorial_popup, Action? finished_callback, Action? ignore_callback, int body_value);

/// <summary>
/// All stages side by side, before the globe. Whoever presses "Play" on one gets home and plays there from then on; a stage
/// that the player's level has just opened is opened here before their eyes.
/// </summary>
public partial class STAGE_SELECTION : MENU_SCREEN_WITH_OUR_BUTTONS
{
    // The lesson is about the second stage, which opens at this level.
    const int LESSON_LEVEL = 4;

    public TUTORIAL_POPUP tut48b_new_stage = null!;
    public UIPageDots page_dots = null!;
    public string manual_disappear_anim = "Disappear";

    static readonly SHARED<bool> initialized = new();

    UIPages ui_pages = null!;
    STAGE_ID initial_stage_id = STAGE_ID.A;

    public static readonly SIGNAL<STAGE_SELECTION_SHOW_TUTORIAL_POPUP_DELEGATE> show_tutorial_popup_delegate = new();

    /// <summary>The pages move: 1.5 is half way between the second and the third stage.</summary>
    public static readonly SIGNAL<STAGE_SELECTION_PAGE_POSITION_CHANGED_DELEGATE> page_position_changed_delegate = new() { may_go_unheard = true };

    static int player_level => KELVO_SAVE_MANAGER.get().player_level;

    /// <summary>The stage at which the screen opens next.</summary>
    public void set_initial_stage(STAGE_ID stage_id) => initial_stage_id = stage_id;

    /// <summary>Each time that the player gets here.</summary>
    public void init_stages()
    {
        if (!stages_initialised)
            init_stages_loop();

        scroll_to_page(initial_stage_id);
        ui_pages.interactable = false;
    }

    public void scroll_to_page(STAGE_ID stage_id) => ui_pages.SetScrollPos((int)stage_id);

    /// <summary>The screen has appeared. If there is a stage that the player has not seen open, it opens now.</summary>
    public override void enable_all_interaction()
    {
        base.enable_all_interaction();

        var player = F2P_SAVE_MANAGER.get().user_data.single_player_info;
        var newest_stage = STAGE_DATA.get_stage_for_level(player_level);

        if (player.unlocked_stage < newest_stage && stage_pages.Find(page => page.get_stage_id() == newest_stage) is { } page)
        {
            scroll_to_page(newest_stage);
            page.play_unlock_sequence();
            player.unlocked_stage = newest_stage;
            F2P_SAVE_MANAGER.get().save();
            ANALYTICS_MANAGER.log_stage_unlocked_event(newest_stage, player_level);
        }
        else
        {
            ui_pages.interactable = true;
        }

        if (CHEAT_MANAGER.cheats_enabled && (QUESTION_MANAGER.cheat_all_questions.value || KELVO_CHEAT_MANAGER.active is { auto_play_on: true }))
            stage_pages[STAGE_DATA.get_highest_unlocked_stage_index(player_level)].play_button_pressed();
    }

    public void back_button_pressed() => invoke_button_pressed_delegate(MENUS_SCENE.STATE.MAP);

    /// <summary>Other screens' buttons are heard too, but only the own ones mean this one.</summary>
    public override void our_button_pressed(OUR_BUTTON our_button)
    {
        if (ARRAY.contains(our_buttons, our_button))
            base.our_button_pressed(our_button);
    }

    public void disappear() => UTILITIES.play_anim(animator, manual_disappear_anim);

    [CalledByAnimation]
    public void disappear_anim_finished() => UTILITIES.hide_object(this);

    protected override void OnCreated()
    {
        base.OnCreated();
        ui_pages = Node.GetBelow<UIPages>(alsoInactive: true)!;
        stages_initialised = false;
        MILESTONE_MANAGER.milestone_manager_price_modifier_delegate.listen_always(this, update_stage_costs);
        MILESTONE_MANAGER.milestone_manager_extra_offer_delegate.listen_always(this, update_milestone_extra_offers);

        if (initialized.value)
            return;

        initialized.value = true;
        STAGE_DATA.stage_changed_delegate.add(remember_stage);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        STAGE_PAGE.stage_selected.listen(this, stage_selected);
        STAGE_PAGE.stage_unlock_sequence_ends.listen(this, unlock_sequence_finished);
        ui_pages.onSetScrollPos += on_stage_pages_scrolled;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        ui_pages.onSetScrollPos -= on_stage_pages_scrolled;
        tut48b_new_stage.hide_popup_immediately();
    }

    static void remember_stage(STAGE_ID stage_id)
    {
        F2P_SAVE_MANAGER.get().user_data.last_played_stage = stage_id;
        F2P_SAVE_MANAGER.get().save();
    }

    void stage_selected()
    {
        MENUS_SCENE.clear_return_to_state();
        invoke_button_pressed_delegate(MENUS_SCENE.STATE.FINISHED);
        ui_pages.interactable = true;
    }

    void unlock_sequence_finished()
    {
        if (player_level == LESSON_LEVEL && TUTORIAL_DATA.can_show_tutorial(tut48b_new_stage.tutorial_id))
            show_tutorial_popup_delegate.raise?.Invoke(tut48b_new_stage, enable_pages, enable_pages, GLOBAL.INVALID_INT);
        else
            enable_pages();
    }

    void enable_pages() => ui_pages.interactable = true;

    void on_stage_pages_scrolled(UIPages pages, float page_position)
    {
        page_dots.CurrentPos = Math.Clamp(page_position, 0, page_dots.numPages - 1);
        page_position_changed_delegate.raise?.Invoke(page_position);
    }
}
