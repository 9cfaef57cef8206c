/*
 * Implements IRules with a handful of endpoints whose effects are easy to count in coins and hats.
 * AddTo ties each endpoint to a private method, which changes the wallet, items or records of the
 * account it is given. Settable properties let a test provoke failures, add currencies or set the
 * next change. What the tests do not need, such as the store, events and announcements, answers
 * with nothing.
 */
using Kelvo.Model.Backend;
using Kelvo.Model.Cloud;
using Kelvo.Model.Content;
using Kelvo.Service;
using Kelvo.Service.Accounts;
using Kelvo.Service.Calls;

namespace Kelvo.Tests.Service;

/// <summary>Just enough rules to see what the service itself does: coins that can be earned, spent and lost half-way.</summary>
sealed class SmallRules : IRules
{
    public const string Coins = "coins";
    public const int CoinsAtStart = 10;
    public const string DealEndpoint = "deal";
    const int MostHats = 10;

    /// <summary>
    /// Declared for each endpoint although no handler has a parameter for it. Callers may leave it
    /// out, as the storage tests do with "earn".
    /// </summary>
    static readonly CloudArgument transaction = new(CloudEndpoint.TransactionArgument, typeof(string));

    public IReadOnlyDictionary<string, ContentObject> Content { get; } = new Dictionary<string, ContentObject>();

    public void AddTo(Endpoints endpoints)
    {
        // Name, result type and arguments have to agree with the handler beside them; "stumble"
        // has null because its handler returns nothing.
        endpoints.Add(new CloudEndpoint("earn", typeof(long), [new("amount", typeof(long)), transaction]), Earn);
        endpoints.Add(new CloudEndpoint("buy_hat", typeof(bool), [transaction]), BuyHat);
        endpoints.Add(new CloudEndpoint(DealEndpoint, typeof(long), [transaction]), Deal);
        endpoints.Add(new CloudEndpoint("stumble", null, [transaction]), Stumble);
    }

    /// <summary>Nobody new can be set up, as when the disk is full.</summary>
    public bool HasNoRoom { get; set; }

    /// <summary>What "stumble" fails with.</summary>
    public Exception Fault { get; init; } = new InvalidOperationException("half-way");

    /// <summary>
    /// The exception is thrown while the argument is worked out, before Add runs, so the wallet is
    /// left untouched.
    /// </summary>
    public void SetUp(Account player) => player.Wallet.Add(Coins, HasNoRoom ? throw new IOException("no room") : CoinsAtStart);

    public MailRewards WelcomeGift { get; } = new([new MailCurrency(Coins, 100)], []);

    /// <summary>
    /// A new player has 10 coins and counts as a newcomer; with the gift of 100 it is 110 and no
    /// longer so.
    /// </summary>
    public bool IsNewcomer(Account player) => player.Wallet[Coins] < 100;

    /// <summary>Everybody is to have a purse for these too.</summary>
    public string[] NewCurrencies { get; init; } = [];

    public void Repair(Account player)
    {
        // Adding 0 means that a repeated repair does not change an amount that is already there.
        foreach (var currency in NewCurrencies)
            player.Wallet.Add(currency, 0);
    }

    /// <summary>When the service is to wake next.</summary>
    public DateTime NextChange { get; set; }

    /// <summary>How often players were brought up to the present.</summary>
    public int Begun { get; private set; }

    /// <summary>
    /// Counts calls for all players together, not for each one.
    /// </summary>
    public void Begin(Account player) => Begun++;

    public void Conclude(Account player)
    {
    }

    public void Grant(Account player, MailRewards rewards)
    {
        // Only currencies are paid out; anything else in the rewards is passed over.
        foreach (var reward in rewards.Currencies)
            player.Wallet.Add(reward.Symbol, reward.Amount);
    }

    public StoreView ShowStore(Account player, string storeId) => new(storeId, []);

    public IReadOnlyList<TimedEventView> ShowEvents(Account player) => [];

    public string SummariseEvents(Account player) => "";

    public IReadOnlyList<AnnouncementView> ShowAnnouncements(Account player) => [];

    public string SummariseAnnouncements(Account player) => "";

    public void ReadAnnouncement(Account player, string id)
    {
    }

    public void ClaimAnnouncement(Account player, string id)
    {
    }

    long Earn(Account player, long amount)
    {
        player.Wallet.Add(Coins, amount);
        // The new balance, not the amount earned: 5 on top of the first 10 returns 15.
        return player.Wallet[Coins];
    }

    bool BuyHat(Account player)
    {
        // The price is 6, so the 10 coins at the start buy one hat. The next attempt finds 4,
        // returns false and adds nothing.
        if (!player.Wallet.TryTake(Coins, 6))
            return false;

        player.Items.Add("hat").Set("colour", "red");
        return true;
    }

    /// <summary>Changes one of everything, so that half a deal would show.</summary>
    long Deal(Account player)
    {
        var record = player.Records.Get<DealRecord>();
        // The count is raised on the record itself and also written on the hat below, so a test
        // can compare the two.
        record.Count++;
        player.Wallet.TryTake(Coins, 1);
        player.Wallet.Add(Coins, 2);
        player.Items.Add("hat").Set("number", record.Count);
        // The eleventh item pushes out the first in the list, so later deals remove something as
        // well as add.
        if (player.Items.All.Count > MostHats)
            player.Items.Remove(player.Items.All[0]);
        return record.Count;
    }

    void Stumble(Account player)
    {
        player.Wallet.TryTake(Coins, 1);
        player.Items.Add("hat");
        // Comes after a coin and a hat have changed hands, so a test can see whether the service
        // takes both back.
        throw Fault;
    }

    sealed class DealRecord
    {
        public long Count { get; set; }
    }
}
