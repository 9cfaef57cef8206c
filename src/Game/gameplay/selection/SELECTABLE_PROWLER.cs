/*
 * Shows one offered prowler and reports when it is taken. PROWLER_OFFERS_FLASH calls
 * set_prowler_id with the dealt item, which fills the card and has to succeed before the choose
 * button is of use. A press hands the item to INDIVIDUAL_PROWLE_SCENE and raises the static
 * prowler_chosen, which the cards listen to as well, so one press animates the other card too.
 * wait_for_choice puts the waiting animation back.
 */
using Kelvo.Engine.Animation;
using Kelvo.Engine.Text;
using static Kelvo.Model.Content.RESULTS_CONTENT;

namespace Kelvo.Game;

public delegate void SELECTABLE_PROWLER_SHOW_PROWLER_STATS_DELEGATE(string prowler_id);

/// <summary>The card of a prowler that wants to play: who it is, what it offers, and the button that takes it.</summary>
public partial class SELECTABLE_PROWLER : Component
{
    const string WAITING_ANIM = "Waiting";
    const string CHOSEN_ANIM = "Chosen";
    const string REFUSED_ANIM = "Refused";

    public PROWLER prowler = null!;
    public PROWLER_STARS prowler_stars = null!;
    public PROWLER_VALUES_BOX prowler_values_box = null!;
    public Label prowler_power_label = null!;
    public Animator animator = null!;

    InventoryItem? offer_item;
    int prowler_level;

    public delegate void PROWLER_CHOSEN(string prowler_id, int prowler_level);

    public static readonly SIGNAL<PROWLER_CHOSEN> prowler_chosen = new();

    public static readonly SIGNAL<SELECTABLE_PROWLER_SHOW_PROWLER_STATS_DELEGATE> selectable_prowler_show_prowler_stats_delegate = new();

    /// <param name="item">As the service has dealt it.</param>
    public void set_prowler_id(string prowler_id, InventoryItem item)
    {
        // For a prowler the player's collection doesn't hold, the card stays as it was, offer_item
        // included.
        if (PROWLER_COLLECTION_MANAGER.get().get_prowler(prowler_id) is not { } owned)
            return;

        offer_item = item;
        prowler_level = owned.level;
        prowler.set_id(prowler_id);
        prowler_stars.set_stars(prowler_stars.star_slots.Length, owned.stars, owned.red_stars, empty_red_stars: 0, display_red_stars: true);
        prowler_power_label.Text = UTILITIES.to_string(
            PROWLER_COLLECTION_MANAGER.get().get_prowler_power_value(owned.level, owned.stars, owned.red_stars));

        prowler_values_box.set_nickname(prowler.nickname);

        // A missing type and an empty one both fail the pattern, and then no currency is set.
        if (item.Properties.GetValueOrDefault(CASE_COINS_TYPE_KEY) is { Length: > 0 } coins_type)
            prowler_values_box.set_coins_currency(CASE_COIN_CURRENCY_PREFIX + coins_type);

        prowler_values_box.set_event_tokens(item.Properties.GetValueOrDefault(EVENT_TOKENS_TYPE_KEY, ""), KELVO_UTILITIES.get_int_from_property(item, EVENT_TOKENS_KEY, 0));
        prowler_values_box.set_values(get_values(item), KELVO_UTILITIES.get_int_from_property(item, MULTIPLIER_KEY, 1));
        // Without the property the stake is 1, and try_start_counting does nothing for that.
        set_stake(KELVO_UTILITIES.get_int_from_property(item, ENERGY_MULTIPLIER_KEY, 1));
    }

    public void choose_button_pressed()
    {
        // The offer is handed over before the signal, because PROWLER_SELECTION ends the screen as
        // soon as it hears it.
        INDIVIDUAL_PROWLE_SCENE.take_offers(offer_item!);
        prowler_chosen.raise?.Invoke(prowler.prowler_id, prowler_level);
    }

    /// <summary>The player has not decided after all.</summary>
    public void wait_for_choice() => animator.Play(WAITING_ANIM);

    public void info_button_pressed() => selectable_prowler_show_prowler_stats_delegate.raise?.Invoke(prowler.prowler_id);

    /// <summary>
    /// With cards A and B, a press on A reaches both: A finds its own id and plays Chosen, B plays
    /// Refused.
    /// </summary>
    protected override void OnEnabled() =>
        prowler_chosen.listen(this, (id, _) => animator.Play(id == prowler.prowler_id ? CHOSEN_ANIM : REFUSED_ANIM));

    static PROWLER_CONTENT get_values(InventoryItem item)
    {
        // A key the item lacks counts as 0.
        int get_value(string key) => KELVO_UTILITIES.get_int_from_property(item, key, 0);
        return new()
        {
            starting_offer = get_value(STARTING_OFFER_KEY),
            headstarts = get_value(HEADSTARTS_KEY),
            xp = get_value(PROWLER_XP_KEY),
            coins = get_value(CASE_COINS_KEY),
        };
    }
}
