/*
 * Plays whole days against the service without playing out a single question. PlayDay sets the
 * clock for each visit and calls PlayRound, which tries the kinds of rounds in turn until the
 * service accepts one. PaperRounds decides who wins the larger rounds, the service is told the
 * result, and Settle then claims and spends what came of it. The Plays and Buys methods return
 * whether the service agreed, not whether the player won. Goals and records go to the shared save
 * document, results to Tally.
 */
using Kelvo.Game;
using Kelvo.Model.Cloud;
using Kelvo.Model.Content;
using Kelvo.Model.Player;
using Kelvo.Service.Accounts;
using Kelvo.Service.Content;
using Kelvo.Tests.Service;
using static Kelvo.Model.Content.CURRENCIES;

namespace Kelvo.Benchmarks;

/// <summary>Somebody who plays every day: takes what is there, plays the day's rounds, and spends what they bring.</summary>
sealed class DailyPlayer : IDisposable
{
    const int FirstHour = 8;
    const int HoursAwake = 14;
    const int MostHeadStarts = PROWLER_OFFERS_CONTENT.PARAMETERS.MAX_HEADSTARTS;
    const int LevelOfShootout = 10;
    const int DifficultyOfShootout = 2;
    const string FirstProwler = "Drusk";

    static readonly GameContent content = new();
    static readonly RESULTS_CONTENT stakes = content.The<RESULTS_CONTENT>();
    static readonly XP_LEVELS_CONTENT levels = content.The<XP_LEVELS_CONTENT>();
    static readonly PROWLER_LEVELS_AND_STARS_CONTENT stars = content.The<PROWLER_LEVELS_AND_STARS_CONTENT>();
    /// <summary>
    /// The order matters: PlaysHeadToHead turns the offer of the habits into an index here, so 0
    /// has to be the low one.
    /// </summary>
    static readonly string[] offers = [RESULTS_CONTENT.LOW_OFFER_KEY, RESULTS_CONTENT.STARTING_OFFER_KEY, RESULTS_CONTENT.HIGH_OFFER_KEY];
    static readonly List<PROWLE_LISTING_CONTENT> casesForCoins =
        [.. content.Every<PROWLE_LISTING_CONTENT>().Where(each => each.price.symbol.StartsWith(CASE_PREFIX, StringComparison.Ordinal))];

    readonly Habits habits;
    readonly PaperRounds rounds;
    readonly CountedGoals goals;
    readonly WrittenRecords records = new();
    readonly Random chance;
    readonly DateTimeOffset firstDay;
    /// <summary>
    /// Rounds of this visit still to come, with the current one included. ChooseMultiplier holds
    /// back one energy for each.
    /// </summary>
    int roundsLeft;
    /// <summary>
    /// Set at the start of a day and cleared by the first cash builder that the service accepts.
    /// </summary>
    bool needsCashBuilder;

    public DailyPlayer(Habits habits, PaperRounds rounds, DateTimeOffset firstDay, int seed)
    {
        (this.habits, this.rounds, this.firstDay) = (habits, rounds, firstDay);
        chance = new Random(seed);
        Service = new RulesPlayer(seed, firstDay);
        // This clears the user data of the one save manager, so a new player wipes the document
        // that an earlier one was writing to. Play one to the end before creating the next.
        goals = new CountedGoals(Service);
        Service.Call<object>("player_signed_in_1_2_1",
            ("welcome_mail_subject", Mailbox.Text("WELCOME_MAIL")), ("welcome_mail_body", Mailbox.Text("WELCOME_MAIL_TEXT")));
    }

    public RulesPlayer Service { get; }

    public Tally Tally { get; } = new();

    /// <summary>
    /// Covers the latest PlayDay, not the whole life of the player.
    /// </summary>
    public double MeanCallMilliseconds { get; private set; }

    public int Level => STAGE_DATA.get_player_level_from_player_xp(Service.Xp);

    /// <summary>The price of a head-to-head on the newest stage.</summary>
    public long Cost => STAGE_DATA.get_cash_needed_to_play_stage(NewestStage);

    STAGE_ID NewestStage => STAGE_DATA.get_stage_for_level(Level);

