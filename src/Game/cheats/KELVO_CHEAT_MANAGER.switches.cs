namespace Kelvo.Game;

/// <remarks>What is on or off.</remarks>
public partial class KELVO_CHEAT_MANAGER
{
    public bool show_win_rates;

    /// <summary>Each question is followed by how hard it is, and its subject.</summary>
    public bool show_question_difficulty;

    /// <summary>The highest stage is played without a press. Only the developers' configuration sets this.</summary>
    public bool auto_play_on;

    public bool always_show_level_up_popup;

    /// <summary>The map opens as if the player had just reached a new level.</summary>
    public bool map_show_level_up;

    /// <summary>Reminders come a moment after the game has been left.</summary>
    public bool instant_push_notifications;

    public bool pad_milestone_leaderboards;

    /// <summary>After a pause of this length the game begins anew.</summary>
    public int min_seconds_to_force_restart = 10;

    [Cheat("Win Rates")]
    public void toggle_show_win_rates() => toggle(ref show_win_rates);

    [Cheat(label_method_name: nameof(pad_milestone_leaderboards_label))]
    public void toggle_pad_milestone_leaderboards() => toggle(ref pad_milestone_leaderboards);

    public string pad_milestone_leaderboards_label() => cheat_label_bool(pad_milestone_leaderboards, "Pad Milestone Leaderboards");

    [Cheat(label_method_name: nameof(always_show_level_up_popup_label))]
    public void toggle_always_show_level_up_popup() => toggle(ref always_show_level_up_popup);

    public string always_show_level_up_popup_label() => cheat_label_bool(always_show_level_up_popup, "Always Level Up");

    [Cheat(label_method_name: nameof(show_question_difficulty_label))]
    public void toggle_show_question_difficulty() => toggle(ref show_question_difficulty);

    public string show_question_difficulty_label() => cheat_label_bool(show_question_difficulty, "Show Question Diff/Cat");

    [Cheat(label_method_name: nameof(map_show_level_up_label))]
    public void toggle_map_show_level_up() => toggle(ref map_show_level_up);

    public string map_show_level_up_label() => cheat_label_bool(map_show_level_up, "Map Show Level Up");

    [Cheat(label_method_name: nameof(instant_push_notifications_label))]
    public void toggle_instant_push_notifications() => toggle(ref instant_push_notifications);

    public string instant_push_notifications_label() => cheat_label_bool(instant_push_notifications, "Instant Push Notifications");
}
