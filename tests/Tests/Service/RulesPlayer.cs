/*
 * Runs a service on a test machine and speaks to it through a client, so that tests read like the
 * moves of a player. The small methods build the arguments of one endpoint and pass them to Call,
 * which adds a transaction and turns JSON into a typed response. Amounts and items come from the
 * last inventory that the client has reported, while Account reaches into the service's own state.
 * Restart closes and reopens the game on the same machine; Leave and AddUpLog close it for good,
 * so they come last.
 */
using System.Diagnostics;
using System.Diagnostics.CodeAnalysis;
using Kelvo.Model.Backend;
using Kelvo.Model.Cloud;
using Kelvo.Model.Content;
using Kelvo.Service;
using Kelvo.Service.Accounts;
using Kelvo.Service.Rules;
using Kelvo.Service.Session;
using Microsoft.Data.Sqlite;
using static Kelvo.Model.Content.CURRENCIES;

namespace Kelvo.Tests.Service;

/// <summary>A new player who calls the service as the game does.</summary>
sealed class RulesPlayer : IDisposable
{
    readonly ServiceMachine machine;
    EmbeddedService service;
    AccountBook accounts = null!;
    /// <summary>
    /// Replaced as a whole with each inventory that the client reports. It stays readable after the
    /// game is closed.
    /// </summary>
    InventoryView view = new();
    /// <summary>
    /// Tells Dispose that Leave or AddUpLog has closed the game already, so that it is not closed
    /// twice.
    /// </summary>
    bool closed;

    /// <summary>The game loses every reply once and sends each call again.</summary>
    public bool LosesReplies { get; init; }

    public RulesPlayer(int seed = 7, DateTimeOffset? start = null)
    {
        // The factory also keeps the account book that the service works with. After a restart,
        // accounts therefore points to the new book.
        machine = new ServiceMachine
        {
            Seed = seed,
            Rules = (accounts, clock, random) => new GameRules(this.accounts = accounts, clock, random),
        };
        // Set before the service starts, so that it begins at this time. A Now in an object
        // initializer comes later, after on_init.
        if (start is { } beginning)
            Now = beginning;
        Start();
        Call<ON_INIT_RESPONSE>("on_init", ("user_id", Client.Session.User.Id));
    }

    public ServiceClient Client { get; private set; }

    public DateTimeOffset Now
    {
        get => machine.Clock.Now;
        set => machine.Clock.Now = value;
    }

    /// <summary>
    /// Counts the calls that name no transaction and gives them their names: "1", "2" and so on. It
    /// runs on across a restart, so a new wish does not get the name of an old one.
    /// </summary>
    public int Calls { get; private set; }

    /// <summary>How long the player has waited for the service in all.</summary>
    public TimeSpan TimeOfCalls { get; private set; }

    public long Cash => this[CASH_ID];
    public long Energy => this[ENERGY_ID];
    public long Xp => this[PLAYER_XP_ID];

    public long this[string currency] => view.Currencies[currency];

    /// <summary>All that the player has something of.</summary>
    public Dictionary<string, long> Amounts => view.Currencies.Where(each => each.Value != 0).ToDictionary();

    /// <summary>
    /// An unknown currency brings an empty sequence, not null, and Items does the same for unknown
    /// content.
    /// </summary>
    public IEnumerable<CurrencyProperty> PropertiesOf(string currency) => view.CurrencyProperties.GetValueOrDefault(currency) ?? [];

    public IEnumerable<InventoryItem> Items(string content) => view.Items.GetValueOrDefault(content) ?? [];

    public IEnumerable<string> Prowlers => view.Items.Keys.Where(PROWLER_CONTENT.is_prowler_content);

    /// <summary>What has come by mail because nobody claimed it in time.</summary>
    public List<MailCurrency> Forgotten =>
    [
        .. Client.Mail.Search().Answer(Client).Where(message => message.Category == "forgotten").SelectMany(message => message.Rewards.Currencies),
    ];

    /// <summary>What the service knows of the player. Changes are kept with the next call.</summary>
    public Account Account
    {
        get
        {
            // Waits for running work to end, so that a test does not read or change the account in
            // the middle of it.
            Client.WaitUntilIdle();
            return accounts.Find(Client.Session.User.Id)!;
        }
    }

    /// <summary>Gives the player something that would take long to earn. Gained levels are paid for.</summary>
    public void Give(string currency, long amount)
    {
        // The wallet is changed behind the service's back. The call that follows keeps the change
        // and pays for levels gained through it.
        Account.Wallet.Add(currency, amount);
        Call<GENERIC_RESPONSE>("validate_inventory", ("not_used", new VOID_PARAMETER()));
    }

