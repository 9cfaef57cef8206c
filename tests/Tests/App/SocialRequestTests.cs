/*
 * Plays a game against a made-up social network whose pages and answers the test lays out, and
 * checks what the game makes of them. The constructor fills the friends' pages first, because
 * logging in already reads them, and then gives the requests manager its messages and limits. Each
 * test calls the game and looks at what the network was sent, or at what GenerousGame has gathered
 * through its overrides.
 */
using Kelvo.Game;
using static Kelvo.Game.FACEBOOK_REQUESTS_MANAGER;

namespace Kelvo.Tests.App;

public class SocialRequestTests : GameTest
{
    readonly OutsideServices services = new();
    readonly GenerousGame game;

    public SocialRequestTests()
    {
        // The entry "lost" has no name and must be left out. The link to the next page is
        // absolute, yet that page is laid out under a relative address, so Cem is known only if
        // the game turns the one into the other.
        services.Pages["/me/friends?fields=picture,name"] =
            """{ "data": [{ "id": "bea", "name": "Bea", "picture": { "data": { "url": "bea.png" } } }, { "id": "lost" }], "paging": { "next": "https://net/1/friends?fields=picture,name&after=2" } }""";
        // A picture that is plain text counts as none and becomes "", and the bare 5 is passed
        // over without spoiling the page.
        services.Pages["/me/friends?fields=picture,name&after=2"] = """{ "data": [{ "id": "cem", "name": "Cem", "picture": "none" }, 5], "paging": {} }""";
        game = new(services);
        game.init();
        game.try_to_log_in();
        game.requests_manager!.init("Come and play", "There is a chair for you", max_recipients: 2);
        game.requests_manager.set_gifts_enabled("a gift", max_to_collect: 2);
        game.requests_manager.set_hard_currency_enabled("please");
    }

    [Fact]
    public void Friends_are_known_from_all_pages_and_those_who_accepted_an_invitation_count_once()
    {
        Assert.Equal([new("bea", "Bea", "bea.png"), new("cem", "Cem", "")], game.friends_using_app);
        Assert.Equal(["bea"], game.Accepted);

        // Bea was taken off the invitation when she was first counted, so a second log-in finds
        // only Dan there and reports nobody new.
        game.try_to_log_in();
        Assert.Equal(["bea"], game.Accepted);
        Assert.Equal(["dan"], game.Invites.Single().to);
    }

    [Fact]
    public void Requests_leave_in_batches_and_the_player_hears_how_it_went()
    {
        // Five receivers with at most two to a batch: the odd one leaves first, then two and two.
        game.requests_manager!.send_gifts(["1", "2", "3", "4", "5"], _ => { });
        Assert.Equal([("a gift", "1"), ("a gift", "2 3"), ("a gift", "4 5")], services.SentRequests);

        var heard = new List<string>();
        OUR_FACEBOOK_MANAGER.facebook_request_complete.add((title, body) => heard.Add($"{title} {body}"));
        game.show_invitable_friends_popup();
        services.Refuses = true;
        game.show_invitable_friends_popup();

        Assert.Equal(["SUCCESS! They are on their way", "ERROR! Something went wrong. Please try again."], heard);
        Assert.Equal(["bea", "cem"], game.Invites[^1].to);
    }

    [Fact]
    public void Of_what_friends_send_the_useful_part_is_kept()
    {
        // One gift a friend and two gifts in all are kept: 1 and 3 stay, 2 is Bea's second and 4
        // is beyond the limit. 5 asks for something, 7 has an unknown message and is to be
        // deleted, and 6 belongs to another game and shows up in none of the lists.
        services.Pages["/me/apprequests"] =
            """
            { "data": [
              { "id": "1", "message": "a gift", "from": { "id": "bea" }, "application": { "id": "this game" } },
              { "id": "2", "message": "a gift", "from": { "id": "bea" } },
              { "id": "3", "message": "a gift", "from": { "id": "cem" } },
              { "id": "4", "message": "a gift", "from": { "id": "dan" } },
              { "id": "5", "message": "please", "from": { "id": "dan" } },
              { "id": "6", "message": "a gift", "from": { "id": "eve" }, "application": { "id": "another game" } },
              { "id": "7", "message": "something else", "from": { "id": "eve" } },
              "nonsense"
            ], "paging": {} }
            """;

        game.get_all_facebook_requests();

        var requests = game.requests_manager!;
        Assert.Equal([new("1", "bea", "a gift", "bea.png"), new("3", "cem", "a gift")], requests.gifts_received);
        Assert.Equal(["5"], requests.ask_for_hard_currency_received.Select(ask => ask.id));
        Assert.Equal(["2", "4", "7"], requests.requests_to_delete);

        requests.set_gift_collected("1");
        Assert.Equal(["3"], requests.gifts_received.Select(gift => gift.id));
    }

    /// <summary>A game in which friends ask and give.</summary>
    sealed class GenerousGame(I_SOCIAL_NETWORK network) : OUR_FACEBOOK_MANAGER(network)
    {
        /// <summary>
        /// The game is handed this very list, so what it takes out or adds can be seen here.
        /// </summary>
        public List<INVITE> Invites { get; } = [new("6", ["bea", "dan"])];

        public List<string> Accepted { get; } = [];

        protected override IReadOnlyList<string> get_log_in_permissions() => [.. base.get_log_in_permissions(), FACEBOOK_USER_FRIENDS_PERMISSIONS];

        protected override bool requests_manager_enabled() => true;

        protected override List<INVITE> get_invites_sent() => Invites;

        protected override string get_invite_send_success_message() => "They are on their way";

        protected override void send_invites_callback(INVITE invite) => Invites.Add(invite);

        /// <summary>
        /// Names are added and never replaced, so a friend who is reported twice would stand here
        /// twice.
        /// </summary>
        protected override void update_fb_invites_data(List<INVITE> invites_sent, IReadOnlyList<string> friends_who_accepted) => Accepted.AddRange(friends_who_accepted);
    }
}
