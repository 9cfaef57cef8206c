/*
 * Holds the unlock level and the localised texts of the shootout as plain data to be filled in
 * from outside. Its one piece of logic, convert_display_day, maps a day of the week to the text
 * field for it.
 */
using Kelvo.Engine.Text;
using static Kelvo.Model.Content.PROWLER_CONTENT;

namespace Kelvo.Game;

/// <summary>When the shootout opens, and what it says.</summary>
public class ONE_QUESTION_SHOOTOUT_SO
{
    public int button_unlock_level;
    public LocalisedText day_mon_ls = null!;
    public LocalisedText day_tues_ls = null!;
    public LocalisedText day_wed_ls = null!;
    public LocalisedText day_thurs_ls = null!;
    public LocalisedText day_fri_ls = null!;
    public LocalisedText day_sat_ls = null!;
    public LocalisedText day_sun_ls = null!;
    public LocalisedText available_text_ls = null!;
    public LocalisedText not_unlocked_text_ls = null!;
    public LocalisedText challenged_text_ls = null!;
    public LocalisedText oqs_title_text_ls = null!;
    public LocalisedText oqs_popup_info_text_ls = null!;
    public LocalisedText oqs_rewards_won_text_ls = null!;
    public LocalisedText oqs_rewards_continue_text_ls = null!;
    public LocalisedText oqs_locked_button_popup_header_ls = null!;
    public LocalisedText oqs_locked_button_popup_body_ls = null!;
    public LocalisedText oqs_locked_button_popup_ok_text_ls = null!;
    public LocalisedText oqs_lost_popup_header_ls = null!;
    public LocalisedText oqs_lost_popup_body_ls = null!;
    public LocalisedText oqs_category_question_text_ls = null!;

    /// <summary>
    /// Sunday has no arm of its own: it falls to the default, which also takes a value outside the
    /// named days, so an undefined one shows Sunday's text instead of throwing. The field is
    /// returned as it is; a text that was not filled in comes back as null.
    /// </summary>
    public LocalisedText convert_display_day(DAY_OF_WEEK day) => day switch
    {
        DAY_OF_WEEK.MONDAY => day_mon_ls,
        DAY_OF_WEEK.TUESDAY => day_tues_ls,
        DAY_OF_WEEK.WEDNESDAY => day_wed_ls,
        DAY_OF_WEEK.THURSDAY => day_thurs_ls,
        DAY_OF_WEEK.FRIDAY => day_fri_ls,
        DAY_OF_WEEK.SATURDAY => day_sat_ls,
        _ => day_sun_ls,
    };
}
