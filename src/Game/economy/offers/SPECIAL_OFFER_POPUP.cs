/*
 * Shows the shop tile of one listing and tells the caller the outcome once the popup has gone.
 * show_popup builds the tile and stores both callbacks; done holds the one that will run, which is
 * the success callback until close_button_pressed swaps it for declined. The tile's callbacks and
 * the close button lead to hide, and disappear_anim_finished then invokes done.
 */
using Kelvo.Engine.Animation;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>Puts one special offer before the player: the tile that the shop has for it, with room for more.</summary>
public partial class SPECIAL_OFFER_POPUP : F2P_POPUP
{
    const string NARROW_ANIM = "Narrow";

    /// <summary>It comes by itself, perhaps just over what the player wants to press.</summary>
    const double SECONDS_TO_LOOK = 1;

    public ContentRef<StoreContent> normal_store_ref;
    public ContentRef<SHOP_SECTION_CONTENT> special_offer_section;

    /// <summary>Takes the tile, which gets its size.</summary>
    public Node tiles_parent = null!;
    public Label title_label = null!;
    public BASE_BUTTON close_button = null!;

    static readonly SHARED<SPECIAL_OFFER_POPUP?> instance = new();

    SHOP_LISTING? offer;
    Action? done;
    Action? declined;

    PURCHASE_LISTING_BUTTON? price_button => tiles_parent.GetBelow<PURCHASE_LISTING_BUTTON>();

    public void close_button_pressed()
    {
        // on_purchase_started turns the button off, so a listing that vanishes from the store
        // during a purchase can't turn it into a refusal.
        if (!close_button.Interactable)
            return;

        close_button.Interactable = false;
        done = declined;
        hide();
    }

    public override void appear_anim_finished()
    {
        base.appear_anim_finished();
        price_button?.wait_until_seen(SECONDS_TO_LOOK);
    }

    public override void disappear_anim_finished()
    {
        base.disappear_anim_finished();
        // Both fields are emptied before the call, so a callback that opens the popup again
        // doesn't lose its new ones.
        var callback = done;
        done = declined = null;
        callback?.Invoke();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        instance.value = this;
    }

    protected override void OnEnabled()
    {
        if (BACKEND_MANAGER.is_valid)
            STORE_MANAGER.listen(this, normal_store_ref.Id, on_normal_store_updated);
    }

    protected override void OnDestroyed()
    {
        // A newer popup may have taken the place, and it keeps it.
        if (instance.value == this)
            instance.value = null;
    }

    void show_popup(SHOP_LISTING listing, Action? succeeded, Action? new_declined)
    {
        tiles_parent.destroy_children();

        if (ADDRESSABLE_CACHE.instantiate(listing.listing!.shop_prefab, tiles_parent) is not { } node || node.Get<ISHOP_TILE>() is not { } tile)
            return;

        (offer, done, declined) = (listing, succeeded, new_declined);
        title_label.Text = F2P_UTILITIES.get_localized_string(listing.listing.get_name_text_id());
        node.Placement.Stretch();
        node.Get<Animator>()?.Play(NARROW_ANIM);
        tile.init_callbacks(hide, hide, hide, on_purchase_started);
        tile.setup(listing, hide_blue_banner: false);
        // Holds the price button through the appear animation; appear_anim_finished then replaces
        // the endless wait with SECONDS_TO_LOOK.
        price_button?.wait_until_seen(double.PositiveInfinity);
        close_button.Interactable = true;
        show();
    }

    // Its time may be over while the player looks at it.
    void on_normal_store_updated()
    {
        if (offer != null && STORE_MANAGER.get_listing(new(offer.listing!.Id)) == null)
            close_button_pressed();
    }

    void on_purchase_started() => close_button.Interactable = false;
}
