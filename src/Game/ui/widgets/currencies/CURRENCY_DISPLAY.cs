using Kelvo.Engine.Animation;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>The player's cash, gold and energy in the top bar. They follow the wallet, but for cash that a screen counts up by itself.</summary>
public class CURRENCY_DISPLAY : Component
{
    const string ENERGY_FORMAT_WITHIN_CAP = "{0}/{1}";
    const string ENERGY_FORMAT_ABOVE_CAP = "<color=yellow>{0}</color>/{1}";
    const string NEW_CASH_ANIM = "Swell";

    public Label cash_label = null!;
    public Label gold_label = null!;
    public Label? energy_label;

    /// <summary>Swells when new cash arrives.</summary>
    public Animator? cash_animator;

    public ContentRef<CurrencyContent> cash_ref = new(CURRENCIES.CASH_ID);
    public ContentRef<CurrencyContent> gold_ref = new(CURRENCIES.GOLD_ID);
    public ContentRef<CurrencyContent> energy_ref = new(CURRENCIES.ENERGY_ID);

    /// <summary>The shop's counter for more gold.</summary>
    public ContentRef<SHOP_SECTION_CONTENT> gold_section;

    readonly FOLLOWING_AMOUNT cash = new();
    readonly FOLLOWING_AMOUNT gold = new();
    readonly FOLLOWING_AMOUNT energy = new();
    bool dont_update_cash;

    public delegate void HOLD_BACK_DELEGATE(string currency_id, long amount);

    public delegate void SHOW_SHOP(ContentRef<SHOP_SECTION_CONTENT> section);

    public delegate void SHOW_BUY_ENERGY_POPUP();

    public delegate void GOLD_FINISHED_UPDATING();

    public static readonly SIGNAL<SHOW_SHOP> show_shop_delegate = new();

    public static readonly SIGNAL<SHOW_BUY_ENERGY_POPUP> show_buy_energy_popup = new();

    /// <summary>The gold counter has come to rest on a new amount.</summary>
    public static readonly SIGNAL<GOLD_FINISHED_UPDATING> gold_finished_updating_delegate = new();

    /// <summary>Shows this and keeps it until <see cref="allow_cash_auto_update"/>.</summary>
    public void override_cash_auto_update(long value_to_display)
    {
        dont_update_cash = true;
        cash.show_at_once(value_to_display);
        cash_label.Text = FOLLOWING_AMOUNT.get_number_text(value_to_display);
    }

    /// <summary>Counts from what is shown to what the player has.</summary>
    public void allow_cash_auto_update()
    {
        dont_update_cash = false;
        cash.restart();

        if (!cash.has_arrived)
            cash_animator?.Play(NEW_CASH_ANIM);
    }

    /// <summary>What the player has been paid, but is still to be told of. With 0 the counter runs up to all of it.</summary>
    public void hold_back(string currency_id, long amount)
    {
        foreach (var (counter, currency) in new[] { (cash, cash_ref), (gold, gold_ref), (energy, energy_ref) })
        {
            if (currency.Id != currency_id)
                continue;

            counter.hold_back(amount);

            // Nobody is to see it being taken away.
            if (amount > 0)
                counter.forget();
        }
    }

    public void get_more_gold() => show_shop_delegate.raise?.Invoke(gold_section);

    public void get_more_energy() => show_buy_energy_popup.raise?.Invoke();

    protected override void OnEnabled()
    {
        // A scene that is looked at by itself keeps the designer's figures.
        if (!BACKEND_MANAGER.is_valid)
            return;

        foreach (var amount in new[] { cash, gold, energy })
            amount.forget();

        foreach (var label in new[] { cash_label, gold_label, energy_label })
            label?.Text = "";

        BACKEND_MANAGER.inventory_view_updated_delegate.listen(this, on_backend_inventory_change);
        FINAL_PROWLE_RESULTS_MENU.override_cash_auto_update_delegate.listen(this, override_cash_auto_update);
        FINAL_PROWLE_RESULTS_MENU.allow_cash_auto_update_delegate.listen(this, allow_cash_auto_update);
        CASH_BUILDER_RESULTS_MENU.override_cash_auto_update_delegate.listen(this, override_cash_auto_update);
        CASH_BUILDER_RESULTS_MENU.allow_cash_auto_update_delegate.listen(this, allow_cash_auto_update);
        CASH_BUILDER_RESULTS_MENU.hold_back_delegate.listen(this, hold_back);
        MAIN_MENU.allow_cash_auto_update_delegate.listen(this, allow_cash_auto_update);
    }

    protected override void OnStep()
    {
        var seconds = World.Clock.FrameSeconds;

        if (!dont_update_cash && cash.follow(seconds))
            cash_label.Text = FOLLOWING_AMOUNT.get_number_text(cash.shown_amount);

        if (gold.follow(seconds))
            show_gold();

        if (energy_label != null && energy.follow(seconds))
            energy_label.Text = get_energy_text();
    }

    void on_backend_inventory_change(InventoryView inventory_view)
    {
        set_target(cash, cash_ref);
        set_target(gold, gold_ref);
        set_target(energy, energy_ref);

        void set_target(FOLLOWING_AMOUNT amount, ContentRef<CurrencyContent> currency)
        {
            if (inventory_view.Currencies.TryGetValue(currency.Id, out var new_amount))
                amount.set_target(new_amount);
        }
    }

    void show_gold()
    {
        gold_label.Text = FOLLOWING_AMOUNT.get_number_text(gold.shown_amount);

        if (gold.has_arrived)
            gold_finished_updating_delegate.raise?.Invoke();
    }

    string get_energy_text()
    {
        var cap = BACKEND_MANAGER.get().get_energy_currency_cap();
        var format = energy.shown_amount > cap ? ENERGY_FORMAT_ABOVE_CAP : ENERGY_FORMAT_WITHIN_CAP;
        return string.Format(format, FOLLOWING_AMOUNT.get_number_text(energy.shown_amount), cap);
    }
}