    /// <param name="day">From 0.</param>
    public void PlayDay(int day)
    {
        // Both counters run on from day to day. Their values now are taken off at the end to get
        // the mean of this day.
        var (calls, time) = (Service.Calls, Service.TimeOfCalls);
        needsCashBuilder = true;
        for (var visit = 0; visit < habits.Visits; visit++)
        {
            // Visits spread over the hours awake, and the last one falls at their end: two visits
            // come 15 and 22 hours after the start of the day. The rounds and the service must
            // share the same time.
            rounds.Now = Service.Now = firstDay.AddDays(day).AddHours(FirstHour + HoursAwake * (visit + 1.0) / habits.Visits);
            if (visit == 0)
                goals.BeginDay();

            // A newcomer is led through the first rounds before there is anything else.
            var hasArrived = false;
            // Whole numbers are divided, so 10 rounds in 3 visits make 3 each and the tenth is not
            // played.
            for (roundsLeft = habits.Rounds / habits.Visits; roundsLeft > 0; roundsLeft--)
            {
                // Asked before each round until a prowler is there, since a newcomer gets the
                // first one inside PlaysHeadToHead. After that it happens once a visit.
                if (!hasArrived && Service.Prowlers.Any())
                {
                    TakePresents();
                    hasArrived = true;
                }

                if (!PlayRound())
                    Tally.RoundsMissed++;
                Settle();
            }
            ClaimEvents();
        }
        PlayShootout();
        Settle();
        // The surplus is judged after the last rewards are in, and the document is saved after the
        // last goal has moved.
        SpendSurplus();
        goals.Save();
        MeanCallMilliseconds = (Service.TimeOfCalls - time).TotalMilliseconds / (Service.Calls - calls);
    }

    public void Dispose() => Service.Dispose();

    /// <summary>What the game asks for when it starts, and what waits for the player.</summary>
    void TakePresents()
    {
        Service.Call<LEADERBOARD_RESPONSE>("get_leaderboards_1_0_2");
        Service.Call<DAILY_REWARDS_RESPONSE>("claim_daily_rewards", ("local_time_offset_minutes", 0));
        Service.Call<GENERIC_RESPONSE>("award_daily_rewards");
        goals.ClaimPresents();
        // Copied first, because the messages are claimed while the loop walks through them.
        foreach (var message in Service.Account.Mail.Messages.Where(each => each.ClaimedTimeMs == 0 && each.Rewards.Currencies.Count > 0).ToArray())
            Service.Call<MESSAGE_CLAIM_RESPONSE>("claim_mail_rewards", ("id", message.Id));
        Settle();
    }

    /// <summary>What everybody does after a round: claims, opens cases, grows prowlers.</summary>
    void Settle()
    {
        // The first claim brings what can be spent below. Opening cases and growing prowlers move
        // goals on as well, and the second claim takes those rewards, which then wait for the next
        // Settle to be spent.
        goals.Claim();
        OpenCases();
        GrowProwlers();
        goals.Claim();
    }

    void ClaimEvents()
    {
        var calendar = Service.Call<MILESTONE_CALENDAR_RESPONSE>("milestone_calendar");
        // Events that are over are included, so steps reached in the last rounds are still
        // collected.
        foreach (var milestone in calendar.running_events.Concat(calendar.done_events).Select(each => each.event_view))
        {
            if (milestone.ScoreRewards.Exists(step => step.Earned && !step.Claimed))
                Tally.MilestoneSteps += Service.Call<MILESTONE_CLAIM_SCORE_REWARDS_RESPONSE>("milestone_claim_score_rewards", ("event_id", milestone.Id)).claimed_reward_ids.Count;
        }

        if (Service.Call<GET_BATTLE_PASS_RESPONSE>("get_battle_pass").code == GET_BATTLE_PASS_RESPONSE_CODE.SUCCESS)
            Service.Call<BATTLE_PASS_CLAIM_REWARDS_RESPONSE>("claim_battle_pass_rewards",
                ("parameter", new BATTLE_PASS_CLAIM_REWARDS_PARAMETER { pass_type = BATTLE_PASS_CLAIM_REWARDS_PARAMETER.PASS_TYPE.ALL }));
    }