    /// <summary>Each call is one wish of its own, unless a transaction is named.</summary>
    public T Call<T>(string endpoint, params (string Name, object Value)[] arguments) =>
        Call<T>($"{++Calls}", endpoint, arguments);

    /// <summary>The same transaction is the same wish, sent again because its reply was lost.</summary>
    public T Call<T>(string transaction, string endpoint, params (string Name, object Value)[] arguments)
    {
        // The transaction travels as one more argument. An argument that is itself called
        // transaction_guid would throw here as a duplicate key.
        var body = arguments.Append(("transaction_guid", transaction)).ToDictionary(each => each.Item1, each => each.Item2);
        // The first reply is thrown away, and the same transaction goes out again below. The
        // on_init of the constructor is sent once, because LosesReplies is set after the
        // constructor has run.
        if (LosesReplies)
            Client.Call(endpoint, WireJson.Write(body));

        // Only the second of two doubled calls is timed, and reading the reply is left out.
        var start = Stopwatch.GetTimestamp();
        var reply = Client.Call(endpoint, WireJson.Write(body));
        TimeOfCalls += Stopwatch.GetElapsedTime(start);
        return WireJson.Read<T>(reply)!;
    }

    public CASH_BUILDER_START_RESPONSE_CODE StartCashBuilder() =>
        Call<CASH_BUILDER_START_RESPONSE>("energy_start_cash_builder", ("listing_ref", "listings.EnergyCashBuilder")).code;

    public CASH_BUILDER_APPLY_RESULTS_RESPONSE SettleCashBuilder(int right) =>
        Call<CASH_BUILDER_APPLY_RESULTS_RESPONSE>("energy_cash_builder_apply_results_with_params",
            ("parameters", new CASH_BUILDER_APPLY_RESULTS_PARAMS(0, right)));

    /// <summary>
    /// The stage completes the listing's name, so "A" becomes "listings.stage_A".
    /// </summary>
    public INDIVIDUAL_PROWLE_OFFERS_RESPONSE_CODE StartHeadToHead(string stage = "A", int multiplier = 1) =>
        Call<INDIVIDUAL_PROWLE_OFFERS_RESPONSE>("energy_individual_prowle_offers",
            ("prowle_params", new ENERGY_INDIVIDUAL_PROWLE_OFFERS_PARAMETERS(
                new("listings.stage_" + stage), new("listings.EnergyProwle"), multiplier, false))).code;

    public List<InventoryItem> Cards => [.. Items("items.results.individual")];

    /// <summary>
    /// Takes the first card and throws if there is none, so a head-to-head has to be started first.
    /// With several rounds open, the others need the overload that names the card.
    /// </summary>
    public INDIVIDUAL_PROWLE_OFFER_CHOSEN_RESPONSE_CODE Choose(string offer = "starting_offer") => Choose(Cards[0], offer);

    public INDIVIDUAL_PROWLE_OFFER_CHOSEN_RESPONSE_CODE Choose(InventoryItem card, string offer) =>
        Call<INDIVIDUAL_PROWLE_OFFER_CHOSEN_RESPONSE>("energy_individual_prowle_offer_chosen",
            ("parameters", new INDIVIDUAL_PROWLE_OFFER_CHOSEN_PARAMETERS(card.Properties["prowler_id"], offer))).code;

    public INDIVIDUAL_PROWLE_APPLY_RESULTS_RESPONSE SettleHeadToHead(bool won, int right = 0) =>
        Call<INDIVIDUAL_PROWLE_APPLY_RESULTS_RESPONSE>("energy_individual_prowle_apply_results_with_params",
            ("parameters", new INDIVIDUAL_PROWLE_APPLY_RESULTS_PARAMS(won, right)));

    public FINAL_PROWLE_START_RESPONSE StartFinal() =>
        Call<FINAL_PROWLE_START_RESPONSE>("energy_start_final_prowle", ("listing_ref", "listings.EnergyFinalProwle"));

    public FINAL_PROWLE_APPLY_RESULTS_RESPONSE SettleFinal(bool won, int right = 0) =>
        Call<FINAL_PROWLE_APPLY_RESULTS_RESPONSE>("energy_final_prowle_apply_results_with_params",
            ("parameters", new FINAL_PROWLE_APPLY_RESULTS_PARAMS(won, right)));

    public PROWLER_UNLOCK_RESPONSE_CODE Unlock(string prowler) =>
        Call<PROWLER_UNLOCK_RESPONSE>("prowler_unlock_1_0_2", ("prowler_id", "items.prowlers." + prowler)).code;

    public PROWLER_LEVELUP_RESPONSE_CODE LevelUp(string prowler, int level) =>
        Call<PROWLER_LEVELUP_RESPONSE>("prowler_levelup_1_0_2",
            ("parameters", new PROWLER_LEVEL_UP_PARAMETERS("items.prowlers." + prowler, level))).code;

