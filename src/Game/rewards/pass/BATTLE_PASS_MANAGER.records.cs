/*
 * Keeps one record per season of the player's tokens and claimed rewards, and works out from the
 * inventory whether the premium pass counts for the running season. Records are read from the
 * properties of the token currency, silently on construction and with analytics on each later
 * inventory update. When a season is found that has no record yet, begin_record_if_new adds a
 * fresh one. Listeners hear of an inventory update only if it changes the running season's record
 * or the premium pass.
 */
using static Kelvo.Model.Content.BATTLE_PASS_TOKEN_CONTENT;

namespace Kelvo.Game;

/// <remarks>What the player has reached and taken. The cloud service keeps it, and the game only reads it.</remarks>
public partial class BATTLE_PASS_MANAGER
{
    public const string PREMIUM_PASS_ID = "items.describable_items.premium_battle_pass";

    /// <summary>By the epoch key of the season.</summary>
    readonly Dictionary<string, BATTLE_PASS_DATA> battle_pass_data = [];

    public bool has_premium_pass { get; private set; }

    /// <summary>
    /// Follows the free track's event, so current_data moves to another season as soon as
    /// free_pass_event is replaced.
    /// </summary>
    string epoch_key => BASE_UTILITIES.get_suffix(free_pass_event?.Id ?? "", ".");

    BATTLE_PASS_DATA? current_data => battle_pass_data.GetValueOrDefault(epoch_key);

    /// <summary>When the newest premium pass was bought, whatever the season, in milliseconds since 1970.</summary>
    public static long get_newest_premium_pass_creation_epoch() =>
        get_premium_passes(BACKEND_MANAGER.get().inventory_view).Select(item => item.CreatedAt).DefaultIfEmpty(long.MinValue).Max();

    void on_inventory_updated(InventoryView view)
    {
        var has_changed = take_records(view, is_news: true);

        // Until a season is known there is nothing to compare with, and find_pass sets the flag
        // itself. Here the two values differ, so flipping the flag is the same as taking the new
        // one.
        if (free_pass_event != null && have_premium_pass_for_event(free_pass_event, view) != has_premium_pass)
        {
            has_premium_pass = !has_premium_pass;
            has_changed = true;
        }

        if (has_changed)
            battle_pass_changed_event.raise?.Invoke();
    }

    /// <returns>Whether the record of the running season has changed.</returns>
    bool take_records(InventoryView view, bool is_news)
    {
        var has_changed = false;

        foreach (var property in view.CurrencyProperties.GetValueOrDefault(CURRENCIES.BATTLE_PASS_TOKEN_ID)?.Where(BATTLE_PASS_DATA.is_data_property) ?? [])
        {
            var (key, data) = BATTLE_PASS_DATA.get_epoch_and_data(property);
            var before = battle_pass_data.GetValueOrDefault(key);
            battle_pass_data[key] = data;
            // A first record is no change: with before null the comparison gives null, not false.
            // The |= keeps a change found in an earlier property.
            has_changed |= key == epoch_key && before?.is_equal_to(data) == false;

            // Records loaded on construction have no predecessor, and would each be reported as a
            // season just started.
            if (is_news)
                log_progress(key, before, data);
        }

        return has_changed;
    }

    /// <summary>
    /// Needs free_pass_event and player_level_at_start to be set already, as find_pass does. TryAdd
    /// leaves a record from the inventory alone, and the fresh one keeps the next update from
    /// reporting the start again.
    /// </summary>
    void begin_record_if_new()
    {
        var data = new BATTLE_PASS_DATA(player_level_at_start);

        if (battle_pass_data.TryAdd(epoch_key, data))
            log_progress(epoch_key, before: null, data);
    }

    /// <summary>Only a pass that was bought within the season counts for it.</summary>
    static bool have_premium_pass_for_event(TimedEventView pass_event, InventoryView? view) =>
        get_premium_passes(view).Select(item => DateTime.UnixEpoch.AddMilliseconds(item.CreatedAt))
            .Any(bought => bought >= pass_event.StartTime && bought < pass_event.EndTime);

    /// <summary>
    /// Empty when there is no inventory yet or no such item in it.
    /// </summary>
    static IEnumerable<InventoryItem> get_premium_passes(InventoryView? view) => view?.Items.GetValueOrDefault(PREMIUM_PASS_ID) ?? [];

    /// <summary>
    /// Levels are compared for the running season only, because get_level counts with its
    /// thresholds. With thresholds 100 and 200, going from 90 to 210 tokens sends one event, for
    /// level 2.
    /// </summary>
    void log_progress(string key, BATTLE_PASS_DATA? before, BATTLE_PASS_DATA data)
    {
        if (before == null)
            F2P_ANALYTICS_MANAGER.log_event("battlePassStarted", new() { ["epochKey"] = key, ["playerLevelAtStart"] = data.player_level_at_start });
        else if (key == epoch_key && get_level(data.tokens) > get_level(before.tokens))
            F2P_ANALYTICS_MANAGER.log_event("battlePassProgress", new() { ["epochKey"] = key, ["battlePasslevel"] = get_level(data.tokens) });
    }
}
