/*
 * Lets the game's web clients talk to a real service on this machine, which holds back its answer
 * until the test has chosen one. A test points a manager at the service, sets it to work and then
 * calls WaitFor, which steps the world until the outcome shows. Where something must not happen,
 * LetHappen follows and gives it time to go wrong. Reader and Shelf stand in for the game's own
 * managers, so that a test can see what these were told.
 */
using System.Text.Json.Nodes;
using Kelvo.Engine;
using Kelvo.Engine.Drawing;
using Kelvo.Game;
using SkiaSharp;

namespace Kelvo.Tests.App;

/// <summary>Whatever a service in the web does, the game goes on, and nobody hears of what never came.</summary>
public sealed class WebServiceTests : GameTest
{
    /// <summary>
    /// The capital letter and the plus sign must reach the newsletter unchanged in the body of the
    /// request.
    /// </summary>
    const string Address = "Ada+1@example.org";

    readonly SmallWebService web = new();

    public override void Dispose()
    {
        // In the "refusal" case the service is already closed by now; closing a TcpListener twice
        // does no harm.
        web.Dispose();
        base.Dispose();
    }

    [Theory]
    [InlineData("200 OK", true)]
    [InlineData("403 Forbidden", false)]
    public void A_reader_is_entered_once_the_newsletter_says_so(string status, bool isTaken)
    {
        OUR_MAILCHIMP_MANAGER.init<Reader>();
        // There are no settings yet, so this must ask nobody; the single request expected below
        // proves it.
        OUR_MAILCHIMP_MANAGER.get().try_to_subscribe_to_newsletter();
        // The part of the key after the dash takes the place of {0}, so the path begins with /us7.
        OUR_MAILCHIMP_MANAGER.settings.value = new() { address = web.Address + "/{0}", key = "secret-us7", list = "moths" };
        web.Say("{}", status);
        OUR_MAILCHIMP_MANAGER.get().try_to_subscribe_to_newsletter();
        // For a refused reader the second half is true from the start, so the wait ends with the
        // request. Only LetHappen then gives a wrong entry the time to show.
        WaitFor(() => web.Requests.Length > 0 && ((Reader)OUR_MAILCHIMP_MANAGER.get()).IsEntered == isTaken);
        LetHappen();

        var request = Assert.Single(web.Requests).Split("\r\n\r\n");
        Assert.StartsWith("PUT /us7/3.0/lists/moths/members/e61067436fc5d25f19d95f6949b47413 ", request[0]);
        Assert.Contains("Authorization: apikey secret-us7\r\n", request[0]);
        Assert.Equal((Address, "subscribed", "YES"), ((string?)JsonNode.Parse(request[1])!["email_address"], (string?)JsonNode.Parse(request[1])!["status"], (string?)JsonNode.Parse(request[1])!["merge_fields"]!["SHARE"]));
        Assert.Equal(isTaken, ((Reader)OUR_MAILCHIMP_MANAGER.get()).IsEntered);
        Assert.DoesNotContain(Host.Lines, line => line.Message.Contains("secret"));
    }

