/*
 * Shows one message at a time in a popup that is reused, and leads the player's answer back to
 * whoever asked. show_popup_with_callback fills in texts, buttons and panel, takes the callbacks,
 * then switches the popup on and gives it the keys. An answer ends in common_button_pressed, which
 * calls hide unless the message isn't dismissible. When the closing animation ends,
 * disappear_anim_finished switches the node off; OnDisabled then leaves the register and returns
 * the keys. While a message shows, OnStep refreshes a running body and asks at intervals whether
 * the message still holds.
 */
using Kelvo.Engine.Animation;
using Kelvo.Engine.Drawing;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>
/// One popup for all messages of a scene. A new message takes the place of the one that is showing, whose callbacks are
/// then forgotten.
/// </summary>
public abstract partial class MESSAGE_POPUP<T> : Component where T : MESSAGE_POPUP<T>
{
    const string MAX_SORTING_LAYER = "MaxSorting";
    const int MAX_SORTING_ORDER = short.MaxValue;

    const string NO_ANIMATOR = """
        Should only get this is in rare edge cases
          e.g dismiss check triggers the same frame as the popup is destroyed.
          Should probably fix the flow if you can regularly trigger it
        """;

    public BASE_BUTTON? left_button;
    public BASE_BUTTON? right_button;

    /// <summary>Confirms a message that can't be refused.</summary>
    public BASE_BUTTON? only_button;

    /// <summary>Confirms what destroys something.</summary>
    public HOLD_BUTTON? hold_button;
    public BASE_BUTTON? close_button;
    public GENERIC_POPUP_SO generic_popup_so = new();
    public Node? title_graphic_parent;
    public Label[] title_text = [];
    public Label? sub_title_text;
    public Label? body_text;

    /// <summary>Without an answer below the text it is lower, by the room for answers.</summary>
    public Placement? panel;
    public float room_for_answers;

    /// <summary>
    /// A static field of a generic class exists once per T, so GENERIC_POPUP and
    /// GENERIC_POPUP_SLIDE have separate registers.
    /// </summary>
    static readonly SHARED<POPUP_REGISTER<MESSAGE_POPUP<T>>> active_popups = new(() => new());

    Animator animator = null!;
    /// <summary>
    /// Measured once in OnCreated. fit_panel reckons from it and not from the current height, so
    /// repeated messages don't shrink the panel further.
    /// </summary>
    float height_with_answers;
    Func<string>? get_running_body;
    /// <summary>
    /// What had the keys before the popup took them; null when there is nothing to give back.
    /// </summary>
    Node? had_keys;

    BASE_BUTTON?[] all_buttons => [left_button, right_button, only_button, hold_button, close_button];

    public static bool any_active_popup => active_popups.value.any_active_popup;

    public static void clear_active_popups() => active_popups.value.clear();

    public static void print_active_popups() => active_popups.value.print();

    /// <summary>What a scene does with a request: a message without a body closes the popup.</summary>
    public void show_or_hide(
        GENERIC_POPUP_PARAMS? options, Action? new_ok_callback, Action? new_cancel_callback, GENERIC_POPUP_CANCEL_CHECK_ACTION? check)
    {
        // Null options close it too. dismiss acts as the cancel button, so the cancel callback
        // runs, and a message that isn't dismissible stays open.
        if (options is { has_body: true })
            show_popup_with_callback(options, new_ok_callback, new_cancel_callback, check);
        else
            dismiss();
    }

    public virtual void show_popup_with_callback(
        GENERIC_POPUP_PARAMS options,
        Action? new_ok_callback = null,
        Action? new_cancel_callback = null,
        GENERIC_POPUP_CANCEL_CHECK_ACTION? new_generic_popup_cancel_check_action = null)
    {
        show_texts(options);
        show_title_graphic(options);

        // A message that must be held takes the hold button if there is one. Otherwise "OK"
        // without a cancel text goes to only_button, while "OK" beside "No" goes to left_button,
        // which also serves where only_button is missing.
        var confirm_button = options.must_be_held && hold_button != null ? hold_button
            : only_button == null || !string.IsNullOrEmpty(options.cancel_text) ? left_button
            : only_button;
        // Buttons of the previous message may still be visible; from here on only those that this
        // message needs are shown again.
        foreach (var button in all_buttons)
            UTILITIES.hide_object_if_not_null(button);

        show_text_button(confirm_button, options.ok_text, ok_button_pressed);
        show_text_button(right_button, options.cancel_text, cancel_button_pressed);

        if (options.has_x_button)
            show_button(close_button, close_button_pressed);

        // Either text is enough to keep the full height. A close button alone doesn't count as an
        // answer below the text.
        fit_panel(has_answers: !string.IsNullOrEmpty(options.ok_text + options.cancel_text));
        // Replaces the callbacks of the previous message and raises message_number, so that a late
        // answer to its check is ignored.
        take_callbacks(options, new_ok_callback, new_cancel_callback, new_generic_popup_cancel_check_action);
        show();
        // A red confirmation isn't led to by the keys: with a cancel text they go to right_button,
        // without one to close_button.
        lead_keys_to(
            !options.red_confirm && !string.IsNullOrEmpty(options.ok_text) ? confirm_button
            : string.IsNullOrEmpty(options.cancel_text) ? close_button
            : right_button);

        colour_button(confirm_button, options.red_confirm, generic_popup_so.default_ok_button_anim_name);
        colour_button(right_button, options.red_cancel, generic_popup_so.default_cancel_button_anim_name);
        Node.Get<SET_PARENT_CANVAS_CAMERA>()?.update_canvas();
        set_max_sorting();
    }

