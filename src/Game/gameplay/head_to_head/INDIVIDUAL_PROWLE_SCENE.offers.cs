using static Kelvo.Model.Content.RESULTS_CONTENT;

namespace Kelvo.Game;

/// <remarks>What the chosen opponent offers. Each is still to be multiplied with the stake.</remarks>
public partial class INDIVIDUAL_PROWLE_SCENE
{
    public static readonly SHARED<long> low_offer = new();

    /// <summary>What the player starts with, or the prize of a shootout.</summary>
    public static readonly SHARED<long> middle_offer = new();
    public static readonly SHARED<long> high_offer = new();

    /// <summary>The stake: so many times the energy and the cash, and so many times the prize.</summary>
    public static readonly SHARED<int> energy_reward_multiplier = new(() => 1);

    /// <summary>The opponent was raised to the player's level within this round, and offers what it can at most.</summary>
    public static readonly SHARED<bool> levelled_up_prowler = new();

    /// <param name="card">As the service has dealt it.</param>
    public static void take_offers(InventoryItem card)
    {
        GAMEPLAY_DATA.get().current_prowler_id = get_prowler_id(card);
        levelled_up_prowler.value = is_raised(card);
        energy_reward_multiplier.value = KELVO_UTILITIES.get_int_from_property(card, ENERGY_MULTIPLIER_KEY, 1);
        low_offer.value = get_offer(card, LOW_OFFER_KEY);
        middle_offer.value = get_offer(card, STARTING_OFFER_KEY);
        high_offer.value = get_offer(card, HIGH_OFFER_KEY);
    }

    static long get_offer(InventoryItem card, string key) =>
        KELVO_UTILITIES.get_value_from_item_key(card, key, out long offer) ? offer * KELVO_UTILITIES.get_int_from_property(card, MULTIPLIER_KEY, 1) : 0;

    /// <summary>
    /// The cards of those who want to play. They stay with the service until the player has taken an offer. Who has been raised
    /// meanwhile plays with the better one of its two cards.
    /// </summary>
    public static InventoryItem[] get_offers() =>
    [
        .. get_cards()
            .Where(card => !is_raised(card) || PROWLER_COLLECTION_MANAGER.get().get_prowler(get_prowler_id(card))?.level >= KELVO_SAVE_MANAGER.get().player_level)
            .GroupBy(get_prowler_id)
            .Select(cards => cards.MaxBy(is_raised)!),
    ];

    /// <summary>What it would offer at the player's level; nothing if it is there already, or can't be raised now.</summary>
    static InventoryItem? get_max_offer_for_prowler(string prowler_id) =>
        get_cards().FirstOrDefault(card => is_raised(card) && get_prowler_id(card) == prowler_id);

    static IEnumerable<InventoryItem> get_cards() => BACKEND_MANAGER.get().inventory_view!.Items
        .Where(items => items.Key.StartsWith(ID_PREFIX, StringComparison.Ordinal))
        .SelectMany(items => items.Value)
        .Where(card => card.Properties.GetValueOrDefault(STATE_KEY) == nameof(STATE_VALUE.OFFERED));

    static string get_prowler_id(InventoryItem card) => card.Properties[PROWLER_ID_KEY];

    static bool is_raised(InventoryItem card) => card.Properties.GetValueOrDefault(OFFER_TYPE_KEY) == nameof(OFFER_TYPE.MAX_LEVEL);
}