    /// <summary>
    /// The shelf holds Cards and Waltz. The first list has the same two in another order, and "Bad"
    /// is turned away, so there is no news. A missing name is news as well as an added one. Entries
    /// that are null, or have null for a name or an image, are dropped, which leaves Cards and
    /// Moths. Broken or foreign text changes nothing.
    /// </summary>
    [Theory]
    [InlineData("""{ "games": [{ "name": "Waltz" }, { "name": "Cards", "version": "2", "more": 1 }, { "name": "Bad" }] }""", null)]
    [InlineData("""{ "games": [{ "name": "Cards" }] }""", "Cards")]
    [InlineData("""{ "games": [{ "name": "Cards" }, { "name": "Moths" }, null, { "name": null }, { "name": "X", "image": null }] }""", "Cards Moths")]
    [InlineData("""{ "games": null }""", null)]
    [InlineData("""{ "games": [""", null)]
    [InlineData("<html>", null)]
    public void Other_games_are_news_when_their_names_are(string list, string? news)
    {
        var heard = 0;
        OUR_MORE_GAMES_MANAGER.new_games_available_delegate.add(() => heard++);
        OUR_MORE_GAMES_MANAGER.MORE_GAMES_URL.value = web.Address + "/more?p=";
        web.Say(list);
        OUR_MORE_GAMES_MANAGER.init<Shelf>();
        WaitFor(() => web.Requests.Length > 0 && (heard > 0 || news == null));
        LetHappen();

        // The game adds the time in steps of a hundred seconds: 1,000,050 becomes 10000, and so
        // does every second up to 1,000,099.
        Assert.StartsWith($"GET /more?p={Host.Now.ToUnixTimeSeconds() / 100}", web.Requests[0]);
        // Without news the shelf keeps its first two games in their first order, and nobody is
        // called.
        Assert.Equal((news ?? "Cards Waltz", news == null ? 0 : 1), (string.Join(' ', ((Shelf)OUR_MORE_GAMES_MANAGER.get()).Games.games.Select(game => game.name)), heard));
    }

    [Theory]
    [InlineData("answer", "seven")]
    [InlineData("error", "no")]
    [InlineData("garbage", "")]
    [InlineData("cut", "")]
    [InlineData("endless", "")]
    [InlineData("silence", "")]
    [InlineData("refusal", "")]
    [InlineData("wrong address", "")]
    public void A_question_is_answered_however_the_service_behaves(string behaviour, string expected)
    {
        OUR_SERVER_MANAGER.server_address.value = behaviour == "wrong address" ? "http://[nobody" : web.Address;
        // Two behaviours have no case here. For "silence" the request is taken but never answered,
        // so the game has to give up by itself before WaitFor does; for "wrong address" the
        // address cannot even be read.
        switch (behaviour)
        {
            case "answer": web.Say("seven"); break;
            // The text of an error is handed on like that of any other answer, whereas a failure
            // without a readable answer gives "".
            case "error": web.Say("no", "500 Oh"); break;
            case "garbage": web.SayExactly([1, 2, 3, 0, 255]); break;
            // No bytes at all: the line is cut before even a head has come.
            case "cut": web.SayExactly([]); break;
            // One byte more than the game is willing to take.
            case "endless": web.Say(new byte[WEB.LARGEST_ANSWER_BYTES + 1]); break;
            // With the listener closed, nobody accepts a connection at that port.
            case "refusal": web.Dispose(); break;
        }

        var answers = new List<string>();
        Add<OUR_SERVER_MANAGER>().query_server_with_id("a & b", answers.Add);
        WaitFor(() => answers.Count > 0);

        Assert.Equal([expected], answers);
        if (behaviour == "answer")
            Assert.EndsWith("\r\n\r\nid=a+%26+b", web.Requests[0]);
    }

    [Fact]
    public void Nobody_is_asked_without_an_address_nor_answered_after_having_gone()
    {
        var manager = Add<OUR_SERVER_MANAGER>();
        // No address is set yet, so the callback must not run, not even with an empty answer.
        manager.query_server_with_json("{}", _ => Assert.Fail("Nobody was asked"));
        World.Run(seconds: 1);
        Assert.Empty(web.Requests);

        OUR_SERVER_MANAGER.server_address.value = web.Address;
        manager.query_server_with_json("{}", _ => Assert.Fail("The screen has closed"));
        // The order matters: the question has arrived, then the asker goes, and only then is the
        // answer given. It is therefore certain to come too late.
        WaitFor(() => web.Requests.Length > 0);
        manager.Node.Destroy();
        web.Say("late");
        LetHappen();
        Assert.DoesNotContain(Host.Lines, line => line.Level == LogLevel.Error);
    }

