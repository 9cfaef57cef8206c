using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>A kind of case in the shop. Its button leads to the case screen, where it is bought.</summary>
public class SHOP_TILE_CASE : Component, ISHOP_TILE
{
    public BASE_BUTTON? info_button;
    public Label? name_label;
    public Label? description_label;

    /// <summary>Shows the case.</summary>
    public DESCRIBE? picture;
    public LOOTBOX_BUY_BUTTON lootbox_buy_button = null!;

    /// <summary>On cases that can hold what the player has come for.</summary>
    public DESCRIBE? wanted_mark;

    /// <summary>The prowler whose pieces that are, until the player leaves the shop.</summary>
    public static readonly SHARED<PROWLER_CONTENT?> wanted_prowler = new();

    SHOP_LISTING? shop_listing;
    LOOTBOX_CONTENT? lootbox;

    public void setup(SHOP_LISTING listing, bool hide_blue_banner)
    {
        var content = listing.listing!;
        shop_listing = listing;
        name_label?.Text = F2P_UTILITIES.get_localized_string(content.get_name_text_id());
        description_label?.Text = F2P_UTILITIES.get_localized_string(content.get_desc_text_id());
        lootbox_buy_button.setup(listing);
        World.MainThread.Forget(show_case(listing));
    }

    public void init_callbacks(Action? succeeded, Action? unaffordable, Action? failed, Action? purchase_started)
    {
        lootbox_buy_button.succeeded_callback = succeeded;
        lootbox_buy_button.unaffordable_callback = unaffordable;
        lootbox_buy_button.failed_callback = failed;
        lootbox_buy_button.purchase_started_callback = purchase_started;
    }

    public SHOP_LISTING? get_listing() => shop_listing;

    public int get_breadcrumb_count() => lootbox_buy_button.get_breadcrumb_count();

    /// <summary>Tells what can be in it.</summary>
    public void on_info_clicked()
    {
        if (lootbox != null)
            LOOTBOX_INFO_POPUP.open_info(lootbox);
    }

    protected override void OnEnabled()
    {
        lootbox_buy_button.buy_button!.Click.Listen(this, case_claim_buy_button_pressed);
        World.MainThread.Forget(mark_if_wanted());
    }

    /// <summary>Who takes a case for its coins needs no lesson about that any more.</summary>
    void case_claim_buy_button_pressed()
    {
        if (get_breadcrumb_count() == 0)
            return;

        if (TUTORIAL_DATA.can_show_tutorial(TUTORIAL_ID.TUT43_CLAIM_CASE))
            TUTORIAL_DATA.set_tutorial_been_shown(TUTORIAL_ID.TUT43_CLAIM_CASE);
        if (TUTORIAL_DATA.can_show_tutorial(TUTORIAL_ID.TUT66_RED_STAR_CASE) && TUTORIAL_DATA.have_seen_tutorial(TUTORIAL_ID.TUT65_RED_STAR_SHOP))
            TUTORIAL_DATA.set_tutorial_been_shown(TUTORIAL_ID.TUT66_RED_STAR_CASE);
    }

    async Task show_case(SHOP_LISTING listing)
    {
        var content = await BACKEND.api.Content.Get(listing.listing!.offer.obtainItems[0].contentId.Id) as LOOTBOX_CONTENT;

        // The tile has got something else to sell meanwhile, or shows this already.
        if (!IsAlive || listing != shop_listing || content == lootbox)
            return;

        lootbox = content;
        picture?.setup(lootbox);
        UTILITIES.set_object_visible(info_button, lootbox is { show_info_button: true });
        await mark_if_wanted();
    }

    async Task mark_if_wanted()
    {
        if (wanted_mark == null)
            return;

        UTILITIES.hide_object(wanted_mark);

        if (lootbox == null || wanted_prowler.value is not { } prowler)
            return;

        var groups = await BACKEND.api.Content.Get(lootbox.rewards.Select(group => group.Id));
        var pieces = prowler.prowler_pieces.Id;

        if (!IsAlive || !groups.OfType<LOOTBOX_REWARD_GROUP_CONTENT>().Any(group => Array.Exists(group.rewards, reward => reward.currency_reward.Id == pieces)))
            return;

        wanted_mark.setup_with_ref(new ContentRef<CurrencyContent>(pieces));
        UTILITIES.show_object(wanted_mark);
    }
}
