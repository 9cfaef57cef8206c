using Kelvo.Engine.Animation;
using Kelvo.Engine.Controls;
using Kelvo.Engine.Input;

namespace Kelvo.Game;

/// <summary>The button of the game: it is heard when it is pressed, and can stay pressed afterwards.</summary>
public class BASE_BUTTON : Button
{
    public STABLE_ENUM<SOUND_STYLE.SFX_ID> sfx_id = SOUND_STYLE.SFX_ID.BUTTON_PRESS;
    public bool stay_pressed;

    /// <summary>Stay pressed from the touch on, not from the click on. Only code can ask for it.</summary>
    public bool trigger_on_touch;
    public string pressed_anim_name = "Pressed";
    public string disabled_anim_name = "Disabled";
    public string force_pressed_flag_name = "Force_Pressed";

    Animator? button_animator;
    AnimatorState[]? default_state_info;
    float default_speed = 1;

    public bool is_pressed => IsPressed;

    public override void PointerDown(PointerEvent pointer)
    {
        if (trigger_on_touch && Interactable)
            show_pressed();

        base.PointerDown(pointer);
    }

    public override void PointerClick(PointerEvent pointer)
    {
        if (!trigger_on_touch && Interactable)
            show_pressed();

        base.PointerClick(pointer);
    }

    /// <summary>Hears of each press while the button is enabled.</summary>
    public virtual void button_pressed()
    {
        if (sfx_id != SOUND_STYLE.SFX_ID.INVALID)
            SOUND_MANAGER.get().play_sfx(sfx_id);
    }

    /// <summary>A pressed look that has been reached is frozen; otherwise the animator is led there.</summary>
    public virtual void show_pressed()
    {
        if (!stay_pressed || button_animator == null)
            return;

        if (UTILITIES.is_anim_finished(button_animator, pressed_anim_name))
            button_animator.Speed = 0;
        else
            button_animator.SetFlag(force_pressed_flag_name, true);
    }

    /// <summary>Gives a button that stayed pressed its first look again.</summary>
    public void reset_anim_state()
    {
        if (!stay_pressed || button_animator == null || default_state_info == null)
            return;

        button_animator.SetFlag(force_pressed_flag_name, false);
        for (var layer = 0; layer < default_state_info.Length; layer++)
            UTILITIES.play_anim(button_animator, default_state_info[layer].Name, layer: layer);

        reset_animator_speed();
    }

    public void reset_animator_speed() => button_animator?.Speed = default_speed;

    public void play_disabled_anim()
    {
        if (button_animator != null)
            UTILITIES.play_anim(button_animator, disabled_anim_name);
    }

    public bool is_force_pressed() => stay_pressed && button_animator?.GetFlag(force_pressed_flag_name) == true;

    protected override void OnCreated()
    {
        trigger_on_touch = false;
        button_animator = Node.Get<Animator>();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Click.Listen(this, button_pressed);

        if (default_state_info != null)
            reset_anim_state();
        else if (stay_pressed && button_animator != null)
            save_anim_state(button_animator);
    }

    // What keeps it pressed is not undone by the pointer that moves away.
    protected override void ShowLook()
    {
        if (!is_force_pressed())
            base.ShowLook();
    }

    void save_anim_state(Animator animator)
    {
        default_speed = animator.Speed;
        default_state_info = [.. Enumerable.Range(0, animator.LayerCount).Select(animator.Current)];
    }
}