    /// <summary>
    /// Goal and level form the reward's name: "DAILY4_GET_LUCKY" at level 1 becomes
    /// "achievement_rewards.DAILY4_GET_LUCKY_1". A refused claim returns false.
    /// </summary>
    public bool Claim(string goal, int level = 1) =>
        Call<GENERIC_RESPONSE>("energy_claim_reward",
            ("parameters", new ENERGY_CLAIM_REWARD_ENDPOINT_PARAMETERS(goal, $"achievement_rewards.{goal}_{level}", 0))).success;

    public ADD_FIRST_PROWLER_CASE_RESPONSE_CODE ChooseFirstCase(string region) =>
        Call<ADD_FIRST_PROWLER_CASE_RESPONSE>("add_first_prowler_case",
            ("lootbox_id", "items.describable_items.lootboxes.starter_case_" + region)).code;

    /// <summary>Opens every case that the player owns.</summary>
    public List<LOOTBOX_RESPONSE> OpenCases() =>
    [
        .. view.Items.Where(items => items.Key.StartsWith(LOOTBOX_CONTENT.ID_PREFIX)).ToList()
            .SelectMany(items => items.Value.Select(item =>
                Call<LOOTBOX_RESPONSE>("open_lootbox", ("open_case", new CASE_TO_OPEN(items.Key, item.Id))))),
    ];

    public PURCHASE_VIRTUAL_LISTING_RESPONSE Buy(string store, string listing) =>
        Call<PURCHASE_VIRTUAL_LISTING_RESPONSE>("purchase_virtual_listing_tracked",
            ("purchase_parameters", new PURCHASE_VIRTUAL_LISTING_TRACKED_PARAMETERS(
                0, "", 0, 0, 0, new(new("stores." + store), "listings." + listing))));

    /// <summary>Closes the game and copies all that it has saved, for a game that begins there.</summary>
    /// <returns>How large the database is, in bytes.</returns>
    public long Leave(string? copy = null)
    {
        // The game is closed before copying, so that the files are no longer being written.
        Close();
        if (copy != null)
        {
            Directory.CreateDirectory(copy);
            foreach (var file in Directory.GetFiles(machine.Folder))
                File.Copy(file, Path.Combine(copy, Path.GetFileName(file)), overwrite: true);
        }
        return new FileInfo(machine.DataFile).Length;
    }

    /// <summary>Closes the game and adds up all changes that were ever written down.</summary>
    public Dictionary<string, long> AddUpLog()
    {
        Close();
        // Without pooling, the connection lets go of the file when it is disposed and does not
        // hold it until the pool is cleared.
        using var database = new SqliteConnection($"Data Source={machine.DataFile};Pooling=false");
        database.Open();
        using var command = database.CreateCommand();
        command.CommandText = "SELECT currency, sum(change) FROM wallet_changes GROUP BY currency";
        using var rows = command.ExecuteReader();

        // The query gives one row for each currency, so Add meets no duplicates. Currencies that
        // were spent completely stay in with a sum of 0.
        var sums = new Dictionary<string, long>();
        while (rows.Read())
            sums.Add(rows.GetString(0), rows.GetInt64(1));
        return sums;
    }

    /// <summary>With a first prowler, as everybody soon is.</summary>
    public static RulesPlayer WithDrusk(int seed = 7)
    {
        // The order matters: the starter case has to be chosen to be opened, and opening it brings
        // the pieces for the unlock.
        var player = new RulesPlayer(seed);
        player.ChooseFirstCase("uk");
        player.OpenCases();
        player.Unlock("Drusk");
        return player;
    }

    public void Dispose()
    {
        if (!closed)
            Close();
        machine.Dispose();
        // Errors that the machine has collected fail the test here, even if all its assertions
        // held.
        if (machine.Errors.Count > 0)
            throw new InvalidOperationException(string.Join('\n', machine.Errors));
    }

    /// <summary>Closes the game and starts it again.</summary>
    public void Restart()
    {
        // Client and account book are new afterwards, so an Account or Client fetched before the
        // restart must not be used any more.
        Close();
        Start();
    }

    [MemberNotNull(nameof(service), nameof(Client))]
    void Start()
    {
        service = machine.Start();
        Client = machine.Connect(service);
        // From here on view follows the client. After a restart it keeps the old inventory until
        // the new client reports one.
        Client.Inventory.Subscribe(changed => view = changed);
        closed = false;
    }

    void Close()
    {
        closed = true;
        // The client goes first, since it is connected to the service.
        Client.Dispose();
        service.Dispose();
    }
}
