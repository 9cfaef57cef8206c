namespace Kelvo.Game;

/// <remarks>What the rounds count for their analytics.</remarks>
public partial class GAMEPLAY_DATA
{
    // In the round that is being played; whoever logs its start clears them.
    public static readonly SHARED<long> headstarts_purchased = new();
    public static readonly SHARED<long> total_gold_spent = new();
    public static readonly SHARED<bool> player_won = new();

    public int pushback_bought { get; private set; }

    /// <summary>Those that have cost no gold.</summary>
    public int pushback_token_used { get; private set; }

    // Changes of the offered opponents.
    public int change_prowlers_bought;
    public int change_prowlers_ads_watched;
    public int change_prowlers_gold_spent;

    /// <summary>The events that were on when the round was started.</summary>
    public List<string> active_event_names { get; private set; } = [];

    public void count_pushback(bool is_paid_with_gold)
    {
        if (is_paid_with_gold)
            pushback_bought++;
        else
            pushback_token_used++;
    }

    public void reset_change_prowlers_analytics() =>
        change_prowlers_bought = change_prowlers_ads_watched = change_prowlers_gold_spent = 0;
}
