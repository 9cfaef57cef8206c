using static Kelvo.Model.Cloud.DAILY_REWARDS_RESPONSE;

namespace Kelvo.Game;

/// <remarks>The cloud service gives a day once; what has been shown of it is kept with its reply.</remarks>
public partial class DAILY_REWARDS_POPUP
{
    /// <summary>The prowlers' pieces that have come since the popup was opened.</summary>
    readonly HashSet<string> prowler_pieces_awarded = [];

    static DateOnly today => DateOnly.FromDateTime(BASE_UTILITIES.get_local_date_time(ENGINE.world.Clock.UtcNow.UtcDateTime));

    /// <summary>Once for each day of the player's own calendar, and not before the first prowle is over.</summary>
    public static bool should_claim_daily_rewards()
    {
        if (!TUTORIAL_DATA.have_seen_tutorial(TUTORIAL_ID.TUT12_DECISION_TIME))
            return false;

        // A day back may be a journey; more is a clock that has been put right, and nobody is to wait for it to come up again.
        var days = today.DayNumber - GAMEPLAY_DATA.last_daily_rewards_claim_date.value.DayNumber;
        return GAMEPLAY_DATA.daily_rewards_response.value == null || days is > 0 or < -1;
    }

    /// <summary>After a failure it is still due.</summary>
    /// <param name="way_on">Nothing while the player doesn't wait for it.</param>
    public static async Task claim_daily_rewards_async(CALL_FAILURE.WAY_ON? way_on = CALL_FAILURE.WAY_ON.BACK)
    {
        var date = today;
        var offset = BASE_UTILITIES.get_local_time_offset_minutes();
        var reply = await RETRY_ENDPOINT.call<DAILY_REWARDS_RESPONSE, int>(new KelvoMicroserviceClient().claim_daily_rewards, offset, way_on: way_on);

        if (reply.code == RESPONSE_CODE.SUCCESS)
            (GAMEPLAY_DATA.daily_rewards_response.value, GAMEPLAY_DATA.last_daily_rewards_claim_date.value) = (reply, date);
        else
            GLOBAL.DEBUG_ERROR("The daily rewards were refused");
    }

    /// <summary>Has the claimed days paid.</summary>
    public static Task<GENERIC_RESPONSE> award_rewards_async() =>
        RETRY_ENDPOINT.call<GENERIC_RESPONSE, VOID_PARAMETER>(new KelvoMicroserviceClient().award_daily_rewards, new());

    public static bool any_calendar_has_rewards_to_award(IEnumerable<CALENDAR> calendars) => calendars.Any(calendar => calendar.just_claimed);

    public static bool has_awards_to_collect() =>
        GAMEPLAY_DATA.daily_rewards_response.value is { } reply && any_calendar_has_rewards_to_award(reply.calendars);

    public static bool can_show_popup_automatically() =>
        has_awards_to_collect() && TUTORIAL_DATA.have_seen_tutorial(TUTORIAL_ID.TUT52_PROFILE) && !TUTORIAL_MANAGER.any_active_popup;

    /// <summary>Counts what the service has paid, or is about to, so that the player sees it arrive at the press.</summary>
    void add_unclaimed_reward_to_cached_inventory(CALENDAR calendar)
    {
        if (!calendar.just_claimed)
            return;

        calendar.just_claimed = false;
        var day_index = GLOBAL.FINAL_INDEX(calendar.num_days_claimed);

        // Items come with the wallet itself.
        if (calendar.days.ElementAtOrDefault(day_index) is not { } day || !day.reward.StartsWith("currency", StringComparison.Ordinal))
            return;

        var player = KELVO_SAVE_MANAGER.get();
        day.paid_cash_scale_factor = player.stage_cash_scale_factor;
        var amount = CURRENCIES.get_reward_amount(day.reward, day.quantity, player.stage_cash_scale_factor);

        if (day.reward == CURRENCIES.GOLD_ID)
            BACKEND_MANAGER.log_gold_change("calendar", "daily_rewards", calendar.id, player.player_gold, amount, player.player_gold + amount);
        else if (day.reward.StartsWith(CURRENCIES.PROWLER_PIECES_PREFIX, StringComparison.Ordinal))
            prowler_pieces_awarded.Add(day.reward);

        BACKEND_MANAGER.get().add_currency_to_cached_inventory(day.reward, amount);
        BACKEND_MANAGER.get().send_manual_inventory_update();
        send_analytics_event(calendar.id, day_index, day.reward, amount);
    }

    static void send_analytics_event(string calendar_id, int day_index, string reward, long amount)
    {
        var name = BASE_UTILITIES.get_suffix(reward, GLOBAL.DOT_STRING);
        F2P_ANALYTICS_MANAGER.log_event("dailyReward", new()
        {
            ["calendarId"] = calendar_id,
            ["day"] = day_index + 1,
            ["cashReward"] = amount_of(CURRENCIES.CASH_ID),
            ["goldReward"] = amount_of(CURRENCIES.GOLD_ID),
            ["prowlerXPReward"] = amount_of(CURRENCIES.PROWLER_XP_ID),
            ["playerXPReward"] = amount_of(CURRENCIES.PLAYER_XP_ID),
            ["caseCoinsType"] = is_one_of(CURRENCIES.CASE_PREFIX) ? name : "",
            ["caseCoinsReward"] = is_one_of(CURRENCIES.CASE_PREFIX) ? (int)amount : 0,
            ["prowlerNameReward"] = is_one_of(CURRENCIES.PROWLER_PIECES_ID) ? name : "",
            ["prowlerPiecesReward"] = is_one_of(CURRENCIES.PROWLER_PIECES_ID) ? (int)amount : 0,
            ["pushbacksReward"] = amount_of(CURRENCIES.PROWLE_PUSHBACK_TOKEN_ID),
            ["finalProwlePushbacksReward"] = amount_of(CURRENCIES.FINAL_PROWLE_PUSHBACK_TOKEN_ID),
        });

        int amount_of(string currency_id) => reward == currency_id ? (int)amount : 0;

        bool is_one_of(string prefix) => reward.StartsWith(prefix, StringComparison.Ordinal);
    }
}
