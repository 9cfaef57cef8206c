using Kelvo.Model.Cloud;
using Kelvo.Model.Player;
using Kelvo.Service.Calls;

namespace Kelvo.Service.Accounts;

/// <summary>What the game asks for when it starts and when it saves.</summary>
sealed class SessionEndpoints(AccountBook accounts, ServiceClock clock, IRules rules)
{
    public void AddTo(Endpoints endpoints)
    {
        endpoints.Add("on_init", OnInit);
        endpoints.Add("get_utc_time_ticks", GetTime);
        endpoints.Add("player_signed_in_1_2_1", Welcome);
        endpoints.Add("reset_ftux_user", StartAnew);
        endpoints.Add("validate_inventory", Repair);
        endpoints.Add("get_user_data", GetDocument);
        endpoints.Add("store_user_data_1_4_0", StoreDocument);
        endpoints.Add("update_user_data_1_4_0", UpdateDocument);
        endpoints.Add("purchase_logs", LogPurchase);
    }

    ON_INIT_RESPONSE OnInit(Account player) => new() { has_user_data = true, version = MICROSERVICES.VERSION };

    long GetTime(Account player) => clock.Now.Ticks;

    // The game says so at every start until the first steps are done, and again after a lost reply.
    void Welcome(Account player, string subject, string body)
    {
        var welcome = player.Records.Get<WelcomeRecord>();
        if (welcome.Sent)
            return;

        player.Mail.Send("welcome", subject, body, rules.WelcomeGift);
        welcome.Sent = true;
    }

    /// <summary>Takes a player who never finished a round back to the first steps.</summary>
    RESET_FTUX_USER_RESPONSE StartAnew(Account player)
    {
        if (!rules.IsNewcomer(player))
            return new RESET_FTUX_USER_RESPONSE { success = false, message = "This player has finished a round and keeps what it brought." };

        player.Clear();
        rules.SetUp(player);
        return new RESET_FTUX_USER_RESPONSE { user_data = player.Document.Content };
    }

    GENERIC_RESPONSE Repair(Account player)
    {
        rules.Repair(player);
        return new GENERIC_RESPONSE();
    }

    // An unknown player has a document that belongs to nobody, which the game knows how to read.
    string GetDocument(Account player, long userId) =>
        userId == player.Id
            ? player.Document.Show()
            : accounts.Find(userId)?.Document.ShowToOthers() ?? WireJson.Write(new USER_DATA());

    string StoreDocument(Account player, string document)
    {
        player.Document.Store(document);
        return player.Document.ShowStanding();
    }

    UPDATE_USER_DATA_RESPONSE UpdateDocument(Account player, string deviceId, string changes)
    {
        // Changes count from the document that the device knows, and another one has saved since.
        if (player.Document.Content.current_device_id != deviceId)
            return new UPDATE_USER_DATA_RESPONSE { code = UPDATE_USER_DATA_RESPONSE.RESPONSE_CODE.MODIFIED_BY_OTHER_DEVICE };

        player.Document.Update(changes);
        return new UPDATE_USER_DATA_RESPONSE { server_controlled_fields_json = player.Document.ShowStanding() };
    }

    // The wallet keeps its own log of every change, so there is nothing to learn from the game's.
    void LogPurchase(Account player)
    {
    }

    sealed class WelcomeRecord
    {
        public bool Sent { get; set; }
    }
}