    /// <summary>
    /// Fields are written in the order of their declaration, with quotes and backslashes escaped. A
    /// third is cut to eight decimals, and the float keeps its short form 0.5.
    /// </summary>
    [Fact]
    public void What_is_sent_can_be_read_whatever_it_holds() =>
        Assert.Equal("""{"name":"a \"b\"\\","share":0.5,"long_share":0.33333333,"count":3}""", OUR_SERVER_MANAGER.get_own_json_data(new Sent()));

    [Fact]
    public void A_picture_shows_when_it_has_come_unless_nobody_looks_any_more()
    {
        var image = Add<Image>();
        var loading = new Node(World, "loading", image.Node);
        var picture = image.Node.Add<IMAGE_FROM_URL>();
        picture.init(web.Address, loading);
        Assert.Equal((SKColors.Black, true), (image.Tint, loading.ActiveSelf));

        // The width of 3 serves as a mark by which the picture is known again below.
        web.Say(Png(width: 3));
        WaitFor(() => !loading.ActiveSelf);
        Assert.Equal((SKColors.White, 3f), (image.Tint, image.Picture!.Size.Width));

        // Hiding the image lets go of its picture, and a new address is not asked for while it is
        // hidden: the count of requests stays at one.
        image.Node.SetActive(false);
        Assert.Null(image.Picture);
        picture.init(web.Address, loading);
        Thread.Sleep(100);
        Assert.Single(web.Requests);

        // Showing it sends the second request, and hiding it at once means that the answer, which
        // is ready, finds nobody looking. The image must stay black and empty.
        image.Node.SetActive(true);
        image.Node.SetActive(false);
        WaitFor(() => web.Requests.Length == 2);
        LetHappen();
        Assert.Equal((SKColors.Black, null), (image.Tint, image.Picture));
    }

    static byte[] Png(int width)
    {
        using var bitmap = new SKBitmap(width, 2);
        using var file = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        return file.ToArray();
    }

    T Add<T>() where T : Component, new() => AddRoot(typeof(T).Name).Add<T>();

    /// <summary>Gives what should not follow the time to do so.</summary>
    void LetHappen()
    {
        // Real time for the web's threads first, then game time in which the world can take up
        // what they brought.
        Thread.Sleep(200);
        World.Run(seconds: 1);
    }

    /// <summary>The web has its own time.</summary>
    void WaitFor(Func<bool> condition) => Assert.True(SpinWait.SpinUntil(
        () =>
        {
            // SpinUntil runs this on the test's own thread, so the world is stepped and the
            // condition checked in turn, never at the same time.
            World.Step();
            Thread.Sleep(1);
            return condition();
        },
        TimeSpan.FromSeconds(60)));

    sealed class Reader : OUR_MAILCHIMP_MANAGER
    {
        public bool IsEntered { get; private set; }

        protected override string get_newsletter_subscribed_email() => Address;

        protected override bool get_newsletter_subscribed_shared_with_producers() => true;

        protected override JsonObject get_merge_fields(string platform, string share_with_producers) => new() { ["SHARE"] = share_with_producers };

        /// <summary>
        /// Called by the manager once it takes the reader as entered; the test compares this with
        /// the status of the answer.
        /// </summary>
        protected override void set_newsletter_subscribed_to_mailchimp() => IsEntered = true;
    }

    /// <summary>Has two games, and wants no bad ones.</summary>
    sealed class Shelf : OUR_MORE_GAMES_MANAGER
    {
        /// <summary>
        /// Starts with two games and is replaced as a whole by set_more_games, so it shows the last
        /// list the manager settled on.
        /// </summary>
        public MORE_GAMES_INFO_LIST Games { get; private set; } = new() { games = [new() { name = "Cards" }, new() { name = "Waltz" }] };

        public override MORE_GAMES_INFO_LIST get_more_games() => Games;

        protected override bool can_add_new_game(MORE_GAMES_INFO game) => game.name != "Bad";

        protected override void set_more_games(MORE_GAMES_INFO_LIST list) => Games = list;
    }

    sealed class Sent
    {
        public string name = "a \"b\"\\";
        public float share = .5f;
        public double long_share = 1.0 / 3;
        public int count = 3;
    }
}