    void OpenCases()
    {
        foreach (var listing in casesForCoins)
        {
            // Each purchase lowers the balance. A refusal has to end the loop too, or it would ask
            // for ever with the same coins.
            while (Service[listing.price.symbol] >= listing.price.amount && Buys(listing.Id))
            {
            }
        }

        foreach (var _ in Service.OpenCases())
        {
            Tally.Cases++;
            CountedGoals.Count(ACHIEVEMENT_ID.DAILY4_GET_LUCKY);
        }
    }

    /// <summary>The final round as soon as no more head starts can be won, one cash builder a day, else head-to-heads.</summary>
    bool PlayRound() =>
        (Service[HEADSTARTS_ID] == MostHeadStarts && PlaysFinal())
        || ((needsCashBuilder || Service.Cash < Cost) && PlaysCashBuilder())
        || PlaysHeadToHead()
        || PlaysFinal()
        || PlaysCashBuilder();

    bool PlaysCashBuilder()
    {
        if (Service.StartCashBuilder() != CASH_BUILDER_START_RESPONSE_CODE.SUCCESS)
            return false;

        // Cleared after the start was accepted, so a refused one stays due for the next round.
        needsCashBuilder = false;
        // The usual result shifted by -2 to 2: an average of 7.4 with a shift of 2 gives 9, and an
        // average of 1 with -2 is held at 0.
        var right = Math.Max(0, (int)Math.Round(habits.Player.CashBuilder + chance.Next(-2, 3)));
        WrittenRecords.CountWinnings(Service.SettleCashBuilder(right).winnings, ref CountedGoals.Document.cash_builder_max_win);
        // The wrong answers follow from the share of right ones: 6 right at a share of 0.75 make 8
        // answers, so 2 were wrong.
        records.CountAnswers(right, wrong: (int)(right / habits.Player.Share) - right);
        CountedGoals.Count(ACHIEVEMENT_ID.DAILY1_IN_THE_MONEY);
        CountedGoals.Count(ACHIEVEMENT_ID.ACH1_COMPLETE_CASH_BUILDERS);
        return true;
    }

    bool PlaysHeadToHead()
    {
        // Remembered before the prowler is fetched, since afterwards the question would be
        // answered differently.
        var isFirst = !Service.Prowlers.Any();
        if (isFirst)
            GetFirstProwler();

        // The last unlocked stage that the cash can pay for. INVALID stands for none, and
        // PlayRound then goes on to another kind of round.
        var stage = STAGE_DATA.get_unlocked_stages(Level).LastOrDefault(each => STAGE_DATA.get_cash_needed_to_play_stage(each) <= Service.Cash, STAGE_ID.INVALID);
        if (stage == STAGE_ID.INVALID)
            return false;

        var cost = STAGE_DATA.get_cash_needed_to_play_stage(stage);
        var before = Service.Cash;
        // The multiplier is the last in the list that passes its tests, and 1 passes them all.
        // With 3 rounds left, a multiplier of 5 needs at least 8 energy, besides the limit on the
        // cash staked. The cash is read before this call, as the difference is what the goal
        // counts as spent.
        if (Service.StartHeadToHead(stage.ToString(), ChooseMultiplier(cost)) != INDIVIDUAL_PROWLE_OFFERS_RESPONSE_CODE.SUCCESS)
            return false;

        CountedGoals.Document.last_played_stage = stage;
        CountedGoals.Count(ACHIEVEMENT_ID.DAILY2_THE_PROWLE_IS_ON);
        CountedGoals.Count(ACHIEVEMENT_ID.ACH7_SPEND_CASH, before - Service.Cash);

        // Daring moves one offer up. Habits that begin at the highest offer must therefore have
        // Dares at 0, or the index leaves the list.
        var offer = chance.NextDouble() < habits.Dares ? habits.Offer + 1 : habits.Offer;
        var key = offers[(int)offer];
        // Takes the normal card that pays most at the chosen offer. The amounts are text, so they
        // are parsed: as text, 900 would beat 10000.
        var card = Service.Cards.Where(each => each.Properties[RESULTS_CONTENT.OFFER_TYPE_KEY] == nameof(RESULTS_CONTENT.OFFER_TYPE.NORMAL))
            .MaxBy(each => long.Parse(each.Properties[key]))!;
        Service.Choose(card, key);

        // The first one can't be lost.
        var wins = rounds.WinsHeadToHead(habits.Player, offer, PayerFor(POWERUP_TYPE.INDIVIDUAL_PROWLE_PUSHBACK)) || isFirst;
        // The answers are read after WinsHeadToHead has run. It stands to the left of isFirst so
        // that it runs even when the win is certain.
        var winnings = Service.SettleHeadToHead(wins, rounds.RightAnswers).winnings;
        records.CountAnswers(rounds.RightAnswers, rounds.WrongAnswers);
        // The record takes the card's high offer, whichever offer was chosen.
        Record(WrittenRecords.Against(card.Properties["prowler_id"], Service.Now), wins, long.Parse(card.Properties[RESULTS_CONTENT.HIGH_OFFER_KEY]));
        CountedGoals.Document.get_individual_prowle_game_results_data(offer).add_game_result(wins);
        Tally.HeadToHeads.Add(wins);
        if (wins)
        {
            CountedGoals.Count(ACHIEVEMENT_ID.ACH2_WIN_PROWLES);
            WrittenRecords.CountWinnings(winnings, ref CountedGoals.Document.individual_prowle_max_win);
        }
        return true;
    }

