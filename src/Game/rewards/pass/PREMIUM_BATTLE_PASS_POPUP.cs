/*
 * Lists the rewards of the premium pass beside a button that buys it. Store updates set up the
 * button, and pass updates rebuild the rewards when the pass id changes. During a purchase the
 * close button is locked, and the callbacks given to the buy button in OnCreated unlock it or hide
 * the popup. The newest premium pass known at the start of the purchase is remembered, to tell
 * when the bought one has arrived.
 */
using Kelvo.Engine.Drawing;

namespace Kelvo.Game;

/// <summary>Offers the premium half of the season, with all that it gives.</summary>
public class PREMIUM_BATTLE_PASS_POPUP : F2P_POPUP
{
    public Node rewards_content = null!;
    public DYNAMIC_LAYOUT_GRID rewards_dynamic_layout_grid = null!;

    /// <summary>What one reward looks like.</summary>
    public Node reward_slot_prefab = null!;
    public PURCHASE_LISTING_BUTTON buy_button = null!;
    public BASE_BUTTON close_button = null!;

    /// <summary>The prowler of the season looks over the edge.</summary>
    public Image prowler_image = null!;
    public PROWLER_CONTENT_SO prowler_content_so = null!;

    string shown_pass_id = "";
    long newest_existing_premium_pass_creation_epoch;

    public override void show()
    {
        base.show();
        // Undoes a lock left by a purchase that ended in hiding the popup.
        close_button.Interactable = true;
    }

    public void on_close_button_pressed()
    {
        // The press handler checks the lock itself, so a call during a purchase doesn't hide the
        // popup.
        if (close_button.Interactable)
            hide();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        buy_button.init_callbacks(hide, allow_to_close, allow_to_close, on_purchase_started);
        buy_button.ready_to_show_thank_you_popup_callback = ready_to_show_thank_you_popup;
    }

    protected override void OnEnabled()
    {
        if (!BATTLE_PASS_MANAGER.inited || BATTLE_PASS_MANAGER.get().battle_pass_content is not { } pass)
            return;

        // Passing the check above is also what lets on_store_updated use battle_pass_content
        // without a null check.
        STORE_MANAGER.listen(this, pass.premium_pass_store_ref.Id, on_store_updated);
        BATTLE_PASS_MANAGER.battle_pass_changed_event.listen(this, on_battle_pass_updated);
    }

    void on_store_updated()
    {
        // While the store has no such listing, the button stays as it is until a later store
        // update.
        if (STORE_MANAGER.get_listing(new(BATTLE_PASS_MANAGER.get().battle_pass_content!.premium_pass_listing_ref.Id)) is { } listing)
            buy_button.setup(listing, hide_blue_banner: false);
    }

    void on_battle_pass_updated()
    {
        // The rewards depend on the pass alone, so they are built once per id and further updates
        // cost nothing.
        if (BATTLE_PASS_MANAGER.get().get_premium_pass_event() is not { } pass || pass.Id == shown_pass_id)
            return;

        shown_pass_id = pass.Id;
        rewards_content.destroy_children();
        // If the prowler or its sprite isn't found, the present picture stays.
        prowler_image.Picture = prowler_content_so.find(BATTLE_PASS_MANAGER.get().get_prowler_id())?.prowle_collection_sprite ?? prowler_image.Picture;
        var cash_scale_factor = BATTLE_PASS_MANAGER.get().get_cash_scale_factor();

        // Shows the first currency of each reward, so a reward without any would throw here.
        foreach (var currency in pass.ScoreRewards.Select(reward => reward.Currencies[0]))
            add_reward(new(currency.Id), currency.Amount, cash_scale_factor);

        rewards_dynamic_layout_grid.force_update();
    }

    void add_reward(ContentRef<CurrencyContent> reward, long amount, float cash_scale_factor)
    {
        var describe = UTILITIES.create_instance(reward_slot_prefab, rewards_content).GetBelow<DESCRIBE>()!;
        describe.set_custom_cash_scale_factor(cash_scale_factor);
        describe.setup_with_ref(reward, amount: amount);
    }

    void on_purchase_started()
    {
        close_button.Interactable = false;
        // Taken before the new pass can arrive. With 100 stored here, the thanks wait while the
        // newest epoch is 100 and may come once it is 160.
        newest_existing_premium_pass_creation_epoch = BATTLE_PASS_MANAGER.get_newest_premium_pass_creation_epoch();
    }

    void allow_to_close() => close_button.Interactable = true;

    // The thanks come when the pass has really arrived.
    bool ready_to_show_thank_you_popup() =>
        BATTLE_PASS_MANAGER.get_newest_premium_pass_creation_epoch() > newest_existing_premium_pass_creation_epoch;
}
