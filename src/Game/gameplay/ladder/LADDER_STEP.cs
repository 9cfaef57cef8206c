using Kelvo.Engine.Animation;
using Kelvo.Engine.Controls;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

public delegate void LADDER_STEP_OFFER_SELECTED(LADDER_STEP step);

/// <summary>A rung of the ladder, with the amount that stands on it. As long as it is an offer, it can be pressed.</summary>
public partial class LADDER_STEP : Component
{
    public Label label = null!;
    public Animator animator = null!;
    public Animator label_animator = null!;
    public Button button = null!;
    public LADDER_SO ladder_so = null!;

    public static readonly SIGNAL<LADDER_STEP_OFFER_SELECTED> ladder_step_offer_selected = new();

    string? reward_prefix;
    long cash_value;

    public bool interactable
    {
        get => button.Enabled;
        set => button.Enabled = value;
    }

    public void set_cash_value(long value)
    {
        cash_value = value;
        label.Text = KELVO_UTILITIES.get_number_with_commas_and_suffix_if_100k_or_more(
            Math.Abs(value), (reward_prefix ?? ladder_so.prefix) + (value < 0 ? "-" : ""));
    }

    public long get_cash_value() => cash_value;

    /// <summary>A currency without a picture of its own stands there like cash.</summary>
    public void set_reward_prefix(ContentRef<CurrencyContent> currency)
    {
        if (ladder_so.currency_links.Count == 0)
            GLOBAL.ERROR_PRINT("ERROR! - LADDER_STEP - set_reward_prefix - No Currency Prefix List!");

        reward_prefix = ladder_so.currency_links.Find(link => link.oqs_base_reward == currency)?.sprite_string_prefix;
    }

    public void offer_pressed() => ladder_step_offer_selected.raise?.Invoke(this);
}
