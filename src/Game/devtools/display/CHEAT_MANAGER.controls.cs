/*
 * Lays out the developers' buttons, toggles, enums, number fields and texts in one column. Each
 * call draws its control and tells at once whether it was pressed, so a control exists only while
 * it is called for in each frame. All of them take their place from next_control_y, which draw
 * sets back at the start of a frame; the order of calls is therefore the order on the screen.
 * Derived managers add their own controls by overriding show_cheat_hud.
 */
using System.Globalization;
using SkiaSharp;

namespace Kelvo.Game;

/// <remarks>Controls that stand one below the other at the left, each as long as it is drawn.</remarks>
public partial class CHEAT_MANAGER
{
    const float FIRST_CONTROL_Y = 200;
    const float CONTROL_X = 16;
    const float CONTROL_WIDTH = 520;
    const float CONTROL_HEIGHT = 98;
    const float CONTROL_GAP = 10;

    static readonly SKColor on_colour = new(0xFFB8F98C);
    static readonly SKColor off_colour = SKColors.White;

    float next_control_y;

    protected virtual void show_cheat_hud()
    {
        show_toggle(ref show_fps, "Show FPS");
        show_toggle(ref show_objects_in_scene, "Show Objects");
        show_toggle(QUESTION_MANAGER.cheat_all_questions, "All Questions");
        show_toggle(QUESTION_MANAGER.cheat_non_shuffled_answers, "Answers in Order");
    }

    /// <summary>This game has nothing of its own to reset.</summary>
    protected virtual void cheat_reset_all_data() => set_assert_log("Nothing was reset: \"Create new user\" begins anew");

    protected bool show_button(string text) => show_button(text, off_colour);

    /// <param name="callback">Called when it has been switched on.</param>
    protected void show_toggle(ref bool value, string text, Action? callback = null)
    {
        if (!show_button(text, value ? on_colour : off_colour))
            return;

        toggle(ref value);

        // Switching off doesn't call it.
        if (value)
            callback?.Invoke();
    }

    /// <param name="callback">Called when the value has changed.</param>
    protected void show_enum<T>(ref T value, string label, Action? callback = null) where T : struct, Enum
    {
        // With an empty label the button shows the value alone.
        if (!show_button(label == "" ? $"{value}" : $"{label}:{value}"))
            return;

        advance_enum(ref value);
        callback?.Invoke();
    }

    /// <summary>
    /// Sets value_changed but doesn't clear it, so the caller has to do that before it asks again.
    /// </summary>
    protected void show_textbox(ref int value, ref bool value_changed, string title)
    {
        show_lines(title);
        var text = display.controls.draw_field(get_next_place(), value.ToString(CultureInfo.InvariantCulture));

        // Text that is no whole number, such as "12a" or an empty field, leaves the value as it
        // was, so typing can pass through unfinished states.
        if (!int.TryParse(text, CultureInfo.InvariantCulture, out var typed) || typed == value)
            return;

        value = typed;
        value_changed = true;
    }

    protected void show_lines(string text)
    {
        const float TEXT_SIZE = 28;

        if (text == "")
            return;

        var place = SKRect.Create(CONTROL_X, next_control_y, CONTROL_WIDTH, TEXT_SIZE);
        // A text may take several lines, so the column moves on by the height that was really
        // drawn, not by TEXT_SIZE.
        next_control_y += display.controls.draw_text(place, text, TEXT_SIZE, DEFAULT_TEXT_FG, DEFAULT_TEXT_BG) + CONTROL_GAP;
    }

    /// <summary>
    /// Goes forwards only, whereas next_enum also looks at the modifier keys.
    /// </summary>
    static void advance_enum<T>(ref T value) where T : struct, Enum => UTILITIES.next_enum(ref value, first_non_valid_value: default);

    /// <summary>
    /// Works on a local copy, which is written back in each frame, pressed or not.
    /// </summary>
    void show_toggle(SHARED<bool> value, string text)
    {
        var is_on = value.value;
        show_toggle(ref is_on, text);
        value.value = is_on;
    }

    bool show_button(string text, SKColor colour) => display.controls.draw_button(get_next_place(), text, colour);

    /// <summary>
    /// Hands out a place and moves the column on by 98 + 10: the first control stands at 200, the
    /// second at 308, the third at 416.
    /// </summary>
    SKRect get_next_place()
    {
        var place = SKRect.Create(CONTROL_X, next_control_y, CONTROL_WIDTH, CONTROL_HEIGHT);
        next_control_y += CONTROL_HEIGHT + CONTROL_GAP;
        return place;
    }
}