    /// <summary>
    /// Wins are counted from the prowler's side, so a win of the player adds 0.
    /// </summary>
    static void Record(PROWLER_GAME_STATS record, bool playerWins, long highestOffer)
    {
        record.appears_the_prowle++;
        record.wins_the_prowle += playerWins ? 0 : 1;
        record.highest_offer = Math.Max(record.highest_offer, highestOffer);
    }

    void GetFirstProwler()
    {
        // The case has to be opened before the unlock, which needs its contents. It is opened
        // directly on the service and so appears neither in the tally nor in the goal for cases.
        Service.ChooseFirstCase("uk");
        Service.OpenCases();
        Unlock(FirstProwler);
    }

    /// <summary>The most that the energy allows, without staking too much at once.</summary>
    int ChooseMultiplier(long cost) => stakes.energy_multipliers.Last(multiplier =>
        multiplier == 1
        || (multiplier * cost <= Service.Cash * habits.LargestShareStaked
            && Service.Energy >= multiplier + roundsLeft
            && (Array.IndexOf(stakes.energy_multipliers, multiplier) < stakes.min_index_for_max_energy_allowed
                || Service.Energy >= multiplier * stakes.max_energy_allowed_factor)));

    bool PlaysFinal()
    {
        var round = Service.StartFinal();
        if (round.code != FINAL_PROWLE_START_RESPONSE_CODE.SUCCESS)
            return false;

        CountedGoals.Count(ACHIEVEMENT_ID.DAILY3_FINAL_SHOWDOWN);
        // The purchase is tried only by players with that habit, and a refusal simply adds nothing
        // to the head starts already won.
        var headStarts = (int)round.headstarts + (habits.BuysHeadStart && Buys(POWERUP_TYPE.FINAL_PROWLE_HEADSTART, 0, GOLD_ID) ? 1 : 0);
        var wins = rounds.WinsFinal(habits.Player, headStarts, round.game_difficulty, PayerFor(POWERUP_TYPE.FINAL_PROWLE_PUSHBACK));
        WrittenRecords.CountWinnings(Service.SettleFinal(wins, rounds.RightAnswers).winnings, ref CountedGoals.Document.final_prowle_max_win);
        records.CountAnswers(rounds.RightAnswers, rounds.WrongAnswers);
        CountedGoals.Document.final_prowle_game_results_data.add_game_result(wins);
        // The finals are shared out among the prowlers in turn: with 4 of them, the sixth final
        // has a count of 5 and goes to index 1. At least one prowler must be owned, and the result
        // is added to the tally afterwards.
        var record = WrittenRecords.Against(Service.Prowlers.ElementAt(Tally.Finals.Count % Service.Prowlers.Count()), Service.Now);
        record.appears_the_final_prowle++;
        record.wins_the_final_prowle += wins ? 0 : 1;
        Tally.Finals.Add(wins);
        if (wins)
        {
            CountedGoals.Count(ACHIEVEMENT_ID.DAILY7_VICTORIOUS_CHAMPION);
            CountedGoals.Count(ACHIEVEMENT_ID.ACH3_WIN_FINAL_PROWLES);
        }
        return true;
    }

