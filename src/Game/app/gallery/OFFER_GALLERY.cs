/*
 * Runs the special offer manager on made-up offers, a local purse and a clock that can be moved.
 * OnStarted attaches the listeners, fills the purse, hands over the offers and draws everything
 * once. After that update passes the time to the manager, whose delegates call show_offer or hide
 * the button, while show_purse is called by hand after each change to the purse. A purchase adds a
 * reward item, which counts as outstanding until it is redeemed.
 */
using Kelvo.Engine.Animation;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>Three offers that take turns. The gallery has a document and a purse of its own, and a clock that can be put forward.</summary>
public class OFFER_GALLERY : Component
{
    const string CLOSED_ANIM = "Closed";
    const string OPEN_ANIM = "Open";

    /// <summary>Each day brings as much, or soon nobody could buy any more.</summary>
    const int DAILY_GOLD = 500;

    public KELVO_SPECIAL_OFFER_MANAGER manager = null!;
    public GENERIC_POPUP popup = null!;
    public Label title = null!;
    public Label value_label = null!;
    public Label gold_label = null!;
    public Label cash_label = null!;
    public Label time_label = null!;
    public Label price_label = null!;
    public Node buy_button = null!;
    public Animator case_animator = null!;
    public Node case_root = null!;

    /// <summary>What the player has, and the way to what has not been handed over yet.</summary>
    public Label owned_gold_label = null!;
    public Label owned_cash_label = null!;
    public Label owned_cases_label = null!;
    public Node collect_button = null!;

    /// <summary>
    /// Only grows, a day at a time, and is added to the real time, so the clock here keeps running
    /// between presses.
    /// </summary>
    long seconds_put_forward;
    float second = GLOBAL.ONE_SECOND;

    long now => UTILITIES.get_real_world_epoch() + seconds_put_forward;

    InventoryView purse => manager.purse;

    public void buy_pressed()
    {
        var offer = manager.get_current_special_offer_listing_content();

        // Having exactly the price is enough. With the 500 gold of the start, the offers at 100
        // and 250 can be paid, but the one at 600 needs another day's gold.
        if (purse.Currencies[CURRENCIES.GOLD_ID] < offer.price.amount)
        {
            SOUND_MANAGER.get().play_sfx(SOUND_STYLE.SFX_ID.UNAFFORDABLE);
            return;
        }

        manager.currencies[CURRENCIES.GOLD_ID] -= offer.price.amount;
        // This is the id of the reward, which create_offer puts in as the only item. The gold,
        // cash and safe behind it are named in the reward content, not in the listing.
        manager.add_item(offer.offer.obtainItems[0].contentId.Id);
        World.MainThread.Forget(manager.handle_offer_purchased(now));
        show_purse();
    }

    public void next_day_pressed()
    {
        // The clock and the gold move first, so that update and show_purse already work with the
        // new day.
        seconds_put_forward += GLOBAL.SECONDS_PER_DAY;
        manager.currencies[CURRENCIES.GOLD_ID] += DAILY_GOLD;
        update();
        show_purse();
    }

    /// <summary>What is bought meanwhile has to be collected later.</summary>
    public void let_redeem(bool can_redeem) => manager.can_redeem = can_redeem;

    public void collect_pressed()
    {
        World.MainThread.Forget(manager.redeem_outstanding_rewards(purse));
        show_purse();
    }

    protected override void OnStarted()
    {
        // The listeners come before init and update, so that an offer chosen there already reaches
        // show_offer.
        SPECIAL_OFFER_MANAGER.offer_changed.listen(this, show_offer);
        SPECIAL_OFFER_MANAGER.hide_buttons.listen(this, () => buy_button.SetActive(false));
        SPECIAL_OFFER_MANAGER.show_purchase_thank_you_popup_delegate.listen(this, popup.show_or_hide);
        SPECIAL_OFFER_MANAGER.open_safe_delegate.listen(this, _ => case_animator.Play(OPEN_ANIM));

        (SPECIAL_OFFER_LISTING_CONTENT listing, SPECIAL_OFFER_REWARD_CONTENT reward)[] offers =
        [
            create_offer("Starter pack", multiplier: 3, price: 100, gold: 50, cash: 9_000, "silver_safe"),
            create_offer("Golden evening", multiplier: 4, price: 250, gold: 150, cash: 20_000, "gold_safe"),
            create_offer("For legends", multiplier: 6, price: 600, gold: 500, cash: 75_000, "legendary_safe"),
        ];
        // Gold needs an entry from the start, because buying, the next day and show_purse all read
        // it by its key.
        manager.currencies[CURRENCIES.GOLD_ID] = DAILY_GOLD;
        // The first listing is passed on its own and the other two as a list, but the rewards of
        // all three go in together.
        manager.init(new(), offers[0].listing, [.. offers.Skip(1).Select(offer => offer.listing)], [.. offers.Select(offer => offer.reward)]);
        update();
        show_purse();
    }

