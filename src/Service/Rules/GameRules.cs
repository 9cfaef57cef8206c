/*
 * Builds the objects that hold the rules, joins them to each other and lists which method answers
 * which endpoint. The constructor does all the wiring, and AddTo passes the list on. Around a
 * call, Begin first brings the player up to the present, and Conclude afterwards pays for levels
 * and works out the collection's power. The remaining methods hand their work to one of the
 * objects, or join what events and battle pass have to show.
 */
using Kelvo.Model;
using Kelvo.Model.Backend;
using Kelvo.Model.Content;
using Kelvo.Service.Accounts;
using Kelvo.Service.Calls;
using Kelvo.Service.Content;
using Kelvo.Service.Rules.Events;
using Kelvo.Service.Rules.Gifts;
using Kelvo.Service.Rules.Leagues;
using Kelvo.Service.Rules.Pass;
using Kelvo.Service.Rules.Prowlers;
using Kelvo.Service.Rules.Rounds;
using Kelvo.Service.Rules.Trade;

namespace Kelvo.Service.Rules;

/// <summary>The rules of play: who answers what, and what happens around every call.</summary>
public sealed class GameRules : IRules
{
    readonly GameContent content = new();
    /// <summary>
    /// From here on, fields hold what the methods below the constructor use. Other rules are locals
    /// there and live on through the delegates in the answers and through the objects that were
    /// given them.
    /// </summary>
    readonly ServiceClock clock;
    readonly Collection collection;
    readonly PaidTime paidTime;
    readonly RunningEvents events;
    readonly Milestones milestones;
    readonly BattlePass pass;
    readonly Energy energy;
    readonly EnergyRefills refills;
    readonly RoundPrices prices;
    readonly Shootout shootout;
    readonly LevelUps levelUps;
    readonly Goals goals;
    readonly LeagueWeeks leagues;
    readonly Newcomers newcomers;
    readonly MailGifts mail;
    readonly Announcements announcements;
    readonly Shop shop;
    readonly Dictionary<string, Delegate> answers;

