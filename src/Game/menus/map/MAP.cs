using Kelvo.Engine.Animation;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>
/// The way of the player round the world: a step for each level, cities and features where they open, and the player's face
/// where the player is. Whoever comes here with a new level sees it walk on.
/// </summary>
public partial class MAP : MENU_SCREEN_WITH_OUR_BUTTONS
{
    public MAP_STAGES map_stages = null!;
    public SCROLL_RECT_EX scroll_rect = null!;
    public AVATAR avatar = null!;
    public EARTH earth = null!;
    public Label level_label = null!;

    /// <summary>Says of a level that it is still ahead.</summary>
    public Animator tooltip = null!;
    public LocalisedLabel tooltip_text = null!;

    /// <summary>Seen after a new level. Whoever has come by themselves finds the way to the stages in its place.</summary>
    public Node continue_button = null!;
    public Node stages_button = null!;

    bool showing_map_first_time = true;

    public static readonly SIGNAL<GLOBAL.ZERO_ARGS_DELEGATE> show_map_scene = new();

    /// <summary>Whose page the player wants to see.</summary>
    public STAGE_ID chosen_stage { get; private set; }

    static int player_level => Math.Max(STAGE_TABLE.INITIAL_LEVEL, KELVO_SAVE_MANAGER.get().player_level);

    /// <param name="show_level_up_sequence">Whether the player has just reached a level, and walks there.</param>
    public static void show_map(bool show_level_up_sequence)
    {
        is_levelling_up.value = show_level_up_sequence;
        show_map_scene.raise?.Invoke();
    }

    /// <summary>Back to where the player came from.</summary>
    public void close() => invoke_button_pressed_delegate(MENUS_SCENE.STATE.FINISHED);

    public void close_and_force_main_menu()
    {
        MENUS_SCENE.clear_return_to_state();
        close();
    }

    public void stages_button_pressed() => transition_to_stage_select(STAGE_DATA.get_current_stage());

    public void disappear() => UTILITIES.play_anim(animator, DEFAULT_DISAPPEAR_ANIM);

    [CalledByAnimation]
    public void disappear_anim_finished() => UTILITIES.hide_object(this);

    protected override void OnCreated()
    {
        base.OnCreated();
        STAGE_SELECTION.page_position_changed_delegate.listen_always(this, on_stage_selection_page_position_changed);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        UNLOCKABLE.button_pressed.listen(this, on_unlockable_button_pressed);
        LEVEL_STEP.button_pressed.listen(this, level_step_button_pressed);
        scroll_rect.ValueChanged.Listen(this, _ => map_stages.rotate_earth());
        set_initial_state();
    }

    void set_initial_state()
    {
        // The new level, and what it brings, waits for the player to get there.
        var shown_level = is_levelling_up.value ? player_level - 1 : player_level;
        level_label.Text = $"{player_level}";
        continue_button.SetActive(is_levelling_up.value);
        stages_button.SetActive(!is_levelling_up.value);
        map_stages.maxLevel = STAGE_DATA.get_max_user_level_allowed();
        light_way_to(shown_level);

        if (showing_map_first_time)
        {
            showing_map_first_time = false;
            centre_point_in_viewport(map_stages.get_level_step(shown_level).anchored_position.X);
        }

        avatar.set_picture_with_url(F2P_SAVE_MANAGER.get().user_data.single_player_info.profile_picture_url);
        avatar.set_position(map_stages.get_level_step(shown_level).position);
        place_stages();
        place_features(shown_level);
    }

    void light_way_to(int level)
    {
        map_stages.currentLevel = level;
        map_stages.toNextLevel = STAGE_DATA.get_fraction_of_progress_to_next_level(level, KELVO_SAVE_MANAGER.get().player_xp);
        map_stages.force_update();
    }

    void place_stages()
    {
        var newest_stage = STAGE_DATA.get_stage_for_level(player_level);

        foreach (var stage in STAGE_DATA.get_available_stages().Select(STAGE_DATA.find_stage_content).OfType<STAGE_CONTENT>())
        {
            var marker = map_stages.get_level_step(stage.unlock_level).unlockable as STAGE;

            if (!GLOBAL.PTR_IS_VALID_ELSE_ASSERT(marker, "The map has no marker where a stage opens"))
                continue;

            // One that the player has not seen open yet opens before their eyes.
            marker.init(stage);
            marker.set_locked_state(marker.stage_id > newest_stage || (marker.stage_id == newest_stage && KELVO_UTILITIES.has_unlocked_new_stage()));
        }
    }

    void transition_to_stage_select(STAGE_ID stage_id)
    {
        chosen_stage = stage_id;
        invoke_button_pressed_delegate(MENUS_SCENE.STATE.STAGE_SELECT);
    }

    void show_tooltip(LEVEL_STEP step)
    {
        tooltip.Node.Placement.ScenePosition = step.position;
        tooltip_text.Reference.Arguments = [step.level];
        tooltip.Play("Show");
    }
}
