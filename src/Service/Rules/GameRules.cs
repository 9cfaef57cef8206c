using Kelvo.Model.Backend;
using Kelvo.Model.Content;
using Kelvo.Service.Accounts;
using Kelvo.Service.Calls;
using Kelvo.Service.Content;

namespace Kelvo.Service.Rules;

/// <summary>The rules of play: who answers what, and what happens around every call.</summary>
public sealed class GameRules : IRules
{
    readonly GameContent content = new();
    readonly Energy energy;
    readonly EnergyRefills refills;
    readonly Shootout shootout;
    readonly LevelUps levelUps;
    readonly Newcomers newcomers;
    readonly MailGifts mail;
    readonly Shop shop;
    readonly Collection collection;
    readonly Action<Endpoints> addEndpoints;

    public GameRules(AccountBook accounts, ServiceClock clock, Random random)
    {
        var progress = new Progress(content);
        var rewards = new Rewards(progress);
        var boards = new Boards(progress);
        collection = new Collection(content);
        energy = new Energy(content, clock);
        var prices = new RoundPrices(energy, clock);
        var redStars = new RedStars(content, collection);

        refills = new EnergyRefills(content, clock);
        shootout = new Shootout(content, clock, progress, collection);
        levelUps = new LevelUps(content, progress, rewards, redStars);
        newcomers = new Newcomers(content, clock, progress, collection);
        mail = new MailGifts(content, rewards);
        shop = new Shop(content, new ShopHours(content, clock, progress));

        addEndpoints = endpoints =>
        {
            var cashBuilder = new CashBuilder(content, progress, prices, boards);
            endpoints.Add("energy_start_cash_builder", cashBuilder.Start);
            endpoints.Add("energy_cash_builder_apply_results_with_params", cashBuilder.Settle);

            var cards = new HeadToHeadCards(content, progress, collection, random);
            var headToHeadStart = new HeadToHeadStart(content, progress, collection, energy, cards, random);
            endpoints.Add("energy_individual_prowle_offers", headToHeadStart.Start);
            endpoints.Add("energy_individual_prowle_change_prowlers", headToHeadStart.Change);

            var headToHead = new HeadToHead(progress, boards);
            endpoints.Add("energy_individual_prowle_offer_chosen", headToHead.Choose);
            endpoints.Add("energy_individual_prowle_apply_results_with_params", headToHead.Settle);

            var final = new FinalRound(content, clock, progress, collection, prices, boards, random);
            endpoints.Add("energy_start_final_prowle", final.Start);
            endpoints.Add("energy_final_prowle_apply_results_with_params", final.Settle);

            endpoints.Add("oqs_game_start_1_1_4", shootout.Start);
            endpoints.Add("oqs_apply_results_1_1_4", shootout.Settle);

            endpoints.Add("buy_energy", refills.Buy);
            endpoints.Add("buy_powerup", new PowerUps(content).Buy);
            endpoints.Add("purchase_virtual_listing_tracked", shop.Buy);

            var cases = new CaseOpening(content, rewards, redStars, random);
            endpoints.Add("open_lootbox", cases.Open);
            endpoints.Add("add_first_prowler_case", cases.AddFirst);

            var growth = new ProwlerGrowth(content, progress, collection, redStars);
            endpoints.Add("prowler_unlock_1_0_2", growth.Unlock);
            endpoints.Add("prowler_rankup_1_0_2", growth.RankUp);
            endpoints.Add("prowler_levelup_1_0_2", growth.LevelUp);
            endpoints.Add("convert_excess_pieces", growth.ConvertExcessPieces);
            endpoints.Add("prowler_red_star_promote_1_4_0", redStars.Promote);

            endpoints.Add("energy_claim_reward", new Goals(content, clock, progress, collection, rewards).Claim);
            endpoints.Add("claim_mail_rewards", mail.Claim);

            var daily = new DailyRewards(content, clock, rewards);
            endpoints.Add("claim_daily_rewards", daily.Claim);
            endpoints.Add("award_daily_rewards", daily.Award);

            endpoints.Add("get_player_stats", new Profile(accounts, progress, collection).Show);
            endpoints.Add("get_leaderboards_1_0_2", boards.Show);

            endpoints.Add("milestone_calendar", LiveEvents.ShowCalendar);
            endpoints.Add("milestone_claim_score_rewards", LiveEvents.ClaimScoreRewards);
            endpoints.Add("milestone_leaderboard", LiveEvents.ShowBoard);
            endpoints.Add("get_battle_pass", LiveEvents.ShowPass);
            endpoints.Add("claim_battle_pass_rewards", LiveEvents.ClaimPassRewards);
            endpoints.Add("apply_battle_pass_tokens", LiveEvents.ApplyPassTokens);
        };
    }

    public IReadOnlyDictionary<string, ContentObject> Content => content.All;

    public MailRewards WelcomeGift => mail.Welcome;

    public void AddTo(Endpoints endpoints) => addEndpoints(endpoints);

    public void SetUp(Account player) => newcomers.SetUp(player);

    public void Repair(Account player) => newcomers.Repair(player);

    public bool IsNewcomer(Account player) => newcomers.IsOne(player);

    public void Begin(Account player)
    {
        energy.Settle(player);
        refills.Reset(player);
        shootout.Reset(player);
    }

    public void Conclude(Account player)
    {
        levelUps.Pay(player);
        player.Document.Standing.CollectionPower = collection.Of(player).Sum(collection.PowerOf);
    }

    public void Grant(Account player, MailRewards rewards) => mail.Give(player, rewards);

    public StoreView ShowStore(Account player, string storeId) => shop.Show(player, storeId);

    public IReadOnlyList<TimedEventView> ShowEvents(Account player) => LiveEvents.Show();
}
