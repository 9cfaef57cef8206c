/*
 * Reports the start of a round and builds the parameters for it, with separate sets for a normal
 * round and a shootout. log_individual_prowle_round_start first updates the prowler's stats, then
 * logs the event that fits oqs_game, and raises the signal last. The values are read from the
 * shared round data at the moment of the call, so the offer must have been taken over there
 * before.
 */
namespace Kelvo.Game;

public delegate void LADDER_SET_START_VALUES_DELEGATE();

/// <remarks>The round counts as started when the player has chosen an offer.</remarks>
public partial class LADDER
{
    const string ANALYTICS_MODE_NAME = "The Prowle";
    const string OQS_ANALYTICS_MODE_NAME = "One Question Shootout";
    const int MAX_EVENT_NAMES = 6;

    public static readonly SIGNAL<LADDER_SET_START_VALUES_DELEGATE> ladder_set_start_values_delegate = new();

    /// <summary>How hard the questions of a shootout are.</summary>
    public static string get_difficulty() =>
        GAMEPLAY_DATA.get().current_offer_type == INDIVIDUAL_PROWLE_OFFER_TYPE.HIGH ? "High" : "Medium";

    public static string get_current_prowler_name() =>
        PROWLER_CONTENT_MANAGER.get().get_prowler_content(GAMEPLAY_DATA.get().current_prowler_id).nickname;

    /// <summary>What is reported of a shootout when it starts, and once more when it has ended.</summary>
    /// <param name="how_it_ended">Nothing as long as it hasn't.</param>
    public static Dictionary<string, object> get_oqs_round_parameters(string? how_it_ended = null)
    {
        var round = GAMEPLAY_DATA.get();
        var parameters = new Dictionary<string, object> { ["mode"] = OQS_ANALYTICS_MODE_NAME };

        // The key is missing, not empty, while the shootout is still going on.
        if (how_it_ended != null)
            parameters["roundFinishedReason"] = how_it_ended;

        // Each call returns a new dictionary, so the caller may change it: log_end_of_shootout
        // sets the reward to 0 there when the player has quit.
        return new(parameters)
        {
            ["playerLevel"] = KELVO_SAVE_MANAGER.get().player_level,
            ["prowlerName"] = get_current_prowler_name(),
            ["prowlerStars"] = round.oqs_prowler_stars,
            ["subject"] = round.prowler_category,
            ["difficulty"] = get_difficulty(),
            ["oqsRewardAmount"] = round.oqs_offer,
            ["oqsRewardCurrency"] = round.oqs_reward_currency_as_string,
            ["stage"] = STAGE_DATA.get_current_stage().ToString(),
            ["fastMode"] = fast_mode,
        };
    }

    void log_individual_prowle_round_start()
    {
        update_prowler_stats();

        if (oqs_game)
            F2P_ANALYTICS_MANAGER.log_event("specialRoundStart", get_oqs_round_parameters());
        else
            F2P_ANALYTICS_MANAGER.log_event("roundStart", get_round_start_parameters());

        // Comes last, so that listeners find the stats already updated.
        ladder_set_start_values_delegate.raise?.Invoke();
    }

    void update_prowler_stats()
    {
        var stats = GAMEPLAY_DATA.get().get_prowler_stats();

        // A shootout counts neither as an appearance nor towards the highest offer.
        if (oqs_game)
            return;

        stats.appears_the_prowle++;
        // Goes by the high offer of the ladder, even if the player has chosen another: with 50000
        // stored and a high offer of 40000, it stays at 50000.
        stats.highest_offer = Math.Max(stats.highest_offer, high_offer);
    }

    static Dictionary<string, object> get_round_start_parameters()
    {
        var round = GAMEPLAY_DATA.get();
        // A prowler that isn't in the collection is reported with level 0. The cash is capped
        // before the cast, which could overflow otherwise: 3000000000 becomes 2147483647.
        var parameters = new Dictionary<string, object>
        {
            ["mode"] = ANALYTICS_MODE_NAME,
            ["prowlerName"] = get_current_prowler_name(),
            ["playerLevel"] = KELVO_SAVE_MANAGER.get().player_level,
            ["prowlerLevel"] = PROWLER_COLLECTION_MANAGER.get().get_prowler(round.current_prowler_id)?.level ?? 0,
            ["offerTypeChosen"] = get_offer_name(round.current_offer_type),
            ["cashOffer"] = (int)Math.Min(round.active_cash, int.MaxValue),
            ["roundCost"] = round.game_cost,
            ["stage"] = STAGE_DATA.get_current_stage().ToString(),
            ["changeProwlersBought"] = round.change_prowlers_bought,
            ["changeProwlersAdsWatched"] = round.change_prowlers_ads_watched,
            ["changeProwlersGoldSpent"] = round.change_prowlers_gold_spent,
            ["fastMode"] = fast_mode,
            ["activeEvents"] = round.active_event_names.Count,
        };

        // The keys eventName01 to eventName06 are there in every round: with two active events,
        // the last four are empty. Of more than six, only the first six are named, while
        // activeEvents still has the full count.
        for (var i = 0; i < MAX_EVENT_NAMES; i++)
            parameters[$"eventName{i + 1:00}"] = round.active_event_names.ElementAtOrDefault(i) ?? "";

        return parameters;
    }

    /// <summary>
    /// Any type other than HIGH and MEDIUM is reported as "Low", without an error.
    /// </summary>
    static string get_offer_name(INDIVIDUAL_PROWLE_OFFER_TYPE type) => type switch
    {
        INDIVIDUAL_PROWLE_OFFER_TYPE.HIGH => "High",
        INDIVIDUAL_PROWLE_OFFER_TYPE.MEDIUM => "Mid",
        _ => "Low",
    };
}
