using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <remarks>The way to the presents that come with each day.</remarks>
public partial class MAIL
{
    public Node daily_rewards_banner = null!;
    public Label daily_rewards_day_label = null!;

    /// <summary>With the day, and how many there are.</summary>
    public LocalisedText daily_rewards_day_localized_string = null!;

    DAILY_REWARDS_POPUP? daily_rewards_popup;

    public void daily_rewards_button_pressed() => daily_rewards_popup?.show(show_daily_rewards_banner);

    // Before the first present there is nothing to look at.
    void show_daily_rewards_banner()
    {
        var calendar = GAMEPLAY_DATA.daily_rewards_response.value?.calendars.FirstOrDefault();
        UTILITIES.set_object_visible(daily_rewards_banner, calendar != null);

        if (calendar != null)
            daily_rewards_day_label.Text = string.Format(daily_rewards_day_localized_string.Text, Math.Max(1, calendar.num_days_claimed), calendar.days.Count);
    }
}