    /// <summary>
    /// The order of the lines matters, as objects receive their partners when they are made. A
    /// local that is used too early does not compile, but a field that is read too early is still
    /// null and would be passed on as such.
    /// </summary>
    public GameRules(AccountBook accounts, ServiceClock clock, Random random)
    {
        this.clock = clock;
        var progress = new Progress(content);
        collection = new Collection(content);
        var rivalCollections = new RivalCollections(content, collection);
        var rivals = new Rivals(content, rivalCollections);
        var ranking = new Ranking(progress);
        leagues = new LeagueWeeks(content, clock, progress, rivals, ranking);
        var boards = new Boards(leagues, rivals, ranking);
        var seasons = new Seasons(content);
        var passBook = new PassBook(content, clock, seasons, progress);
        var rewards = new Rewards(progress, passBook);
        newcomers = new Newcomers(content, clock);
        mail = new MailGifts(content, clock, rewards);

        paidTime = new PaidTime(clock);
        // One calendar serves running events, milestones and the guide, so a week is made once and
        // they all speak of the same events.
        var calendar = new EventCalendar(content);
        events = new RunningEvents(content, clock, calendar, progress);
        announcements = new Announcements(content, clock, progress, events, mail);
        // Stands between the running events, which it asks what counts, and Energy, which reports
        // spent energy to it because that can score in a milestone.
        var scores = new Scores(events);
        milestones = new Milestones(clock, calendar, progress, rewards);
        pass = new BattlePass(clock, seasons, passBook, progress, rewards);
        energy = new Energy(content, clock, paidTime, scores);
        refills = new EnergyRefills(content, clock, paidTime, events);
        prices = new RoundPrices(energy, clock);
        var cashBuilder = new CashBuilder(content, progress, prices, boards, events, scores);
        var redStars = new RedStars(content, collection);
        var growth = new ProwlerGrowth(content, progress, collection, redStars);
        var cards = new HeadToHeadCards(content, clock, progress, collection, growth, events, random);
        var headToHeadStart = new HeadToHeadStart(content, progress, collection, energy, cards, events, random);
        var headToHead = new HeadToHead(progress, boards, scores);
        var final = new FinalRound(content, clock, progress, collection, prices, boards, events, scores, random);
        shootout = new Shootout(content, clock, paidTime, progress, collection);

        var cases = new CaseOpening(content, rewards, redStars, random);
        shop = new Shop(content, new ShopHours(content, clock, progress, seasons, passBook));
        levelUps = new LevelUps(content, progress, rewards, redStars);
        goals = new Goals(content, clock, paidTime, progress, collection, passBook, rewards);
        var daily = new DailyRewards(content, clock, paidTime, progress, rewards);

        // The methods take different parameters, so they are kept as plain delegates, each bound
        // to its object unless it is static. Names are compared exactly, with case and version
        // ending. A name that is written twice raises no error: the later answer replaces the
        // earlier one.
        answers = new()
        {
            ["energy_start_cash_builder"] = cashBuilder.Start,
            ["energy_cash_builder_apply_results_with_params"] = cashBuilder.Settle,
            ["energy_individual_prowle_offers"] = headToHeadStart.Start,
            ["energy_individual_prowle_change_prowlers"] = headToHeadStart.Change,
            ["energy_individual_prowle_offer_chosen"] = headToHead.Choose,
            ["energy_individual_prowle_apply_results_with_params"] = headToHead.Settle,
            ["energy_start_final_prowle"] = final.Start,
            ["energy_final_prowle_apply_results_with_params"] = final.Settle,
            ["oqs_game_start_1_1_4"] = shootout.Start,
            ["oqs_apply_results_1_1_4"] = shootout.Settle,

            ["buy_energy"] = refills.Buy,
            ["buy_powerup"] = new PowerUps(content).Buy,
            ["purchase_virtual_listing_tracked"] = shop.Buy,
            ["open_lootbox"] = cases.Open,
            ["add_first_prowler_case"] = cases.AddFirst,

            ["prowler_unlock_1_0_2"] = growth.Unlock,
            ["prowler_rankup_1_0_2"] = growth.RankUp,
            ["prowler_levelup_1_0_2"] = growth.LevelUp,
            ["prowler_red_star_promote_1_4_0"] = redStars.Promote,
            ["convert_excess_pieces"] = growth.ConvertExcessPieces,

            ["energy_claim_reward"] = goals.Claim,
            ["claim_daily_rewards"] = daily.Claim,
            ["award_daily_rewards"] = daily.Award,
            ["claim_mail_rewards"] = mail.Claim,

            ["get_player_stats"] = new Profile(accounts, progress, collection, new RivalProfiles(progress, rivalCollections, rivals, leagues)).Show,
            ["get_leaderboards_1_0_2"] = boards.Show,
            ["milestone_calendar"] = new EventGuide(clock, calendar, milestones).Show,
            ["milestone_claim_score_rewards"] = milestones.Claim,
            ["milestone_leaderboard"] = EventGuide.ShowBoard,
            ["get_battle_pass"] = pass.Show,
            ["claim_battle_pass_rewards"] = pass.Claim,
            ["apply_battle_pass_tokens"] = pass.ApplyTokens,
        };

        // What follows exists in development builds only, so an endpoint for normal play has to be
        // listed above.
        if (!GLOBAL.IS_DEVELOPMENT_BUILD)
            return;

        var prowlers = new ProwlerCheats(content, collection, growth);
        answers["cheat_unlock_prowler"] = prowlers.Unlock;
        answers["cheat_lock_prowler"] = prowlers.Lock;
        answers["cheat_set_prowler_rank"] = prowlers.SetRank;
        answers["cheat_add_excess_pieces"] = prowlers.AddExcessPieces;
        answers["send_mail_to_self"] = mail.SendTest;
        answers["cheat_set_all_calendars_unclaimed_today"] = daily.ForgetToday;
        answers["cheat_reset_all_calendars"] = daily.Reset;
    }

