/*
 * Checks the player's stored document, USER_DATA, and the names in PLAYER_INFO. The document has
 * to survive missing and unknown members, since a stored copy can have other members than the
 * class. The service owns some of its members; these travel as a separate text, which is read as a
 * whole or refused, and only then copied into the document. Other tests cover questions the
 * document answers about its player.
 */
using System.Text.Json;
using Kelvo.Model.Backend;
using Kelvo.Model.Cloud;
using Kelvo.Model.Content;
using Kelvo.Model.Player;

namespace Kelvo.Tests.Model;

public class PlayerDocumentTests
{
    [Fact]
    public void A_document_says_whether_its_player_has_a_name_and_no_other_derived_value()
    {
        var members = JsonDocument.Parse(WireJson.Write(new USER_DATA())).RootElement;

        Assert.False(members.GetProperty("has_been_initialised").GetBoolean());
        // These values are computed from others; stored copies could come to contradict their
        // source.
        Assert.All(["is_default", "has_been_saved", "leagues_locked"], name => Assert.False(members.TryGetProperty(name, out _)));
    }

    [Fact]
    public void An_older_document_is_read_with_defaults_for_what_it_lacks()
    {
        // Unknown members such as "gone" are skipped, and missing ones keep the value the class
        // gives them. The array holds one entry, so asking for lesson 1 goes past its end and must
        // answer false.
        var document = WireJson.Read<USER_DATA>(
            """{"_id":12,"has_been_initialised":true,"tutorial_shown_array":[true],"favourite_prowler_id":["items.prowlers.Drusk"],"gone":1}""")!;

        Assert.Equal(12, document.get_id());
        Assert.True(document.get_tutorial_shown(0));
        Assert.False(document.get_tutorial_shown(1));
        Assert.True(document.tracking_consent);
        Assert.Equal(USER_DATA.NEVER_PLAYED_TIER, document.tier);
    }

    [Fact]
    public void The_service_changes_only_the_members_that_it_owns()
    {
        var kept = new USER_DATA { tier = 2, current_league = [4, 5], disable_adverts = true };
        var document = new USER_DATA();

        // Assert.Fail serves as the error callback, so a text that cannot be read fails the test
        // with its own message.
        document.update_server_controlled_fields(
            USER_DATA.deserialise_server_controlled_fields(kept.get_serialised_server_controlled_fields(), Assert.Fail));

        // disable_adverts is true in the source and still false here, since it does not belong to
        // the service.
        Assert.Equal((2, false), (document.tier, document.disable_adverts));
        Assert.Equal([4, 5], document.current_league);
    }

    /// <summary>
    /// One missing value spoils the whole answer: the score "7" can be read, but with a tier of
    /// null, bare or in quotes, the result is null. One error is reported, not one per member.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("null")]
    [InlineData("""{"all_time_score":"7","tier":"null"}""")]
    [InlineData("""{"all_time_score":"7","tier":null}""")]
    public void An_incomplete_answer_of_the_service_is_refused_whole(string text)
    {
        var errors = new List<string>();
        Assert.Null(USER_DATA.deserialise_server_controlled_fields(text, errors.Add));
        Assert.Single(errors);
    }

    /// <summary>
    /// Starting anew takes both conditions: the first lesson was shown and no XP was earned. With
    /// 60 XP the progress is kept.
    /// </summary>
    [Theory]
    [InlineData(true, 0, true)]
    [InlineData(false, 0, false)]
    [InlineData(true, 60, false)]
    public void Who_left_before_the_end_of_the_first_round_begins_anew(bool was_welcomed, long xp, bool begins_anew)
    {
        var inventory = new InventoryView { Currencies = new Dictionary<string, long> { [CURRENCIES.PLAYER_XP_ID] = xp } };
        var document = new USER_DATA();
        if (was_welcomed)
            document.set_tutorial_shown(0);

        Assert.Equal(begins_anew, document.user_needs_reset(inventory));
    }

    /// <summary>
    /// The dates are those of the zone in the argument. Two minutes across midnight make one day,
    /// though in UTC, nine hours behind, both moments fall on the same date.
    /// </summary>
    [Fact]
    public void Days_since_the_install_are_counted_by_midnights()
    {
        var zone = TimeSpan.FromHours(9);
        var document = new USER_DATA
        {
            install_time_utc_time_ticks = new DateTimeOffset(2031, 3, 1, 23, 59, 0, zone).UtcTicks,
        };

        Assert.Equal(0, document.get_days_since_install(new(2031, 3, 1, 23, 59, 59, zone)));
        Assert.Equal(1, document.get_days_since_install(new(2031, 3, 2, 0, 1, 0, zone)));
    }

    [Fact]
    public void A_name_that_the_player_chose_on_this_device_stays()
    {
        var player = new PLAYER_INFO();
        player.init_all_names("Guest1234");
        Assert.Equal("Guest1234", player.local_name);

        player.local_name = "Robin";
        // The first call fills both names, the second changes only the name, because the local one
        // was set in between.
        player.init_all_names("Guest5678");
        Assert.Equal(("Guest5678", "Robin"), (player.name, player.local_name));
    }
}
