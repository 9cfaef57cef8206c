
namespace Kelvo.Game;

/// <remarks>
/// What follows a case: red stars that were one too many, a prowler that is ready, and then the next case, the next purchase or
/// the way out.
/// </remarks>
public partial class LOOTBOX_OPEN
{
    bool backend_inventory_updated;

    /// <summary>Everything else waits until the player has heard of it.</summary>
    bool is_announcing_prowler;

    /// <param name="num_coins">Paid for the stars for which the prowler has no room.</param>
    public delegate void LOOTBOX_OPEN_SHOW_RED_STAR_CONVERSION_DELEGATE(string prowler_id, int old_red_stars, int new_red_stars, int num_coins);

    public static readonly SIGNAL<LOOTBOX_OPEN_SHOW_RED_STAR_CONVERSION_DELEGATE> show_red_star_conversion_popup = new();

    /// <summary>Takes the opened case away and ends with <see cref="rotate_finished"/>.</summary>
    public CallList on_next_lootbox { get; } = new();

    bool has_red_star => reply.red_star_prowler_id != "";

    bool has_conversion => has_red_star && reply.red_star_conversion_coins > 0;

    /// <summary>There is nothing more to come out.</summary>
    public void collect_made_visible()
    {
        close_button.Interactable = true;

        if (!has_conversion)
            return;

        RED_STAR_CONVERSION_POPUP.red_star_conversion_popup_collect_button.listen(this, collect);
        show_red_star_conversion_popup.raise?.Invoke(
            reply.red_star_prowler_id, reply.old_red_stars, reply.new_red_stars, reply.red_star_conversion_coins);
    }

    public void collect()
    {
        RED_STAR_CONVERSION_POPUP.red_star_conversion_popup_collect_button.remove(collect);

        if (state != STATES.ANIMATE_OPENING || !TUTORIAL_DATA.have_seen_tutorial(TUTORIAL_ID.TUT6_PROWLER_PIECES))
            return;

        tut6aa_collect.dismiss_popup();
        held_rewards?.Dispose();
        state = STATES.COLLECT_PRESSED;
        collect_button.Interactable = false;
        continue_from_collect_if_ready();
    }

    /// <summary>The opened case has gone.</summary>
    public void rotate_finished()
    {
        if (is_announcing_prowler)
            return;

        if (should_exit)
        {
            close();
            return;
        }

        case_to_open = null;
        reset_rewards();

        if (shop_listing != null)
        {
            StartRoutine(offer_next_purchase());
            return;
        }

        var next_case = LOOTBOX_SUBSCRIPTION.get_case_id_to_open(lootbox_id);
        reset_state(destroy_cases: false);

        if (next_case != null)
            take(next_case);
        else
            close();
    }

    void wait_for_inventory()
    {
        backend_inventory_updated = false;
        BACKEND_MANAGER.subscribe_to_next_inventory_change(on_inventory_change);
    }

    void stop_waiting_for_inventory() => BACKEND_MANAGER.unsubscribe_to_inventory_change(on_inventory_change);

    void on_inventory_change(InventoryView view)
    {
        stop_waiting_for_inventory();
        World.MainThread.Forget(continue_after_others());

        // The wallet has to hear of it first.
        async Task continue_after_others()
        {
            await World.Clock.Delay(1);
            backend_inventory_updated = true;
            continue_from_collect_if_ready();
        }
    }

    void continue_from_collect_if_ready()
    {
        if (backend_inventory_updated && state == STATES.COLLECT_PRESSED)
            collected();
    }

    void collected()
    {
        state = STATES.COLLECTED;
        should_exit = is_out_of_coins;
        UTILITIES.hide_object(collect_button);
        UTILITIES.play_anim(light_animator, COLLECTED_ANIM);

        var goes_on = shop_listing != null || LOOTBOX_SUBSCRIPTION.get_case_id_to_open(lootbox_id) != null;

        if (goes_on)
            on_next_lootbox.Raise();

        // Of cases that follow each other the last one tells it.
        is_announcing_prowler = (shop_listing != null || !goes_on) && is_prowler_ready();

        if (is_announcing_prowler)
            PROWLER_READY_POPUP.prowle_ready_popup_closed_delegate.listen(this, on_prowler_ready_closed);
        else if (!goes_on)
            close();
    }

    /// <summary>A first red star promotes its prowler; pieces may unlock theirs.</summary>
    bool is_prowler_ready() => has_red_star && reply.old_red_stars == 0
        ? PROWLER_READY_POPUP.prowler_ready_popup_check([reply.red_star_prowler_id], check_red_star_promote: true)
        : PROWLER_READY_POPUP.prowler_ready_popup_check(null, check_red_star_promote: false);

    void on_prowler_ready_closed(bool unlock_pressed, string prowler_id)
    {
        PROWLER_READY_POPUP.prowle_ready_popup_closed_delegate.remove(on_prowler_ready_closed);
        is_announcing_prowler = false;

        if (shop_listing != null && !unlock_pressed)
        {
            rotate_finished();
            return;
        }

        // The first prowler is where a new player goes next, whatever was pressed.
        if (unlock_pressed || PROWLER_COLLECTION_MANAGER.get().get_collected_prowlers().Count == 0)
            MENUS_SCENE.prowler_unlock_id.value = prowler_id;

        close();
    }
}