    // Reading it twice is cheaper than copying it, and the second time takes no more than a frame.
    public IReadOnlyDictionary<string, ContentObject> Content { get; } = new GameContent().All;

    public MailRewards WelcomeGift => mail.Welcome;

    /// <summary>
    /// Passes on whatever the constructor has gathered, so an answer added to the dictionary needs
    /// no further step here.
    /// </summary>
    public void AddTo(Endpoints endpoints)
    {
        foreach (var (endpoint, answer) in answers)
            endpoints.Add(endpoint, answer);
    }

    public void SetUp(Account player) => newcomers.SetUp(player);

    public void Repair(Account player) => newcomers.Repair(player);

    public bool IsNewcomer(Account player) => Newcomers.IsOne(player);

    /// <summary>Days, weeks and seasons all end at midnight.</summary>
    public DateTime NextChange => clock.Now.Date.AddDays(1);

    /// <summary>
    /// Time is settled here before the call's own answer looks at the player, so that answers can
    /// rely on energy, prices and goals that fit the present moment.
    /// </summary>
    public void Begin(Account player)
    {
        // Has to be first: Energy.Settle on the next line already asks PaidTime for the player's
        // next moment or tells it what was paid.
        paidTime.Begin(player);
        // Without this, points that are due would be missing from the wallet: with 3 points there
        // and 2 due, a round that costs 5 would be refused.
        energy.Settle(player);
        refills.Reset(player);
        prices.Reset(player);
        shootout.Reset(player);
        goals.BeginDay(player);
        leagues.BringUpToDate(player);
        // May run at every call: an event whose review time has passed is marked as settled and
        // skipped from then on, until it scores again.
        milestones.SendForgotten(player);
        // Comes after the steps that can send mail, such as the one above, so that the box is
        // tidied with the new mail in it.
        player.Mail.TidyUp();
    }

    public void Conclude(Account player)
    {
        // Pays before the power is summed, because what a level brings, red stars among it, can
        // change the collection.
        levelUps.Pay(player);
        // Summed afresh from all prowlers instead of being adjusted, so no rule has to report a
        // change: powers of 100, 150 and 50 give 300.
        player.Document.Standing.CollectionPower = collection.Of(player).Sum(collection.PowerOf);
    }

    public void Grant(Account player, MailRewards rewards) => mail.Give(player, rewards);

    public StoreView ShowStore(Account player, string storeId) => shop.Show(player, storeId);

    /// <summary>
    /// Takes ShownTo and not For, so events whose requirements the player does not meet are listed
    /// as well. Those of the battle pass come last.
    /// </summary>
    public IReadOnlyList<TimedEventView> ShowEvents(Account player) =>
        [.. events.ShownTo(player).Select(each => milestones.Show(player, each).event_view), .. pass.ShowEvents(player)];

    /// <summary>
    /// Puts one piece of text per event in the same order as ShowEvents. An event without a score
    /// gives only its id; a score that goes from 10 to 20 changes "10 0" into "20 0" after the id,
    /// so a change shows without any view being built.
    /// </summary>
    public string SummariseEvents(Account player) =>
        string.Concat([.. events.ShownTo(player).Select(each => Milestones.Summarise(player, each)), pass.Summarise(player)]);

    public IReadOnlyList<AnnouncementView> ShowAnnouncements(Account player) => announcements.ShowTo(player);

    public string SummariseAnnouncements(Account player) => announcements.SummariseFor(player);

    public void ReadAnnouncement(Account player, string id) => announcements.Read(player, id);

    public void ClaimAnnouncement(Account player, string id) => announcements.Claim(player, id);
}
