/*
 * Writes three wallet amounts into labels that count towards them. follow_wallet runs when the
 * wallet changes and only sets targets; OnStep then moves each shown amount on and rewrites a
 * label when its amount has changed. Enabling clears the labels and forgets the shown amounts, but
 * the targets are kept. The two get_more methods only raise signals, for others to answer.
 */
using Kelvo.Engine.Animation;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>The player's cash, gold and energy in the top bar.</summary>
public partial class CURRENCY_DISPLAY : Component
{
    const string ENERGY_FORMAT_WITHIN_CAP = "{0}/{1}";
    const string ENERGY_FORMAT_ABOVE_CAP = "<color=yellow>{0}</color>/{1}";
    const string NEW_CASH_ANIM = "Swell";

    public Label cash_label = null!;
    public Label? gold_label;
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

    public delegate void SHOW_SHOP(ContentRef<SHOP_SECTION_CONTENT> section);

    public delegate void SHOW_BUY_ENERGY_POPUP();

    public delegate void GOLD_FINISHED_UPDATING();

    public static readonly SIGNAL<SHOW_SHOP> show_shop_delegate = new();

    public static readonly SIGNAL<SHOW_BUY_ENERGY_POPUP> show_buy_energy_popup = new();

    /// <summary>The gold counter has come to rest on a new amount.</summary>
    public static readonly SIGNAL<GOLD_FINISHED_UPDATING> gold_finished_updating_delegate = new() { may_go_unheard = true };

    public void get_more_gold() => show_shop_delegate.raise?.Invoke(gold_section);

    public void get_more_energy() => show_buy_energy_popup.raise?.Invoke();

    protected override void OnEnabled()
    {
        // A scene that is looked at by itself keeps the designer's figures.
        if (!BACKEND_MANAGER.is_valid)
            return;

        // With nothing shown, the next follow jumps to its target, so the counters do not run on
        // from old figures when the bar is enabled again.
        foreach (var amount in new[] { cash, gold, energy })
            amount.forget();

        foreach (var label in new[] { cash_label, gold_label, energy_label })
            label?.Text = "";

        WALLET.changed.listen(this, follow_wallet);
    }

    protected override void OnStep()
    {
        var seconds = World.Clock.FrameSeconds;
        var was_rising = cash.is_rising;

        if (cash.follow(seconds))
            cash_label.Text = FOLLOWING_AMOUNT.get_number_text(cash.shown_amount);

        if (cash.is_rising && !was_rising)
            cash_animator?.Play(NEW_CASH_ANIM);

        // Without a label the gold is not followed at all, and gold_finished_updating_delegate
        // stays silent.
        if (gold_label != null && gold.follow(seconds))
            show_gold(gold_label);

        if (energy_label != null && energy.follow(seconds))
            energy_label.Text = get_energy_text();
    }

    void follow_wallet()
    {
        // An amount that is not known leaves the target as it was, so the label keeps its figure.
        cash.set_target(cash_ref.Id);
        gold.set_target(gold_ref.Id);
        energy.set_target(energy_ref.Id);
    }

    void show_gold(Label label)
    {
        label.Text = FOLLOWING_AMOUNT.get_number_text(gold.shown_amount);

        // This runs only after follow has reported a change, so the signal comes once for each
        // arrival, also when the first amount appears at once.
        if (gold.has_arrived)
            gold_finished_updating_delegate.raise?.Invoke();
    }

    string get_energy_text()
    {
        var cap = BACKEND_MANAGER.get().get_energy_currency_cap();
        // The shown amount is compared, not the target, so the colour turns during the count: on
        // the way from 90 to 120 with a cap of 100, 100 is still plain and 101 is yellow.
        var format = energy.shown_amount > cap ? ENERGY_FORMAT_ABOVE_CAP : ENERGY_FORMAT_WITHIN_CAP;
        return string.Format(format, FOLLOWING_AMOUNT.get_number_text(energy.shown_amount), cap);
    }
}
