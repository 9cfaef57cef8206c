using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>What something costs, beside how much the player has: "1,234/500".</summary>
public partial class CURRENCY_COST_DISPLAY : Component
{
    public Label amount_label = null!;
    public bool animate = true;
    public bool show_have_amount = true;
    public bool show_cost_amount = true;

    /// <summary>Goes on listening to the wallet while it is switched off.</summary>
    public bool update_when_inactive;
    public bool add_currency_sprite_to_text;

    /// <summary>Shows the currency beside the figures.</summary>
    public DESCRIBE? describe_currency;

    readonly FOLLOWING_AMOUNT amount = new();
    string currency_id = "";
    string cost_string = "";
    string prefix = "";
    long cost;
    ON_CAN_AFFORD_CHANGE? on_can_afford_change;

    /// <param name="times">How many times the player can pay the cost.</param>
    public delegate void ON_CAN_AFFORD_CHANGE(string currency_id, int times);

    public void setup(long new_cost, string new_currency_id, ON_CAN_AFFORD_CHANGE? callback = null)
    {
        on_can_afford_change = callback;
        cost = new_cost;
        currency_id = new_currency_id;
        describe_currency?.setup_with_ref(new ContentRef<CurrencyContent>(currency_id));
        prefix = add_currency_sprite_to_text ? CURRENCIES.get_currency_picture(currency_id) + " " : "";
        cost_string = show_cost_amount && cost != 0 ? FOLLOWING_AMOUNT.get_number_text(cost) : "";

        // The cost has to be written also when the amount is the same.
        amount.forget();
        subscribe();
    }

    public void reset()
    {
        on_can_afford_change = null;
        cost = 0;
        cost_string = "";
        unsubscribe();
    }

    public void set_instant(long new_amount)
    {
        if (new_amount == amount.shown_amount)
            return;

        amount.show_at_once(new_amount);
        write_label();
    }

    protected override void OnEnabled()
    {
        // A scene that is looked at by itself keeps the designer's figures.
        if (!BACKEND_MANAGER.is_valid)
            return;

        amount_label.Text = "";
        amount.forget();

        if (!update_when_inactive)
            subscribe();
    }

    protected override void OnDisabled()
    {
        if (!update_when_inactive)
            unsubscribe();
    }

    protected override void OnDestroyed() => unsubscribe();

    protected override void OnStep()
    {
        if (amount.follow(World.Clock.FrameSeconds, animate))
            write_label();
    }

    void write_label()
    {
        var has_amount = show_have_amount && amount.shown_amount != GLOBAL.INVALID_LONG;
        var have_string = has_amount ? FOLLOWING_AMOUNT.get_number_text(amount.shown_amount) : "";
        var separator = has_amount && cost_string != "" ? "/" : "";
        amount_label.Text = prefix + have_string + separator + cost_string;
    }
}