    public void show()
    {
        active_popups.value.add(this);
        UTILITIES.show_object(this);
        play_anim(generic_popup_so.show_anim_name);
    }

    /// <summary>
    /// Only starts the animation; the popup stays registered until its node is switched off.
    /// </summary>
    public void hide() => play_anim(generic_popup_so.hide_anim_name);

    public virtual void appear_anim_finished()
    {
    }

    [CalledByAnimation]
    public void disappear_anim_finished()
    {
        title_graphic_parent?.destroy_children();
        UTILITIES.hide_object(this);
        // Comes last, because the callback may show a new message, which hide_object would
        // otherwise switch off at once.
        run_disappear_callback();
    }

    protected override void OnCreated()
    {
        animator = Node.Get<Animator>()!;
        GLOBAL.ASSERT_PTR_IS_VALID(animator, "Invalid ptr?");
        height_with_answers = panel?.Height ?? 0;
    }

    // In whatever way it went: nothing else would be shown while it counts.
    protected override void OnDisabled()
    {
        active_popups.value.remove(this);
        give_keys_back();
    }

    protected virtual void show_title_graphic(GENERIC_POPUP_PARAMS options)
    {
        if (title_graphic_parent == null)
            return;

        UTILITIES.set_object_visible(title_graphic_parent, options.title_graphic_prefab != null);

        if (options.title_graphic_prefab == null)
            return;

        // The popup is reused, so without this the graphics of successive messages would pile up.
        title_graphic_parent.destroy_children();
        UTILITIES.create_instance(options.title_graphic_prefab, title_graphic_parent);
    }

    void show_texts(GENERIC_POPUP_PARAMS options)
    {
        foreach (var label in title_text)
            label.Text = options.title;

        if (sub_title_text != null)
        {
            UTILITIES.set_object_visible(sub_title_text, !string.IsNullOrWhiteSpace(options.sub_title));
            sub_title_text.Text = options.sub_title;
        }

        body_text?.Text = terminate(options.body, options.body_terminator);

        // Set for every message, also to null, or OnStep would go on writing the previous
        // message's text over this one.
        get_running_body = options.get_running_body;
    }

    /// <summary>
    /// "Saved" with "." becomes "Saved.", while "Sure?" stays as it is. The blank check comes first
    /// because body[^1] would throw on an empty body. A running body is written by OnStep without
    /// passing through here.
    /// </summary>
    static string terminate(string body, string terminator) =>
        string.IsNullOrWhiteSpace(body) || char.IsPunctuation(body[^1]) ? body : body + terminator;

    static void show_text_button(BASE_BUTTON? button, string text, Action on_click)
    {
        if (button == null || string.IsNullOrEmpty(text))
            return;

        // The button has just been hidden, so the search has to include inactive nodes.
        button.Node.GetBelow<Label>(alsoInactive: true)!.Text = text;
        show_button(button, on_click);
    }

    static void show_button(BASE_BUTTON? button, Action on_click)
    {
        if (button == null)
            return;

        // Before it is shown, since it listens to itself from then on.
        button.Click.RemoveListeners();
        // The old listeners had to go first, or a reused button would also call the handler added
        // for an earlier message.
        button.Click.Add(on_click);
        UTILITIES.show_object(button);
    }

    void fit_panel(bool has_answers)
    {
        // With a height of 600 and 150 of room for answers, a message without answers gets 450.
        if (panel != null)
            panel.SizeDelta = panel.SizeDelta with { Y = has_answers ? height_with_answers : height_with_answers - room_for_answers };
    }

    // Enter alone never takes an answer that is marked as a danger.
    void lead_keys_to(BASE_BUTTON? way_on)
    {
        foreach (var button in all_buttons)
            button?.IsMain = button == way_on;

        // Not for a message that takes the place of another.
        if (World.Input.Focus.Current is { } current && !current.IsAtOrBelow(Node))
            had_keys = current;

        World.Input.Focus.MoveTo(way_on?.Node);
    }

    // Unless something else has taken them since.
    void give_keys_back()
    {
        var focus = World.Input.Focus;

        // Without any focus the comparison is null != false, which is true, so the keys go back
        // then too. Only a focus outside the popup, or a former holder that is gone or inactive,
        // prevents it.
        if (had_keys is { IsActive: true } && focus.Current?.IsAtOrBelow(Node) != false)
            focus.MoveTo(had_keys);

        // Forgotten even if nothing was given back, so that a later message doesn't return the
        // keys to an outdated node.
        had_keys = null;
    }

    void colour_button(BASE_BUTTON? button, bool is_red, string default_anim_name)
    {
        if (button?.Node.Get<Animator>() is { } button_animator)
            UTILITIES.play_anim(button_animator, is_red ? generic_popup_so.red_button_anim_name : default_anim_name);
    }

    void set_max_sorting()
    {
        if (Node.Parent?.Get<Canvas>() is not { } canvas)
            return;

        // A canvas with a camera is raised by its sorting layer, one without by the highest order
        // a short can hold, 32767.
        if (canvas.Camera != null)
            canvas.SortingLayer = MAX_SORTING_LAYER;
        else
            canvas.SortingOrder = MAX_SORTING_ORDER;
    }

    void play_anim(string anim_name)
    {
        // A message may be dismissed in the frame in which the popup is destroyed; that is logged
        // instead of playing on an invalid animator.
        if (GLOBAL.PTR_IS_VALID(animator))
            UTILITIES.play_anim(animator, anim_name, layer: GLOBAL.ANIMATION_DEFAULT_LAYER);
        else
            GLOBAL.DEBUG_ERROR(NO_ANIMATOR);
    }
}