    protected override void OnStep()
    {
        if (!UTILITIES.timer_done(ref second))
            return;

        // Started again by hand, so the manager and the time label are updated about once a second
        // and not on each step.
        second = GLOBAL.ONE_SECOND;
        update();
    }

    /// <summary>
    /// Makes the two halves of an offer: the listing with price, multiplier and duration, and the
    /// reward with gold, cash and a safe. The id of the reward starts with the prefix that
    /// show_purse looks for.
    /// </summary>
    static (SPECIAL_OFFER_LISTING_CONTENT, SPECIAL_OFFER_REWARD_CONTENT) create_offer(string name, int multiplier, int price, int gold, int cash, string safe)
    {
        var reward = new SPECIAL_OFFER_REWARD_CONTENT
        {
            Id = $"{SPECIAL_OFFER_MANAGER.REWARDS}.{name}",
            obtainCurrency = [new(new(CURRENCIES.GOLD_ID), gold), new(new(CURRENCIES.CASH_ID), cash)],
            obtainItems = [new(new(safe))],
        };
        var listing = new SPECIAL_OFFER_LISTING_CONTENT
        {
            Id = name,
            buttonText = name,
            multiplier = multiplier,
            special_offer_seconds = GLOBAL.SECONDS_PER_DAY,
            price = new() { symbol = CURRENCIES.GOLD_ID, amount = price },
        };
        // Ties the halves together: the listing hands out the reward by its id.
        listing.offer.obtainItems.Add(new(new(reward.Id)));
        return (listing, reward);
    }

    void update()
    {
        manager.update(now);
        time_label.Text = manager.time_left_label;
    }

    void show_purse()
    {
        // A reward not yet redeemed is known by the prefix of its id. It brings up the collect
        // button, and is left out of the number of cases below.
        var outstanding = purse.Items.Keys.Any(key => key.StartsWith(SPECIAL_OFFER_MANAGER.REWARDS, StringComparison.Ordinal));
        owned_gold_label.Text = UTILITIES.get_string_with_thousand_separators(purse.Currencies[CURRENCIES.GOLD_ID]);
        // Unlike gold, cash has no entry at the start, so a missing one counts as zero.
        owned_cash_label.Text = UTILITIES.get_string_with_thousand_separators(purse.Currencies.GetValueOrDefault(CURRENCIES.CASH_ID));
        owned_cases_label.Text = UTILITIES.to_string(purse.Items.Where(item => !item.Key.StartsWith(SPECIAL_OFFER_MANAGER.REWARDS, StringComparison.Ordinal)).Sum(item => item.Value.Count));
        collect_button.SetActive(outstanding);
    }

    void show_offer()
    {
        var offer = manager.get_current_special_offer_listing_content();
        title.Text = offer.buttonText!;
        value_label.Text = $"×{offer.multiplier}";
        // Gold and cash come from the manager, which knows the reward content; the listing holds
        // neither.
        gold_label.Text = UTILITIES.get_string_with_thousand_separators(manager.get_gold_reward());
        cash_label.Text = UTILITIES.get_string_with_thousand_separators(manager.get_cash_reward());
        price_label.Text = $"<sprite=0> {offer.price.amount}";
        buy_button.SetActive(manager.can_purchase_special_offer);

        // The case of the previous offer goes before the new one is created under the same root.
        // The animator is then bound anew, since the nodes it moves have been replaced, and starts
        // closed.
        case_root.destroy_children();
        UTILITIES.create_instance(manager.get_safe_reward_prefab()!, case_root).Name = "Case";
        case_animator.Rebind();
        case_animator.Play(CLOSED_ANIM);
    }
}
