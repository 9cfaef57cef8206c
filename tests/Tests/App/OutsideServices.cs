/*
 * Plays both outside services for the sign-in tests, with one login state and one player for the
 * two. Requests that need an answer go through Answer, which runs it at once or, while IsSilent is
 * set, puts it in Answers for the test to run later. Answers look at Refuses and Player only when
 * they run, so a test can change these between question and answer. Tokens given out here come
 * back through Identify, which tells the test's backend whose they are.
 */
using System.Text.Json.Nodes;
using Kelvo.Game;

namespace Kelvo.Tests.App;

/// <summary>A social network and a games service that answer when the test wants it. Each of their tokens can be used once.</summary>
sealed class OutsideServices : I_SOCIAL_NETWORK, I_GAMES_SERVICE
{
    readonly HashSet<string> goodTokens = [];
    int tokens;

    /// <summary>What is to be answered. A silent service leaves it there.</summary>
    public Queue<Action> Answers { get; } = [];

    /// <summary>
    /// Looked at when a question is asked. Switching it off does not release what is already
    /// queued; the test has to take that from Answers.
    /// </summary>
    public bool IsSilent { get; set; }

    public bool Refuses { get; set; }

    public string Player { get; set; } = "ada";

    public bool IsLoggedIn { get; private set; }

    /// <summary>What it answers to questions about other things than the player's profile.</summary>
    public Dictionary<string, string> Pages { get; } = [];

    public List<(string Message, string To)> SentRequests { get; } = [];

    public string application_id => "this game";

    public bool is_initialised { get; private set; }

    public bool is_logged_in => IsLoggedIn;

    public bool is_authenticated => IsLoggedIn;

    // The network's lasts for all calls of a sign-in.
    public string access_token => $"{Player} token of the network";

    public string user_id => Player;

    public string user_name => "  Ada Augusta King ";

    public string user_image_url => "https://example.org/ada.png";

    /// <summary>
    /// The network's token is good any number of times, while the others are removed by their first
    /// use. The player is the text before the first space, “ada” for “ada token 1”, so Player must
    /// not contain a space. An unknown or used token gives null.
    /// </summary>
    public string? Identify(string token) => token == access_token || goodTokens.Remove(token) ? token.Split(' ')[0] : null;

    public void init(Action init_complete, Action<bool> hide_app)
    {
        is_initialised = true;
        init_complete();
    }

    public void activate_app()
    {
    }

    public void log_in_with_read_permissions(IReadOnlyList<string> permissions, Action<I_SOCIAL_NETWORK.RESULT> answer)
    {
        // Checked when the call is made, even by a silent service. Further permissions may follow
        // these two.
        Assert.Equal(["public_profile", "email"], permissions.Take(2));
        Answer(() =>
        {
            IsLoggedIn = !Refuses;
            answer(Refuses ? new("", cancelled: true, "{}") : new("", cancelled: false, "{}"));
        });
    }

    public void log_out() => IsLoggedIn = false;

    public void get(string query, Action<I_SOCIAL_NETWORK.RESULT> answer)
    {
        const string Profile = """{ "first_name": " Ada ", "last_name": "King", "picture": { "data": { "url": "https://example.org/ada.png" } } }""";
        // A query without an entry in Pages gets the profile. An entry must be a JSON object,
        // because AsObject throws on anything else.
        var text = Pages.GetValueOrDefault(query, Profile);
        Answer(() => answer(new("", cancelled: false, text, JsonNode.Parse(text)!.AsObject())));
    }

    public void delete(string path, Action<I_SOCIAL_NETWORK.RESULT> answer)
    {
    }

    public void send_app_request(string title, string message, IReadOnlyList<string> to, Action<I_SOCIAL_NETWORK.RESULT> answer)
    {
        // Recorded before the answer, so requests that are refused or left unanswered are listed
        // too.
        SentRequests.Add((message, string.Join(' ', to)));
        const string Sent = """{ "request": "7", "to": ["bea", "cem"] }""";
        Answer(() => answer(Refuses ? new("no", cancelled: false, "") : new("", cancelled: false, Sent, JsonNode.Parse(Sent)!.AsObject())));
    }

    public void share_link(string page, string title, string description, string picture)
    {
    }

    public void set_tracking(bool is_allowed)
    {
    }

    public void initialise(bool debug_log)
    {
    }

    public Task<string> authenticate(SIGN_IN_WITH_GPGS.INTERACTIVITY interactivity) => AnswerLater(() =>
    {
        IsLoggedIn = !Refuses;
        return Refuses ? "Canceled" : I_GAMES_SERVICE.SUCCESS;
    });

    /// <summary>
    /// Returned directly, past Answer, so even a silent service gives this token.
    /// </summary>
    public string get_server_auth_code() => NewToken();

    public Task<string> get_another_server_auth_code(bool re_authenticate_if_needed) => AnswerLater(NewToken);

    public void sign_out() => IsLoggedIn = false;

    string NewToken()
    {
        // The counter goes up with each call, so no two tokens are alike even for the same player.
        var token = $"{Player} token {++tokens}";
        goodTokens.Add(token);
        return token;
    }

    Task<string> AnswerLater(Func<string> find)
    {
        var answer = new TaskCompletionSource<string>();
        // The find function runs when the answer is given, not when it is asked for. A silent
        // service therefore leaves the task open and makes no token until then.
        Answer(() => answer.SetResult(find()));
        return answer.Task;
    }

    void Answer(Action answer)
    {
        if (IsSilent)
            Answers.Enqueue(answer);
        else
            answer();
    }
}
