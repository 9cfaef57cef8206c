using static Kelvo.Model.Content.RESULTS_CONTENT;
using STATE = Kelvo.Game.APP_DATA.INDIVIDUAL_PROWLE_STATE;

namespace Kelvo.Game;

/// <summary>
/// The rounds that the player has paid for and that are not settled, as the service has them. It also knows of one that the
/// game was killed too early to note. But nobody tells it when a round is left, so here is written down which have ended.
/// </summary>
public static class OPEN_ROUNDS
{
    const string FILE_NAME = "ended_rounds";

    static readonly SHARED<KEPT?> kept = new(() => SAVE_MANAGER.load_body<KEPT>(FILE_NAME));

    /// <summary>Rounds that the service still has, and that nobody goes on with.</summary>
    public class KEPT
    {
        public long user_id;
        public string[] rounds = [];
    }

    /// <param name="id">Each has one of its own, however many there were of its kind.</param>
    /// <param name="is_noted">The device record speaks of it.</param>
    readonly record struct ROUND(string id, Predicate<APP_DATA> is_noted, Action<APP_DATA> note);

    static long user_id => BACKEND_MANAGER.get().get_user_id() ?? GLOBAL.INVALID_LONG;

    /// <summary>Nothing as long as this player has ended none here.</summary>
    static string[]? ended_rounds => kept.value is { } ended && ended.user_id == user_id ? ended.rounds : null;

    static ROUND[] paid_rounds => [.. get_finals(), .. get_cash_builders(), .. get_head_to_heads(), .. get_shootouts()];

    /// <summary>Whether they were played to their end, left or lost.</summary>
    public static void end_all()
    {
        var rounds = Array.ConvertAll(paid_rounds, round => round.id);

        if (ended_rounds?.SequenceEqual(rounds) != true)
            SAVE_MANAGER.save_body(FILE_NAME, kept.value = new() { user_id = user_id, rounds = rounds });
    }

    /// <summary>Has the device record say what the service says, before home asks it whether there is a round to go on with.</summary>
    public static void catch_up()
    {
        var app_data = F2P_SAVE_MANAGER.get_app_data();

        // A result that waits for the service has ended its round. And who has never ended one here has left none, either.
        if (ROUND_RESULT.is_kept || (ended_rounds == null && !app_data.has_started_round))
            end_all();

        var open = Array.FindAll(paid_rounds, round => ended_rounds?.Contains(round.id) != true);

        // The service forgets at midnight who was challenged to a shootout.
        if (Array.Exists(open, round => round.is_noted(app_data)) || (open.Length == 0 && app_data.individual_prowle_state == STATE.PLAYING_SHOOTOUT))
            return;

        app_data.reset_game_states();

        if (open.Length > 0)
            open[0].note(app_data);

        F2P_SAVE_MANAGER.get().save_non_user_data();
    }

    /// <summary>What the player has put into the head-to-head.</summary>
    public static long get_stake() => get_items(ID_PREFIX)
        .Select(card => KELVO_UTILITIES.get_value_from_item_key(card, STAKE_KEY, out long stake) ? stake : STAGE_DATA.get_cash_needed_to_play_current_stage())
        .FirstOrDefault();

    static IEnumerable<ROUND> get_finals() => get_items(FINAL_PROWLE_CONTENT.ITEM_ID)
        .Where(item => KELVO_UTILITIES.get_value_from_item_key(item, FINAL_PROWLE_CONTENT.JACKPOT_KEY, out long jackpot) && jackpot > 0)
        .Select(item => new ROUND(
            get_id(item, FINAL_PROWLE_CONTENT.STARTED_KEY),
            app_data => app_data.final_prowle_started || app_data.individual_prowle_state == STATE.PLAYING_FINAL_AGAIN,
            app_data => app_data.final_prowle_started = true));

    static IEnumerable<ROUND> get_cash_builders() => get_items(CASH_BUILDER_CONTENT.ITEM_ID)
        .Where(item => KELVO_UTILITIES.get_int_from_property(item, CASH_BUILDER_CONTENT.STATE_KEY, 0) == (int)CASH_BUILDER_CONTENT.STATE_VALUE.STARTED)
        .Select(item => new ROUND(
            get_id(item, CASH_BUILDER_CONTENT.STARTED_KEY),
            app_data => app_data.cash_builder_started || app_data.individual_prowle_state == STATE.PLAYING_CASH_BUILDER,
            app_data => app_data.cash_builder_started = true));

    /// <summary>Each has cards of its own. Once an offer is taken, there is no way back to them.</summary>
    static IEnumerable<ROUND> get_head_to_heads()
    {
        var cards = get_items(ID_PREFIX).ToLookup(card => card.Properties.GetValueOrDefault(STATE_KEY));

        return cards.All(state => state.Key == nameof(STATE_VALUE.OFFERED))
            ? cards[nameof(STATE_VALUE.OFFERED)].Select(card => new ROUND(
                get_id(card), app_data => app_data.individual_prowle_state is STATE.NOT_LOADED or STATE.PROWLER_SELECTION, app_data => app_data.individual_prowle_state = STATE.NOT_LOADED))
            : cards[nameof(STATE_VALUE.CHOSEN)].Select(card => new ROUND(
                get_id(card), app_data => app_data.individual_prowle_state == STATE.PLAYING, app_data => app_data.individual_prowle_state = STATE.PLAYING));
    }

    static IEnumerable<ROUND> get_shootouts() => get_items(PROWLER_CONTENT.ID_PREFIX)
        .Where(prowler => prowler.Properties.GetValueOrDefault(PROWLER_CONTENT.OQS_CHALLENGED_KEY) == PROWLER_CONTENT.TRUE_STRING)
        .Select(prowler => new ROUND(
            get_id(prowler, PROWLER_CONTENT.OQS_RESET_EPOCH_KEY),
            app_data => app_data.individual_prowle_state == STATE.PLAYING_SHOOTOUT,
            app_data => app_data.individual_prowle_state = STATE.PLAYING_SHOOTOUT));

    static IEnumerable<InventoryItem> get_items(string id_prefix) => BACKEND_MANAGER.get().inventory_view!.Items
        .Where(items => items.Key.StartsWith(id_prefix, StringComparison.Ordinal))
        .SelectMany(items => items.Value);

    /// <param name="started_key">Says when, of an item that is there for many rounds.</param>
    static string get_id(InventoryItem item, string started_key = "") => $"{item.Id} {item.Properties.GetValueOrDefault(started_key)}";
}