    /// <summary>Pays for push-backs of one round, with tokens as long as there are any.</summary>
    Func<bool> PayerFor(POWERUP_TYPE type)
    {
        // Lives as long as the returned function, so each round needs a new payer to start from 0
        // again.
        var bought = 0;
        var (token, most) = type == POWERUP_TYPE.INDIVIDUAL_PROWLE_PUSHBACK
            ? (PROWLE_PUSHBACK_TOKEN_ID, Habits.PushBacksOnLadder)
            : (FINAL_PROWLE_PUSHBACK_TOKEN_ID, Habits.PushBacksInFinal);
        return () =>
        {
            // The currency is chosen anew for each push-back: with one token left, the first costs
            // the token and the second gold. The service is told how many were bought before.
            if (bought == most || !Buys(type, bought, Service[token] > 0 ? token : GOLD_ID))
                return false;

            bought++;
            CountedGoals.Count(ACHIEVEMENT_ID.ACH13_PUSH_BACK_PROWLER);
            return true;
        };
    }

    /// <summary>
    /// Gold is touched only while the balance before the purchase is at least GoldKept. Tokens have
    /// no such limit.
    /// </summary>
    bool Buys(POWERUP_TYPE type, int bought, string currency) =>
        (currency != GOLD_ID || Service[GOLD_ID] >= habits.GoldKept)
        && Service.Call<BUY_POWERUP_RESPONSE>("buy_powerup", ("parameters", new BUY_POWERUP_PARAMS((int)type, bought, 0, currency))).code
            == BUY_POWERUP_RESPONSE_CODE.SUCCESS;

    void PlayShootout()
    {
        // .NET starts the week with Sunday as 0, here Monday is 0: Monday turns from 1 to 0,
        // Sunday from 0 to 6.
        var today = (PROWLER_CONTENT.DAY_OF_WEEK)(((int)Service.Now.DayOfWeek + 6) % 7);
        if (Level < LevelOfShootout || Service.Prowlers.FirstOrDefault(each => Terms(each).oqs_active_day == today) is not { } prowler)
            return;

        var subjects = Terms(prowler).subjects;
        if (Service.Call<OQS_GAME_START_RESPONSE>("oqs_game_start_1_1_4",
            ("oqs_parameters", new OQS_ENDPOINT_PARAMETERS(prowler, $"{subjects[0]}", [], "", 0, $"{subjects[1]}"))).code != OQS_GAME_START_RESPONSE_CODE.SUCCESS)
            return;

        // One question decides it, so the number of right answers is 1 or 0. The goal below counts
        // the attempt, won or lost.
        var wins = habits.Player.Knows(DifficultyOfShootout);
        Service.Call<OQS_APPLY_RESULTS_RESPONSE>("oqs_apply_results_1_1_4", ("oqs_parameters", new OQS_RESULTS_PARAMETERS(prowler, wins, wins ? 1 : 0)));
        CountedGoals.Count(ACHIEVEMENT_ID.DAILY14_OQS_CHALLENGED);
    }

