/*
 * Drives the animator behind a round on two layers: stage animations on the default layer and
 * overlays on a layer above, so an overlay can run without replacing the stage. play_anim turns an
 * ANIMATION into a state name and a layer. Independently of the animator, OnStep moves the
 * darkness towards the house light that was last set. An animation event reports through a static
 * signal that the overlay transition is halfway.
 */
using Kelvo.Engine.Animation;
using Kelvo.Engine.Drawing;

namespace Kelvo.Game;

public delegate void BG_OVERLAY_TRANSITION_HALFWAY_DELEGATE();

/// <summary>The stage behind a round, and what runs over it when something happens.</summary>
public class BG : Component
{
    const int OVERLAY_LAYER = 1;

    const float LIGHT_CHANGE_PER_SECOND = 1.5f;

    public Animator animator = null!;

    /// <summary>Lies over the stage, below all that is played.</summary>
    public CanvasGroup? darkness;

    /// <summary>
    /// Only the goal. OnStep brings the darkness there gradually, so setting it changes nothing at
    /// once.
    /// </summary>
    float house_light = 1;

    // In the order of ANIMATION.
    static readonly string[] animation_names =
    [
        "Generic_Menus_01",
        "Cash_Builder",
        "Prowlers_01",
        "RevealProwler",
        "You_Win",
        "Final_Prowle_Team_Win",
        "Final_Prowle",
        "Overlay_Default",
        "Overlay_Transition",
        "Overlay_Sweep_Player",
        "Overlay_Sweep_Prowler",
        "Overlay_Head_To_Head_Win",
        "Overlay_Head_To_Head_Caught",
        "Overlay_Game_Over",
        "Overlay_Cash_Builder_Time_Up",
        "Overlay_Final_Prowle_Win",
    ];

    /// <summary>The overlay covers everything, so what lies below it can change.</summary>
    public static readonly SIGNAL<BG_OVERLAY_TRANSITION_HALFWAY_DELEGATE> bg_overlay_transition_halfway_delegate = new() { may_go_unheard = true };

    /// <summary>
    /// The values index animation_names, so a new one needs its name at the same position. Order
    /// also decides the layer: everything from DEFAULT_OVERLAY (7) up to, but not including,
    /// INVALID (16) is an overlay.
    /// </summary>
    public enum ANIMATION
    {
        GENERIC_MENUS,
        CASH_BUILDER,
        PROWLER_INGAME,
        REVEAL_PROWLER,
        WIN_SEQUENCE,
        FINAL_PROWLE_TEAM_WIN,
        FINAL_PROWLE_INGAME,
        DEFAULT_OVERLAY,
        OVERLAY_TRANSITION,
        OVERLAY_PLAYER_SWEEP,
        OVERLAY_PROWLER_SWEEP,
        OVERLAY_INDIVIDUAL_PROWLE_WON,
        OVERLAY_INDIVIDUAL_PROWLE_CAUGHT,
        OVERLAY_GAME_OVER_SEQUENCE,
        OVERLAY_CASH_BUILDER_TIME_UP,
        OVERLAY_FINAL_PROWLE_WIN,
        INVALID,
    }

    public void play_anim(ANIMATION animation, float fraction = 0) => UTILITIES.play_anim(
        animator, get_animation_name(animation), fraction, is_overlay_anim(animation) ? OVERLAY_LAYER : GLOBAL.ANIMATION_DEFAULT_LAYER);

    /// <summary>1 is the full light, 0 leaves only what shines by itself.</summary>
    public void set_house_light(float light) => house_light = light;

    /// <summary>
    /// Overlays are ended by playing the default one over them on the same layer; the stage
    /// animation is not touched.
    /// </summary>
    public void stop_overlay_anims() => play_anim(ANIMATION.DEFAULT_OVERLAY);

    /// <summary>
    /// The speed belongs to the whole animator, so stage and overlay halt together. The darkness is
    /// moved in OnStep and does not depend on it.
    /// </summary>
    public void pause_anims() => animator.Speed = GLOBAL.ANIMATOR_HOLD_FRAME_SPEED;

    public void resume_anims() => animator.Speed = GLOBAL.ANIMATOR_DEFAULT_SPEED;

    public static string get_animation_name(ANIMATION animation)
    {
        // INVALID, or any value outside the table, gives null here; after the assertion the
        // generic menu animation stands in.
        var name = animation_names.ElementAtOrDefault((int)animation);
        GLOBAL.ASSERT_MESSAGE(name != null, "Invalid animation name?");
        return name ?? animation_names[(int)ANIMATION.GENERIC_MENUS];
    }

    public static bool is_overlay_anim(ANIMATION animation)
    {
        GLOBAL.ASSERT_MESSAGE(animation < ANIMATION.INVALID, "Invalid animation to check if overlay?");
        return animation is >= ANIMATION.DEFAULT_OVERLAY and < ANIMATION.INVALID;
    }

    [CalledByAnimation]
    public void overlay_transition_halfway() => bg_overlay_transition_halfway_delegate.raise?.Invoke();

    protected override void OnStep()
    {
        if (darkness == null)
            return;

        var most = LIGHT_CHANGE_PER_SECOND * World.Clock.FrameSeconds;
        // The alpha aims at 1 - house_light and the step is capped both ways, so it can't
        // overshoot. With the light at 0, an alpha of 0 and a frame of 0.02 s, the step is 0.03;
        // the full way takes about two thirds of a second.
        darkness.Alpha += Math.Clamp(1 - house_light - darkness.Alpha, -most, most);
    }

    public virtual void set_camera(Camera? camera)
    {
        // Only the direct parent is asked for a canvas; without one the call does nothing.
        if (Node.Parent?.Get<Canvas>() is { } canvas)
            canvas.Camera = camera;
    }
}
