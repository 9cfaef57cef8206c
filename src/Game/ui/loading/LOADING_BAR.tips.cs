/*
 * Shows loading tips to signed-in players, each for four seconds or until the button is pressed.
 * reset_tips decides at each restart of the bar whether tips are on, and update_tips runs from
 * OnStep until the bar has finished. Both lead to show_next_tip, as do the button and a changed
 * text; it shows a tip, restarts the timer and saves which one follows.
 */
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <remarks>Tips for players who know the game already, one after the other, also from one start to the next.</remarks>
public partial class LOADING_BAR
{
    const float SECONDS_BETWEEN_LOADING_TIPS = 4;
    const char SEPARATOR = '|';

    public Label loading_tip_text = null!;
    public Node load_tips_root = null!;

    /// <summary>All tips in one text, separated by "|".</summary>
    public LocalisedText loading_tips_ls = null!;
    public STABLE_ENUM<SOUND_STYLE.SFX_ID> loading_tip_button_sfx = SOUND_STYLE.SFX_ID.BUTTON_PRESS;

    string[] loading_tips_strings = [];
    bool loading_tips_enabled;
    float loading_tip_timer;

    /// <summary>Until the bar is switched off again.</summary>
    public bool hide_tips_this_time { get; set; }

    public void change_loading_tip_button_pressed()
    {
        if (!loading_tips_enabled)
            return;

        SOUND_MANAGER.get().play_sfx(loading_tip_button_sfx);
        show_next_tip();
    }

    void reset_tips()
    {
        // Must be set before show_next_tip, which returns early and leaves the root hidden if tips
        // are off.
        loading_tips_enabled = F2P_SAVE_MANAGER.is_valid && F2P_SAVE_MANAGER.get_app_data().player_signed_in;
        UTILITIES.hide_object(load_tips_root);
        show_next_tip();
    }

    void update_tips()
    {
        // While a sliding popup is active, && stops before timer_done, so the tip keeps its
        // remaining time.
        if (!GENERIC_POPUP_SLIDE.any_active_popup && UTILITIES.timer_done(ref loading_tip_timer))
            show_next_tip();
    }

    void on_loading_tips_string_changed(string tips)
    {
        var new_tips = tips.Split(SEPARATOR);

        // Going on with the same tips would only cut the current one short and advance the index.
        if (ARRAY.are_equal(new_tips, loading_tips_strings))
            return;

        loading_tips_strings = new_tips;
        show_next_tip();
    }

    void show_next_tip()
    {
        if (!loading_tips_enabled || loading_tips_strings.Length == 0 || hide_tips_this_time)
            return;

        var app_data = F2P_SAVE_MANAGER.get_app_data();
        var last = GLOBAL.FINAL_INDEX(loading_tips_strings.Length);
        var next = app_data.next_loading_tip_index;
        // The saved index may not fit the present text: with three tips, a stored 5 starts again
        // at the first.
        var index = next < GLOBAL.FIRST_INDEX || next > last ? GLOBAL.FIRST_INDEX : next;

        UTILITIES.show_object(load_tips_root);
        loading_tip_text.Text = loading_tips_strings[index];
        loading_tip_timer = SECONDS_BETWEEN_LOADING_TIPS;

        app_data.next_loading_tip_index = UTILITIES.increment_and_wrap(index, last);
        F2P_SAVE_MANAGER.get().save_non_user_data();
    }
}
