using Kelvo.Engine.Hosts;

namespace Kelvo.Game;

/// <remarks>What developers see over the game.</remarks>
public partial class CHEAT_MANAGER
{
    const float ASSERTION_SECONDS = 10;

    public bool show_fps;
    public bool cheat_hud_enabled;
    public bool show_objects_in_scene;
    public string show_objects_root_canvas_name = "Canvas";

    /// <summary>A line below the frame rate.</summary>
    public string info = "";

    /// <summary>The last assertion that failed, for as long as it is shown.</summary>
    public string assertions_log = "";

    [Cheat("Show Legacy Cheats", cheat_key: Key.C)]
    public void toggle_cheats() => toggle(ref cheat_hud_enabled);

    [Cheat(label_method_name: nameof(toggle_show_fps_label))]
    public void toggle_show_fps() => toggle(ref show_fps);

    public string toggle_show_fps_label() => cheat_label_bool(show_fps, "Show FPS");

    [Cheat(label_method_name: nameof(toggle_show_objects_in_scene_label))]
    public void toggle_show_objects_in_scene() => toggle(ref show_objects_in_scene);

    public string toggle_show_objects_in_scene_label() => cheat_label_bool(show_objects_in_scene, "Show Objects");

    /// <summary>Steps to the next member, or with Shift or Minus held to the previous one.</summary>
    public static void next_enum<T>(ref T value) where T : struct, Enum =>
        UTILITIES.next_enum(ref value, first_non_valid_value: default, backwards: decrement_modifier_held());

    /// <summary>A later text also goes when an earlier one's time is up.</summary>
    public void set_assert_log(string message)
    {
        assertions_log = $"\n{message}";
        CallLater(clear_assert_log, ASSERTION_SECONDS);
    }

    protected override void OnEnabled() => GLOBAL.assert_message_generated += set_assert_log;

    protected override void OnDisabled() => GLOBAL.assert_message_generated -= set_assert_log;

    protected static void toggle(ref bool value) => value = !value;

    protected static string cheat_label_bool(bool value, string label, string color_true = "green", string color_false = "white") =>
        $"<color={(value ? color_true : color_false)}>{label}</color>";

    void clear_assert_log() => assertions_log = "";
}
