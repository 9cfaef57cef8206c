/*
 * Turns a cue inside an animation into two static signals, so the animation needs no reference to
 * whoever reacts. KELVO_MENU_BG hears the first while enabled and moves on to its next projection.
 */
namespace Kelvo.Game;

public delegate void KELVO_MENU_BG_PROJECTION_TRIGGER_DELEGATE();

public delegate void KELVO_MENU_BG_INDIVIDUAL_PROJECTION_TRIGGER_DELEGATE(STAGE_ID stage_id);

/// <summary>Lets an animation of a stage say when its next projection is due.</summary>
public class KELVO_MENU_BG_PROJECTION_ANIM_TRIGGER : Component
{
    public STABLE_ENUM<STAGE_ID> current_stage_id;

    public static readonly SIGNAL<KELVO_MENU_BG_PROJECTION_TRIGGER_DELEGATE> bg_projection_anim_trigger_delegate = new() { may_go_unheard = true };

    public static readonly SIGNAL<KELVO_MENU_BG_INDIVIDUAL_PROJECTION_TRIGGER_DELEGATE> bg_individual_projection_anim_trigger_delegate = new() { may_go_unheard = true };

    /// <summary>Called by the animation.</summary>
    public void bg_projection_change_anim_trigger()
    {
        bg_projection_anim_trigger_delegate.raise?.Invoke();
        // Carries the stage set on this component, which lets a listener tell the stages apart.
        bg_individual_projection_anim_trigger_delegate.raise?.Invoke(current_stage_id);
    }
}
