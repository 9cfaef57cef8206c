namespace Kelvo.Game;

/// <remarks>
/// What the player sees when the map has opened: the way to a level that has just been reached, then what opens there. A
/// city that has never been seen open is visited at once, for whatever reason it has not been seen.
/// </remarks>
public partial class MAP
{
    public TUTORIAL_POPUP tut57_map = null!;

    public static readonly SIGNAL<MAIN_MENU_TUTORIAL_SHOW_POPUP_DELEGATE> show_tutorial_popup_delegate = new();

    /// <summary>Set before the scene is loaded.</summary>
    static readonly SHARED<bool> is_levelling_up = new();

    bool has_begun;

    /// <summary>The map has appeared.</summary>
    public override void enable_all_interaction()
    {
        base.enable_all_interaction();

        if (has_begun)
            return;

        has_begun = true;

        if (is_levelling_up.value)
            walk_to_new_level();
        else
            show_what_is_new();
    }

    void walk_to_new_level()
    {
        parent_scene?.disable_all_interaction();
        avatar.start_path_animation(player_level - 1, player_level, unlock_what_is_there);
    }

    void unlock_what_is_there()
    {
        light_way_to(player_level);

        if (map_stages.get_level_step(player_level).unlockable is FEATURE { hidden: false } feature)
            feature.unlock(level_up_sequence_finished);
        else
            level_up_sequence_finished();
    }

    void level_up_sequence_finished()
    {
        is_levelling_up.value = false;
        parent_scene?.enable_all_interaction();
        show_what_is_new();
    }

    void show_what_is_new()
    {
        if (KELVO_UTILITIES.has_unlocked_new_stage())
            unlock_new_stage(STAGE_DATA.get_stage_for_level(player_level));
        else if (TUTORIAL_DATA.can_show_tutorial(tut57_map.tutorial_id))
            show_tutorial_popup_delegate.raise?.Invoke(tut57_map, null, null, GLOBAL.INVALID_INT);
    }

    void unlock_new_stage(STAGE_ID stage_id)
    {
        var step = map_stages.get_level_step(STAGE_DATA.get_min_level_for_stage(stage_id));
        parent_scene?.disable_all_interaction();
        scroll_rect.ScrollTo(step.Node.Placement);
        step.unlockable!.unlock(() =>
        {
            parent_scene?.enable_all_interaction();
            transition_to_stage_select(stage_id);
        });
    }
}
