/*
 * Follows prowlers through the collection: pieces, unlocking, ranks and the number shown on the
 * collection's button. OpenCollection has to run first, because it loads the session, the
 * inventory and the content that the managers work on. After that a test either acts through the
 * backend's services or, with ShowProwler, puts a made-up inventory in front of the game. Each
 * change is followed by some steps before the results are read.
 */
using Kelvo.Game;
using Kelvo.Model.Backend;
using Kelvo.Model.Cloud;
using Kelvo.Model.Content;
using Kelvo.Tests.Data;
using static Kelvo.Game.PROWLER_COLLECTION_MANAGER.PROWLER_ADVANCE_STATE;

namespace Kelvo.Tests.Collection;

public class CollectionTests : SessionTest
{
    const string Drusk = "items.prowlers.Drusk";
    const string Brammock = "items.prowlers.Brammock";

    static PROWLER_COLLECTION_MANAGER Prowlers => PROWLER_COLLECTION_MANAGER.get();

    [Fact]
    public void The_collection_follows_a_prowler_from_its_first_pieces_to_its_unlocking()
    {
        OpenCollection();
        Assert.Equal(NEED_PIECES_TO_UNLOCK, Prowlers.get_prowler_advance_info(Drusk).state);
        Assert.Equal(0, PROWLER_CONTENT_MANAGER.get_collection_indicator_value());

        OpenFirstCase();
        // The first case brings ten pieces, just the ten that unlocking takes, so the state
        // changes and the button counts one.
        Assert.Equal(new(CAN_UNLOCK, 10, 10), Prowlers.get_prowler_advance_info(Drusk));
        Assert.Equal(1, PROWLER_CONTENT_MANAGER.get_collection_indicator_value());

        Unlock(Drusk);
        Assert.Equal(NEED_PIECES_TO_RANKUP, Prowlers.get_prowler_advance_info(Drusk).state);
        Assert.Equal(0, PROWLER_CONTENT_MANAGER.get_collection_indicator_value());

        var owned = Prowlers.get_highest_powered_prowler()!;
        Assert.Equal((Drusk, 1, 1), (owned.id, owned.level, owned.stars));
        // A freshly unlocked prowler has level 1, one star and no red stars that add to its power.
        Assert.Equal(100, Prowlers.get_prowler_power_value(owned.level, owned.stars, owned.red_stars));
    }

    /// <summary>
    /// Seven stars are the highest rank. With two stars, 5,000 pieces are enough both to rank up
    /// and to promote; without pieces neither is possible. A number of stars that cannot be read
    /// must not throw, and leaves the prowler waiting for pieces.
    /// </summary>
    [Theory]
    [InlineData("7", "0", "0", 0, RANK_MAXED, false)]
    [InlineData("1", "1", "2", 0, NEED_PIECES_TO_RANKUP, false)]
    [InlineData("2", "1", "2", 5_000, CAN_RANKUP, true)]
    [InlineData("damaged", "1", "2", 0, NEED_PIECES_TO_RANKUP, false)]
    public void What_comes_next_for_a_prowler_depends_on_its_stars_and_pieces(
        string stars, string redStars, string redSlots, long pieces, PROWLER_COLLECTION_MANAGER.PROWLER_ADVANCE_STATE expected, bool canPromote)
    {
        OpenCollection();
        ShowProwler(Brammock, pieces, new() { ["level"] = "1", ["stars"] = stars, ["red_stars"] = redStars, ["empty_red_stars"] = redSlots });

        var info = Prowlers.get_prowler_advance_info(Brammock);

        Assert.Equal((expected, canPromote), (info.state, info.can_promote));
        Assert.True(Prowlers.get_max_offer_multiplier() > 1);
    }

    /// <summary>
    /// Twelve pieces would be enough to unlock Drusk, who needs ten, but he is owned already and so
    /// must not be counted.
    /// </summary>
    [Fact]
    public void A_prowler_that_has_come_with_pieces_to_spare_is_not_counted_as_one_to_unlock()
    {
        OpenCollection();

        ShowProwler(Drusk, pieces: 12, new() { ["level"] = "1", ["stars"] = "1" });

        Assert.Equal(0, PROWLER_CONTENT_MANAGER.get_collection_indicator_value());
    }

    void OpenCollection()
    {
        // The order matters: the session comes before the backend's interface, and saved data and
        // inventory before the prowlers. The tables and the content manager come last, since the
        // manager is given the content of the loaded prowlers.
        StartSession();
        Finish(BACKEND_MANAGER.get().get_api_async());
        Finish(SaveManager.load_user_data_async());
        Finish(BACKEND_MANAGER.get().ensure_inventory_has_downloaded_from_server_async());
        Finish(Prowlers.get_all_prowlers_async());
        Prowlers.set_prowler_power_data(
            Finish(BACKEND.api.Content.Get(new ContentRef<PROWLER_LEVELS_AND_STARS_CONTENT>("prowler_tables.levels_and_stars"))),
            Finish(BACKEND.api.Content.Get(new ContentRef<PROWLER_OFFERS_CONTENT>("prowler_tables.offers"))));
        PROWLER_CONTENT_MANAGER.init(Prowlers.get_all_prowler_content());
        PROWLER_CONTENT_MANAGER.get().check_prowlers_can_rank_up_or_unlock();
        Step(10);
    }

    void OpenFirstCase()
    {
        var service = BACKEND_MANAGER.get().ms_client;
        const string Case = "items.describable_items.lootboxes.starter_case_uk";
        Finish(service.add_first_prowler_case(Case, "case"));
        // Opening needs the id of this very case, which is read from the inventory; the line above
        // must have finished by then.
        Finish(service.open_lootbox(new CASE_TO_OPEN(Case, BACKEND_MANAGER.get().inventory_view!.Items[Case][0].Id), "open"));
        Step(5);
    }

    void Unlock(string prowler)
    {
        Finish(BACKEND_MANAGER.get().ms_client.prowler_unlock_1_0_2(prowler, "unlock"));
        Step(5);
    }

    void ShowProwler(string prowler, long pieces, Dictionary<string, string> properties)
    {
        // Nothing is sent to the backend: the handler gets a copy of the present inventory with
        // this prowler's pieces and item replaced. Everything else the player owns stays as it
        // was.
        var view = BACKEND_MANAGER.get().inventory_view!;
        BACKEND_MANAGER.get().inventory_view_subscription_handler(new()
        {
            Currencies = new Dictionary<string, long>(view.Currencies) { [PROWLER_CONTENT_MANAGER.get().get_prowler_pieces_id(prowler)] = pieces },
            Items = new Dictionary<string, IReadOnlyList<InventoryItem>>(view.Items) { [prowler] = [new(1, 0, properties)] },
        });
        Step(5);
    }
}
