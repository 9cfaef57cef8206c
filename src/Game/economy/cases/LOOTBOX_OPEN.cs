using Kelvo.Engine.Input;

namespace Kelvo.Game;

/// <summary>
/// The case screen: it sells one kind of case and opens cases, one after the other. Whoever sells one calls
/// <see cref="confirm_purchase(SHOP_LISTING)"/>. The cases that a player has come by themselves: see <see cref="LOOTBOX_SUBSCRIPTION"/>.
/// </summary>
public partial class LOOTBOX_OPEN : MENU_SCREEN_WITH_OUR_BUTTONS, IPointerClickHandler
{
    public BASE_BUTTON close_button = null!;
    public BASE_BUTTON collect_button = null!;
    public BASE_BUTTON info_button = null!;

    /// <summary>All that is there to buy or to open a case with.</summary>
    public Node buy_button_visibility = null!;
    public LOOTBOX_BUY_BUTTON lootbox_buy_button = null!;

    static readonly SHARED<LOOTBOX_OPEN?> instance = new();

    /// <summary>What to do as soon as the screen is there. Rounds load it only when a case asks for it.</summary>
    static readonly SHARED<Action<LOOTBOX_OPEN>?> first_request = new();

    STATES state;

    /// <summary>The kind of case that is shown; empty while the screen is not in use.</summary>
    string lootbox_id = "";

    /// <summary>What is being sold; nothing when the player only opens what they have.</summary>
    SHOP_LISTING? shop_listing;

    /// <summary>Until the next one may come.</summary>
    CASE_TO_OPEN? case_to_open;

    public enum STATES
    {
        NONE,

        /// <summary>The case is closed, and the player may buy or open it.</summary>
        CONFIRM,

        /// <summary>The player wants it: it is being paid for and opened as soon as it comes, or it was theirs and is about to be opened.</summary>
        CONFIRMED,
        GETTING_REWARDS,
        ANIMATE_OPENING,

        /// <summary>The wallet doesn't have the rewards yet.</summary>
        COLLECT_PRESSED,

        /// <summary>The next case may be there already, but cannot be bought yet.</summary>
        COLLECTED,
    }

    /// <summary>Sells a case, and opens it as soon as it has been bought.</summary>
    public static void confirm_purchase(SHOP_LISTING listing) => ask(screen => screen.sell(listing));

    public static void confirm_purchase(ContentRef<ListingContent> listing_ref)
    {
        if (STORE_MANAGER.get_listing(listing_ref) is { } listing)
            confirm_purchase(listing);
    }

    /// <summary>Shows a case that the player has. Nothing happens while there is another one on the screen: it can wait.</summary>
    public static void open_owned_box(CASE_TO_OPEN owned_case) => ask(screen => screen.take(owned_case));

    /// <summary>Opens the case that is on the screen.</summary>
    public static void confirm_open() => instance.value?.confirm();

    /// <summary>No case is on the screen, and none waits for its turn.</summary>
    public static bool has_nothing_to_open() => shown_kind == "" && LOOTBOX_SUBSCRIPTION.get_case_id_to_open() == null;

    /// <summary>Empty while no case is on the screen.</summary>
    public static string shown_kind => instance.value?.lootbox_id ?? "";

    public static CASE_TO_OPEN? currently_opening_item() => instance.value?.case_to_open;

    /// <summary>Only now can it be opened, or whoever presses the last button twice opens or even buys the next case.</summary>
    public void case_arrived() => UTILITIES.set_object_visible(buy_button_visibility, state is STATES.CONFIRM or STATES.COLLECTED);

    /// <summary>Tells what can be in the case.</summary>
    public void on_open_info() => World.MainThread.Forget(open_info());

    protected override void OnStarted()
    {
        base.OnStarted();
        GLOBAL.ASSERT_MESSAGE(instance.value == null, "LOOTBOX_OPEN Start called when instance != null implying we have more than one loaded.");
        instance.value = this;
        prepare_sale();

        // Who has left a round before its case came is not to find it in the menus.
        if (parent_scene?.finished_loading() == true)
            first_request.value?.Invoke(this);

        first_request.value = null;
    }

    protected override void OnDestroyed()
    {
        if (instance.value == this)
            instance.value = null;

        stop_waiting_for_inventory();
        base.OnDestroyed();
    }

    static void ask(Action<LOOTBOX_OPEN> request)
    {
        if (instance.value is { } screen)
        {
            request(screen);
            return;
        }

        first_request.value = request;
        load();
    }

    void sell(SHOP_LISTING listing)
    {
        note_purchase(listing.listing!);
        shop_listing = listing;
        case_to_open = null;
        show_case(listing.listing!.offer.obtainItems[0].contentId.Id);
    }

    /// <summary>Who has a case can press it instead of its button. One that is sold has to be paid by that.</summary>
    public void PointerClick(PointerEvent pointer)
    {
        if (shop_listing == null)
            confirm();
    }

    void take(CASE_TO_OPEN owned_case)
    {
        var was_sold_here = lootbox_id == owned_case.content_id;

        if (state > STATES.CONFIRMED || case_to_open != null || (lootbox_id != "" && !was_sold_here))
            return;

        case_to_open = owned_case;

        if (was_sold_here)
            open(owned_case);
        else
            show_case(owned_case.content_id);
    }

    void show_case(string new_lootbox_id)
    {
        lootbox_id = new_lootbox_id;
        World.MainThread.Forget(setup());
        show_confirm();
    }

    void show_confirm()
    {
        allow_purchase();
        UTILITIES.play_anim(case_animator, CLOSED_ANIM);
    }

    void confirm()
    {
        if (state != STATES.CONFIRM)
            return;

        case_to_open ??= LOOTBOX_SUBSCRIPTION.get_case_id_to_open(lootbox_id);

        if (case_to_open == null)
            close();
        else
            open(case_to_open);
    }

    void open(CASE_TO_OPEN owned_case)
    {
        tut5_open_the_case.dismiss_popup();
        hold_sale();
        held_rewards = WALLET.hold_back(this);
        World.MainThread.Forget(get_rewards(owned_case));
    }

    async Task open_info() => LOOTBOX_INFO_POPUP.open_info(await BACKEND.api.Content.Get(new ContentRef<LOOTBOX_CONTENT>(lootbox_id)));
}
