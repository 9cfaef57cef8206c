namespace Kelvo.Game;

/// <summary>What a live event gives besides the usual prizes. It is there only while there is something to win.</summary>
public class MILESTONE_EVENT_REWARD : Component
{
    public DESCRIBE event_reward_describe_currency = null!;
    public DESCRIBABLE_INFO_BUTTON event_reward_info_button = null!;

    /// <param name="shown">Called when the reward is to be seen.</param>
    public void setup_or_hide(IDESCRIBABLE_CONTENT? content, int amount, Action? shown)
    {
        UTILITIES.hide_object(event_reward_describe_currency);

        if (content == null || amount <= 0)
            return;

        event_reward_describe_currency.setup(content, amount: amount, on_complete: () =>
        {
            event_reward_info_button.setup(content);
            UTILITIES.show_object(event_reward_describe_currency);
            shown?.Invoke();
        });
    }
}
