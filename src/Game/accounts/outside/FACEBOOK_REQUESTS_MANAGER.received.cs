/*
 * Sorts the requests that friends have sent into gifts, asks for hard currency and ids to delete.
 * OUR_FACEBOOK_MANAGER calls reset, then process_facebook_requests_page for each page, and
 * init_gift_requests_received after the last. The lists grow across pages, so the limit on gifts
 * and the rule of one per friend hold for the whole reading. Being in requests_to_delete deletes
 * nothing yet; delete_facebook_request does that.
 */
using System.Text.Json.Nodes;

namespace Kelvo.Game;

/// <remarks>What friends have sent. Whatever can't be used any more is to be deleted.</remarks>
public partial class FACEBOOK_REQUESTS_MANAGER
{
    /// <param name="from">The friend who has sent it, whose picture is known as soon as the friends are.</param>
    public record RECEIVED_REQUEST(string id, string from, string message, string picture = "");

    public List<RECEIVED_REQUEST> gifts_received { get; } = [];

    public List<RECEIVED_REQUEST> ask_for_hard_currency_received { get; } = [];

    public List<string> requests_to_delete { get; } = [];

    /// <summary>
    /// Ids of this game's requests of whatever kind, including those that also go to
    /// requests_to_delete.
    /// </summary>
    public List<string> all_gift_requests { get; } = [];

    public void reset()
    {
        gifts_received.Clear();
        ask_for_hard_currency_received.Clear();
        requests_to_delete.Clear();
        all_gift_requests.Clear();
    }

    public void set_gift_collected(string request_id) => gifts_received.RemoveAll(gift => gift.id == request_id);

    public void set_gift_sent(string request_id) => ask_for_hard_currency_received.RemoveAll(ask => ask.id == request_id);

    public void process_facebook_requests_page(IEnumerable<JsonNode?> page, Func<string, bool> already_collected, Func<string, bool> already_sent)
    {
        foreach (var entry in page)
        {
            // Missing parts are read as empty texts, so an incomplete entry doesn't throw but is
            // sorted out below.
            var request = new RECEIVED_REQUEST(read("id"), read("from", "id"), read("message"));

            // Other games of the player's get requests, too.
            if (request.id == "" || (read("application", "id") is { Length: > 0 } application && application != network.application_id))
                continue;

            all_gift_requests.Add(request.id);

            // Empty messages must go first: gift_message and ask_for_hard_currency_message are
            // empty until they are switched on, and an empty request would match them. A gift
            // beyond the limit falls through to the later branches: with a limit of 2 and two
            // gifts listed, the third is marked for deletion, unless its text is also that of an
            // ask.
            if (request.from == "" || request.message == "")
                requests_to_delete.Add(request.id);
            else if (request.message == gift_message && gifts_received.Count < max_daily_gifts_to_collect)
                add_once(gifts_received, request, already_collected);
            else if (request.message == ask_for_hard_currency_message)
                add_once(ask_for_hard_currency_received, request, already_sent);
            else
                requests_to_delete.Add(request.id);

            string read(params ReadOnlySpan<string> path) => I_SOCIAL_NETWORK.read(entry, path);
        }
    }

    /// <summary>Gives the requests the pictures of those who have sent them.</summary>
    /// <returns>Whether there are any.</returns>
    public bool init_gift_requests_received(IReadOnlyList<OUR_FACEBOOK_MANAGER.FRIEND> friends_using_app)
    {
        // Without friends there are no pictures to give, and the answer is false even if requests
        // have come in.
        if (friends_using_app.Count == 0)
            return false;

        foreach (var requests in new[] { gifts_received, ask_for_hard_currency_received })
        {
            // The records can't be changed, so each is replaced at its index. A sender who isn't
            // among the friends keeps the request, with an empty picture.
            for (var i = 0; i < requests.Count; i++)
                requests[i] = requests[i] with { picture = friends_using_app.FirstOrDefault(friend => friend.id == requests[i].from)?.picture ?? "" };
        }

        return gifts_received.Count + ask_for_hard_currency_received.Count > 0;
    }

    /// <summary>One from each friend.</summary>
    void add_once(List<RECEIVED_REQUEST> requests, RECEIVED_REQUEST request, Func<string, bool> is_done)
    {
        // The first request from a friend wins and later ones are marked for deletion. The two
        // lists are checked apart, so one friend can have both a gift and an ask waiting.
        if (is_done(request.id) || requests.Exists(other => other.from == request.from))
            requests_to_delete.Add(request.id);
        else
            requests.Add(request);
    }
}
