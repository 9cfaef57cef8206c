using Kelvo.Engine.Animation;

namespace Kelvo.Game;

/// <summary>
/// A screen that appears, takes input and leaves, each with its animation. When it has left, it tells the state that the
/// pressed button leads to. While any screen comes or goes, the whole scene takes no input.
/// </summary>
public abstract partial class MENU_SCREEN_WITH_OUR_BUTTONS : SCREEN_WITH_OUR_BUTTONS
{
    public const string DEFAULT_DISAPPEAR_ANIM = "Disappear";

    /// <summary>Coming from these states, the screen appears in its own ways.</summary>
    public STABLE_ENUM<MENUS_SCENE.STATE>[] previous_states = [];
    public string[] appear_anims = [];

    public string appear_anim = "";

    /// <summary>How it appears when the player comes back from where one of its buttons led.</summary>
    public string return_anim = "";
    public string on_anim = "On";
    public string off_anim = "Off";

    protected Animator animator = null!;

    /// <summary>Where each button leads.</summary>
    protected STABLE_ENUM<MENUS_SCENE.STATE>[] next_states = [];

    /// <summary>How the screen leaves by each button; with none it stays.</summary>
    protected string[] disappear_anim = [];

    /// <summary>Which buttons lead back to where the player came from.</summary>
    protected bool[] returns_to_previous_screen = [];

    bool play_return_anim_next_time;
    string anim_used_on_enable = "";

    public enum STATE
    {
        UNINITIALISED,
        APPEARING,
        IDLE,
        DISAPPEARING,
    }

    /// <summary>The controller of the screens that are being loaded.</summary>
    public static readonly SHARED<PARENT_SCENE?> static_parent_scene = new();

    public STATE current_state { get; private set; }

    protected PARENT_SCENE? parent_scene { get; private set; }

    public override void reset()
    {
        base.reset();
        clear_play_return_anim_next_time();
    }

    public void clear_play_return_anim_next_time() => play_return_anim_next_time = false;

    public override void our_button_pressed(OUR_BUTTON our_button)
    {
        base.our_button_pressed(our_button);

        if (!was_pressed_last(our_button) || of_pressed_button(disappear_anim) is not { Length: > 0 } anim)
            return;

        UTILITIES.play_anim(animator, anim);
        play_return_anim_next_time = !of_pressed_button(returns_to_previous_screen);
        update_state(STATE.DISAPPEARING);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        animator = Node.Get<Animator>()!;
        assert_is_complete();
        parent_scene = static_parent_scene.value;
    }

    protected override void add_own_button(OUR_BUTTON our_button)
    {
        MENUS_SCENE.STATE next_state = our_button.next_state;
        var anim = our_button.disappear_anim ?? (next_state == MENUS_SCENE.STATE.INVALID ? "" : get_default_disappear_anim());
        add_our_button(our_button, next_state, anim, our_button.returns_to_previous_screen, our_button.sfx_id);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        BACK_BUTTON.back_button_pressed_delegate.listen(this, our_button_pressed);
        anim_used_on_enable = choose_appear_anim();
        clear_play_return_anim_next_time();

        if (anim_used_on_enable != "")
            UTILITIES.play_anim(animator, anim_used_on_enable, layer: GLOBAL.ANIMATION_DEFAULT_LAYER);

        parent_scene ??= static_parent_scene.value;

        // While it is loaded, the screen is only being put into its place.
        if (parent_scene?.finished_loading() == true && !PARENT_SCENE.is_loading)
            update_state(STATE.APPEARING);
    }

    protected override void OnStep()
    {
        base.OnStep();

        if (current_state == STATE.APPEARING && has_reached(anim_used_on_enable, on_anim))
            update_state(STATE.IDLE);
        else if (current_state == STATE.DISAPPEARING && current_button_pressed_index != GLOBAL.INVALID_INDEX && has_reached(of_pressed_button(disappear_anim) ?? "", off_anim))
            leave();
    }

    protected override void OnDisabled()
    {
        current_state = STATE.UNINITIALISED;
        base.OnDisabled();
    }

    protected override void OnDestroyed() => parent_scene = null;

    protected virtual void update_state(STATE new_state)
    {
        current_state = new_state;
        parent_scene ??= Node.GetAbove<PARENT_SCENE>();

        if (new_state == STATE.IDLE)
        {
            parent_scene?.enable_all_interaction();
            enable_all_interaction();
        }
        else if (new_state != STATE.UNINITIALISED)
        {
            parent_scene?.disable_all_interaction();
        }
    }

    protected virtual void finished_disappearing()
    {
        remove_external_back_button();
        remove_external_button(external_button);
        external_button = null;
    }

    protected virtual bool should_hide_object_after_disappear(Node obj) => true;

    protected virtual string get_default_disappear_anim() => DEFAULT_DISAPPEAR_ANIM;

    void leave()
    {
        MENUS_SCENE.STATE next_state = of_pressed_button(next_states);
        finished_disappearing();
        invoke_button_pressed_delegate(next_state);
        clear_current_button_pressed_index();

        if (should_hide_object_after_disappear(Node))
            UTILITIES.hide_object(this);
    }

    string choose_appear_anim()
    {
        if (play_return_anim_next_time && return_anim != "")
            return return_anim;

        var index = ARRAY.get_index_of_item(previous_states, MENUS_SCENE.current_state);
        return appear_anims.ElementAtOrDefault(index) ?? appear_anim;
    }

    // An animation that the scene doesn't have takes no time.
    bool has_reached(string anim, string end_anim) =>
        anim == "" || UTILITIES.is_anim_finished(animator, anim) || UTILITIES.is_anim_playing(animator, end_anim);

    void assert_is_complete()
    {
        GLOBAL.ASSERT_PTR_IS_VALID(animator, $"Missing animator for {Node.Name}");
        GLOBAL.ASSERT_MESSAGE(appear_anims.Length == previous_states.Length, $"appear_anims != previous_states for {Node.Name}");
        GLOBAL.ASSERT_MESSAGE(appear_anim != "" || appear_anims.Length > 0, $"Missing appear_anim(s) for {Node.Name}");
    }
}