    /// <summary>New prowlers first, then stars, then levels, of the weakest one each time.</summary>
    void GrowProwlers()
    {
        foreach (var prowler in content.Every<PROWLER_CONTENT>())
        {
            if (!Service.Items(prowler.Id).Any())
            {
                if (Service[prowler.prowler_pieces.Id] >= stars.get_prowler_unlock_pieces(prowler.min_stars) && CanSpare(stars.get_prowler_unlock_cost(prowler.min_stars)))
                    Spend(() => Unlock(prowler.nickname));
                // A prowler unlocked just now gets no stars in this pass. The next Settle looks at
                // it again.
                continue;
            }

            // The rank is read again on each pass, because a success has raised it. At rank 3 the
            // pieces and cash of rank 4 are needed. The maximum, a lack of either, or a refusal
            // ends the loop.
            while (Number(prowler.Id, PROWLER_CONTENT.STARS_KEY) is var rank && rank < stars.get_max_star_rank()
                && stars.get_star_rank(rank + 1) is var next && Service[prowler.prowler_pieces.Id] >= next.pieces_required && CanSpare(next.cash_required)
                && Spend(() => Service.Call<PROWLER_RANKUP_RESPONSE>("prowler_rankup_1_0_2", ("parameters", new PROWLER_RANKUP_PARAMETERS(prowler.Id, rank))).code == PROWLER_RANKUP_RESPONSE_CODE.SUCCESS))
                CountedGoals.Count(ACHIEVEMENT_ID.ACH8_RANK_UP_PROWLERS);

            // One red star at most per pass, bounded by the empty ones and the stars: with 1 red,
            // 3 empty and 2 stars, one more is possible.
            if (Number(prowler.Id, PROWLER_CONTENT.RED_STARS_KEY) < Math.Min(Number(prowler.Id, PROWLER_CONTENT.EMPTY_RED_STARS_KEY), Number(prowler.Id, PROWLER_CONTENT.STARS_KEY)))
                Service.Call<PROWLER_RED_STAR_PROMOTE_RESPONSE>("prowler_red_star_promote_1_4_0", ("parameters", new PROWLER_RED_STAR_PROMOTE_PARAMETERS(prowler.Id)));
        }

        // The weakest is sought again after each level, so the prowlers rise together and none
        // passes the player's level. If the weakest can't be paid for, no other is tried.
        while (Service.Prowlers.MinBy(LevelOf) is { } weakest && LevelOf(weakest) is var level && level < Level
            && Service[PROWLER_XP_ID] >= levels.xp_for_next_level(level) && CanSpare(levels.cost_for_next_level(level))
            && Spend(() => Service.LevelUp(Terms(weakest).nickname, level + 1) == PROWLER_LEVELUP_RESPONSE_CODE.SUCCESS))
            CountedGoals.Count(ACHIEVEMENT_ID.DAILY8_POWER_UP);
    }

    bool Unlock(string nickname)
    {
        if (Service.Unlock(nickname) != PROWLER_UNLOCK_RESPONSE_CODE.SUCCESS)
            return false;

        WrittenRecords.Against($"items.prowlers.{nickname}", Service.Now);
        return true;
    }

    void SpendSurplus()
    {
        // The case is tried only when the gold is refused. Both refused, or cash down to the
        // limit, ends the loop.
        while (Service.Cash > Habits.CashSpentAbove * Cost
            && (Spend(() => Buys($"listings.gold_for_cash_{NewestStage}")) || Spend(() => Buys($"listings.city_case_cash_{NewestStage}"))))
        {
        }

        while (Service[GOLD_ID] > Habits.GoldSpentAbove && Buys("listings.premium_case_gold"))
        {
        }
        // Opens what was just bought. Pieces from these cases wait for the next Settle.
        OpenCases();
    }

    /// <summary>
    /// What remains must still cover CashKept head-to-heads on the newest stage: at a cost of 1000
    /// and 2 kept, 5000 cash allows spending 3000.
    /// </summary>
    bool CanSpare(long cash) => Service.Cash - cash >= Habits.CashKept * Cost;

    /// <summary>
    /// Measures the price by the cash before and after, so callers need not know it. A refused
    /// purchase counts nothing.
    /// </summary>
    bool Spend(Func<bool> purchase)
    {
        var before = Service.Cash;
        if (!purchase())
            return false;

        CountedGoals.Count(ACHIEVEMENT_ID.ACH7_SPEND_CASH, before - Service.Cash);
        return true;
    }

    /// <summary>
    /// The shop wants the name without its prefix. It is cut by length and not checked, so each id
    /// passed in must begin with it.
    /// </summary>
    bool Buys(string listing) => Service.Buy("shop", listing["listings.".Length..]).code == PURCHASE_VIRTUAL_LISTING_RESPONSE_CODE.SUCCESS;

    public int LevelOf(string prowler) => Number(prowler, PROWLER_CONTENT.LEVEL_KEY);

    /// <summary>
    /// Throws for a prowler that is not owned or lacks the property, so callers first make sure it
    /// is there.
    /// </summary>
    int Number(string prowler, string property) => int.Parse(Service.Items(prowler).First().Properties[property]);

    static PROWLER_CONTENT Terms(string prowler) => content.Find<PROWLER_CONTENT>(prowler)!;
}
