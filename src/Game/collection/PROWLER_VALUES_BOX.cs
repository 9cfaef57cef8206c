using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>What a prowler offers: the money, and what can be won besides.</summary>
public class PROWLER_VALUES_BOX : Component
{
    const string PREFIX = "×";
    const string CASH_ICON = "<sprite=2> ";
    const string HEADSTART_ICON = "<sprite=27> ";
    const string XP_ICON = "<sprite=6> ";

    // What each label stands on is there only if there is something to say.
    public Label nickname_label = null!;
    public Label starting_offer_label = null!;
    public Label headstarts_label = null!;
    public Label xp_label = null!;
    public Label coins_label = null!;
    public Label coins_name_label = null!;
    public Label cash_multiplier_label = null!;
    public Label prowler_xp_multiplier_label = null!;
    public Label case_coins_multiplier_label = null!;

    /// <summary>What a live event collects.</summary>
    public Label event_tokens_label = null!;

    /// <summary>Holds what can be won besides the money.</summary>
    public DYNAMIC_LAYOUT_GROUP rewards = null!;

    PROWLER_CONTENT prowler_info = new();
    string coins_icon = "";
    string event_tokens_icon = "";
    int event_tokens;

    public void set_nickname(string nickname) => nickname_label.Text = nickname;

    /// <summary>Each kind of case has coins of its own.</summary>
    public void set_coins_currency(string currency_id)
    {
        coins_icon = $"{CURRENCIES.get_currency_picture(currency_id)} ";
        coins_name_label.Text = F2P_UTILITIES.get_localized_string(currency_id.ToUpperInvariant());
    }

    /// <summary>To be called before the other values. Without an event there are none.</summary>
    public void set_event_tokens(string currency_id, int amount) =>
        (event_tokens_icon, event_tokens) = ($"{CURRENCIES.get_currency_picture(currency_id)} ", amount);

    /// <param name="offer_multiplier">So many times as much is paid while an event is on. It stands beside the values.</param>
    public void set_values(PROWLER_CONTENT new_prowler_info, int offer_multiplier)
    {
        prowler_info = new_prowler_info;

        foreach (var label in new[] { cash_multiplier_label, prowler_xp_multiplier_label, case_coins_multiplier_label })
        {
            label.Text = get_text_with_prefix(offer_multiplier);
            UTILITIES.set_object_visible(label.Node.Parent, offer_multiplier > 1);
        }

        set_energy_multiplied_values(1);
        rewards.apply_layout();
    }

    /// <summary>For a higher stake there is more of everything but head starts.</summary>
    public void set_energy_multiplied_values(float multiplier)
    {
        starting_offer_label.Text = CASH_ICON + get_amount(prowler_info.starting_offer, multiplier);
        show(headstarts_label, HEADSTART_ICON, prowler_info.headstarts, multiplier: 1);
        show(xp_label, XP_ICON, prowler_info.xp, multiplier);
        show(coins_label, coins_icon, prowler_info.coins, multiplier);
        show(event_tokens_label, event_tokens_icon, event_tokens, multiplier);
    }

    static void show(Label label, string icon, int value, float multiplier)
    {
        label.Text = icon + get_amount(value, multiplier);
        UTILITIES.set_object_visible(label.Node.Parent, value > 0);
    }

    static string get_amount(int value, float multiplier) =>
        KELVO_UTILITIES.get_number_with_commas_and_suffix_if_100k_or_more((long)Math.Round((double)value * multiplier), PREFIX);

    static string get_text_with_prefix(int value) => PREFIX + UTILITIES.to_string(value);
}
