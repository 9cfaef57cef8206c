using Kelvo.Engine.Animation;
using Kelvo.Engine.Drawing;

namespace Kelvo.Game;

/// <summary>A screen that stays over the changing menu screens, and is seen in the states that it lists.</summary>
public abstract class PERSISTENT_SCREEN : BASE_SCREEN
{
    public STABLE_ENUM<MENUS_SCENE.STATE>[] on_states = [];

    /// <summary>For each of these states, what it plays when a button of a menu screen is pressed.</summary>
    public string[] react_anims = [];

    /// <summary>Come and go with it.</summary>
    public Node[] on_objects = [];

    protected Canvas canvas = null!;
    protected Animator animator = null!;
    protected MENUS_SCENE.STATE current_state;

    public bool is_active_on(MENUS_SCENE.STATE state) => ARRAY.contains(on_states, state);

    public void update_current_state(MENUS_SCENE.STATE state) => current_state = state;

    public virtual void update_visibility(MENUS_SCENE.STATE state)
    {
        update_current_state(state);

        if (is_active_on(state) == canvas.Enabled)
            return;

        if (canvas.Enabled)
            disable_canvas_and_on_objects();
        else
            enable_canvas_and_on_objects();
    }

    public void react_to_button_press()
    {
        if (canvas.Enabled && of_current_state(react_anims) is { Length: > 0 } anim)
            UTILITIES.play_anim(animator, anim, layer: GLOBAL.ANIMATION_DEFAULT_LAYER);
    }

    protected override void OnCreated()
    {
        canvas = Node.Get<Canvas>()!;
        animator = Node.Get<Animator>()!;
        GLOBAL.ASSERT_PTR_IS_VALID(canvas, "Invalid ptr?");
        GLOBAL.ASSERT_PTR_IS_VALID(animator, "Invalid ptr?");
        GLOBAL.ASSERT_MESSAGE(on_states.Length == react_anims.Length, $"on_states != react_anims for {Node.Name}");
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        MENUS_SCENE.menus_scene_state_updated.listen(this, update_visibility);
        SCREEN_WITH_OUR_BUTTONS.our_button_pressed_delegate.listen(this, react_to_button_press);
    }

    protected virtual void enable_canvas_and_on_objects() => set_canvas_and_on_objects(true);

    protected virtual void disable_canvas_and_on_objects() => set_canvas_and_on_objects(false);

    /// <summary>The current state's entry in a list that has one for each of <see cref="on_states"/>.</summary>
    protected T? of_current_state<T>(T[] entries) => entries.ElementAtOrDefault(ARRAY.get_index_of_item(on_states, current_state));

    void set_canvas_and_on_objects(bool visible)
    {
        canvas.Enabled = visible;

        foreach (var obj in on_objects)
            obj.SetActive(visible);
    }
}
