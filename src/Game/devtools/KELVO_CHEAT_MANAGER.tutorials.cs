namespace Kelvo.Game;

/// <remarks>A player who has got just as far as one wants to see.</remarks>
public partial class KELVO_CHEAT_MANAGER
{
    /// <summary>The first lesson that is still to come; without one all have been seen.</summary>
    public TUTORIAL_ID starting_tutorial_id = TUTORIAL_ID.INVALID;

    [Cheat("Reset All Tuts")]
    public void cheat_reset_all_tutorials()
    {
        TUTORIAL_DATA.reset_all_tutorials_for_first_time_user_experience();
        F2P_SAVE_MANAGER.get().start_async_user_data_save();
        starting_tutorial_id = TUTORIAL_ID.TUT0_WELCOME;
    }

    [Cheat(label_method_name: nameof(starting_tutorial_state))]
    public void start_at_specific_tutorial() => next_enum(ref starting_tutorial_id);

    public string starting_tutorial_state() => $"Tutorial: {starting_tutorial_id}";

    [Cheat(label_method_name: nameof(cheat_mark_all_tutorials_seen_label))]
    public void cheat_mark_all_tutorials_seen()
    {
        var are_all_seen = starting_tutorial_id == TUTORIAL_ID.INVALID;
        TUTORIAL_DATA.reset_all_tutorials_for_first_time_user_experience();
        TUTORIAL_DATA.set_all_tutorials_shown_except([.. Enum.GetValues<TUTORIAL_ID>().Where(id => !are_all_seen && id >= starting_tutorial_id)]);
        F2P_SAVE_MANAGER.get().start_async_user_data_save();
    }

    public string cheat_mark_all_tutorials_seen_label() =>
        starting_tutorial_id == TUTORIAL_ID.INVALID ? "Mark All Tuts Seen" : $"Start at: {starting_tutorial_id}";
}
