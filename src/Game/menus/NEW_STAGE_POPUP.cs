/*
 * Shows the popup with the unlock sting and an analytics event for the stage of the player's
 * level, then may ask for a tutorial step once the appear animation is over. It places no step
 * itself: it raises static signals, which TUTORIAL_MANAGER listens to in OnEnabled. Disabling the
 * popup raises the dismissal for the same step.
 */
namespace Kelvo.Game;

public delegate void NEW_STAGE_POPUP_SHOW_TUTORIAL_POPUP_DELEGATE(
    TUTORIAL_POPUP tutorial_popup, Action? finished_callback, Action? ignore_callback, int body_value);

public delegate void NEW_STAGE_POPUP_DISMISS_TUTORIAL_POPUP_DELEGATE(TUTORIAL_ID tutorial_id, bool immediate);

/// <summary>Announces a city in which the player can play now. The map does so by itself, so this one stands in the gallery only.</summary>
public class NEW_STAGE_POPUP : F2P_POPUP_WITH_OK_AND_CANCEL_CALLBACKS
{
    public TUTORIAL_POPUP tut48_go_button = null!;

    public static readonly SIGNAL<NEW_STAGE_POPUP_SHOW_TUTORIAL_POPUP_DELEGATE> show_tutorial_popup_delegate = new();

    public static readonly SIGNAL<NEW_STAGE_POPUP_DISMISS_TUTORIAL_POPUP_DELEGATE> dismiss_tutorial_popup_delegate = new() { may_go_unheard = true };

    static int player_level => KELVO_SAVE_MANAGER.get().player_level;

    public void show_popup(Action? new_ok_callback, Action? new_cancel_callback)
    {
        show_popup_with_callback(new_ok_callback, new_cancel_callback);
        SOUND_MANAGER.get().play_sting(SOUND_STYLE.MUSIC_ID.STAGE_UNLOCK_STING, SOUND_STYLE.MUSIC_ID.POST_TITLES_BED);
        ANALYTICS_MANAGER.log_stage_unlocked_event(STAGE_DATA.get_stage_for_level(player_level), player_level);
    }

    /// <summary>
    /// The check for a save comes first because can_show_tutorial answers true without one. The
    /// step is asked for only at exactly the unlocking level, not above it.
    /// </summary>
    public override void appear_anim_finished()
    {
        base.appear_anim_finished();

        // The gallery shows it to nobody in particular.
        if (SAVE_MANAGER.is_valid && player_level == TUTORIAL_DATA.LEVEL_FOR_UNLOCKING_NEW_STAGE && TUTORIAL_DATA.can_show_tutorial(tut48_go_button.tutorial_id))
            show_tutorial_popup_delegate.raise?.Invoke(tut48_go_button, null, null, GLOBAL.INVALID_INT);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        // Raised whether or not the step was ever shown, so a listener must cope with an id that
        // is not on screen.
        dismiss_tutorial_popup_delegate.raise?.Invoke(tut48_go_button.tutorial_id, immediate: true);
    }
}
