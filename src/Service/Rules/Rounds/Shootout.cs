using Kelvo.Model;
using Kelvo.Model.Cloud;
using Kelvo.Model.Content;
using Kelvo.Service.Accounts;
using Kelvo.Service.Content;
using Kelvo.Service.Rules.Prowlers;
using static Kelvo.Model.Content.PROWLER_CONTENT;

namespace Kelvo.Service.Rules.Rounds;

/// <summary>One question a day against the prowler of the day, for coins and for nothing but nerves.</summary>
sealed class Shootout(GameContent content, ServiceClock clock, PaidTime paidTime, Progress progress, Collection collection)
{
    // Somebody who opened the screen just before midnight may still begin.
    static readonly TimeSpan afterMidnight = TimeSpan.FromMinutes(10);

    readonly CONFIG_CONTENT config = content.The<CONFIG_CONTENT>();

    public OQS_GAME_START_RESPONSE Start(Account player, OQS_ENDPOINT_PARAMETERS parameters)
    {
        if (Find(player, parameters.prowler_id) is not { } prowler || DayFor(player, prowler) is not { } day)
            return new() { code = OQS_GAME_START_RESPONSE_CODE.PROWLER_NOT_FOUND };

        var state = player.Records.Get<ShootoutState>();
        if (!paidTime.TryBook(player, prowler.Content, day))
        {
            // The game asks again after a lost reply.
            return state.Running == prowler.Content ? new() : new() { code = OQS_GAME_START_RESPONSE_CODE.PROWLER_ALREADY_CHALLENGED };
        }

        player.Records.Get<Deeds>().Shootouts++;
        state.Running = prowler.Content;
        state.Reply = null;
        prowler.Set(OQS_CHALLENGED_KEY, TRUE_STRING);
        prowler.Set(OQS_RESET_EPOCH_KEY, ServiceClock.EpochOf(clock.Now.Date.AddDays(1)));
        ChooseNextSubject(prowler, parameters.active_subject, parameters.next_subject);
        return new();
    }

    public OQS_APPLY_RESULTS_RESPONSE Settle(Account player, OQS_RESULTS_PARAMETERS parameters)
    {
        var state = player.Records.Get<ShootoutState>();
        if (state.Running != parameters.prowler_id || Find(player, state.Running) is not { } prowler)
            return state.Reply ?? new() { code = OQS_APPLY_RESULTS_RESPONSE_CODE.PROWLER_NOT_FOUND };

        var terms = collection.ContentOf(prowler);
        var reply = new OQS_APPLY_RESULTS_RESPONSE
        {
            player_won = parameters.player_won,
            reward_amount = parameters.player_won ? PrizeOf(prowler) : 0,
            reward_currency = (HasRedStars(player) ? terms.oqs_red_stars_reward : terms.oqs_base_reward).Id,
        };
        player.Wallet.Add(reply.reward_currency, reply.reward_amount);
        player.Records.Get<Deeds>().ShootoutsWon += parameters.player_won ? 1 : 0;

        state.Running = "";
        return state.Reply = reply;
    }

    /// <summary>After midnight the prowlers of the day before can be challenged again.</summary>
    public void Reset(Account player)
    {
        foreach (var prowler in collection.Of(player).Where(each => each.Text(OQS_CHALLENGED_KEY) == TRUE_STRING))
        {
            var end = clock.AtMostADayAhead(prowler.Number(OQS_RESET_EPOCH_KEY));
            prowler.Set(OQS_RESET_EPOCH_KEY, end);
            if (end <= clock.Epoch)
                prowler.Set(OQS_CHALLENGED_KEY, FALSE_STRING);
        }
    }

    /// <summary>Next comes what the game has chosen, unless it would be the same again.</summary>
    void ChooseNextSubject(Item prowler, string played, string chosen)
    {
        var subjects = collection.ContentOf(prowler).subjects.Select(subject => subject.ToString()).ToList();
        var active = prowler.Text(OQS_ACTIVE_SUBJECT_KEY);
        var now = subjects.Contains(active) ? active : subjects.Contains(played) ? played : subjects[0];

        string[] used = [prowler.Text(OQS_LAST_USED_SUBJECT_0_KEY), prowler.Text(OQS_LAST_USED_SUBJECT_1_KEY)];
        List<string> lastTwo = [.. used.Where(subjects.Contains).Append(now).TakeLast(2)];

        prowler.Set(OQS_LAST_USED_SUBJECT_0_KEY, lastTwo[0]);
        prowler.Set(OQS_LAST_USED_SUBJECT_1_KEY, lastTwo.ElementAtOrDefault(1) ?? OQS_INVALID_STRING);
        prowler.Set(OQS_ACTIVE_SUBJECT_KEY, subjects.Contains(chosen) && chosen != now ? chosen : subjects.Except(lastTwo).First());
    }

    /// <summary>The day on which the prowler can be challenged now, or none when it isn't its turn.</summary>
    int? DayFor(Account player, Item prowler)
    {
        var weekday = collection.ContentOf(prowler).oqs_active_day;

        // Who is shown the shootout for the first time need not wait for the right day, and developers choose it in the game.
        return IsOn(clock.Now) || player.Records.Get<Deeds>().Shootouts == 0 || GLOBAL.IS_DEVELOPMENT_BUILD ? ServiceClock.DayOf(clock.Now)
            : IsOn(clock.Now - afterMidnight) ? ServiceClock.DayOf(clock.Now - afterMidnight)
            : null;

        // The game's weeks begin on Monday.
        bool IsOn(DateTime moment) => weekday == (DAY_OF_WEEK)(((int)moment.DayOfWeek + 6) % 7);
    }

    /// <summary>By its stars, and once all of them shine perhaps by the red ones.</summary>
    int PrizeOf(Item prowler)
    {
        var (terms, stars, redStars) = (collection.ContentOf(prowler), Collection.StarsOf(prowler), (int)prowler.Number(RED_STARS_KEY));
        return config.oqs_red_star_rewards_enabled && stars == PROWLER_MAX_STARS && redStars > 0
            ? terms.oqs_red_star_rewards[redStars - 1].reward_value
            : terms.oqs_rewards[stars - 1].reward_value;
    }

    /// <summary>Red stars pay only for those who have a slot for them.</summary>
    bool HasRedStars(Account player) =>
        progress.LevelOf(player) >= config.red_star_unlock_level && collection.Of(player).Exists(prowler => prowler.Number(EMPTY_RED_STARS_KEY) > 0);

    static Item? Find(Account player, string prowlerId) => is_prowler_content(prowlerId) ? player.Items.Find(prowlerId) : null;

    sealed class ShootoutState
    {
        /// <summary>The prowler of a question that is not settled.</summary>
        public string Running { get; set; } = "";

        /// <summary>The game asks until it gets an answer, also after a restart: it is answered again, not paid again.</summary>
        public OQS_APPLY_RESULTS_RESPONSE? Reply { get; set; }
    }
}
