using System.Text.Json.Nodes;
using static Kelvo.Game.I_SOCIAL_NETWORK;

namespace Kelvo.Game;

/// <summary>Sends invitations, gifts and asks for hard currency to friends, and sorts those that they have sent.</summary>
public partial class FACEBOOK_REQUESTS_MANAGER(I_SOCIAL_NETWORK network)
{
    public const string FACEBOOK_API_APP_REQUESTS = "apprequests";

    string send_invite_title = "";
    string send_invite_message = "";
    int max_num_request_recipients = 1;

    // An empty message is one that is never sent.
    string gift_message = "";
    string ask_for_hard_currency_message = "";
    int max_daily_gifts_to_collect;

    /// <param name="to">The friends who were asked.</param>
    public record INVITE(string id, IReadOnlyList<string> to);

    public void init(string invite_title, string invite_message, int max_recipients) =>
        (send_invite_title, send_invite_message, max_num_request_recipients) = (invite_title, invite_message, Math.Max(1, max_recipients));

    public void set_gifts_enabled(string message, int max_to_collect) => (gift_message, max_daily_gifts_to_collect) = (message, max_to_collect);

    public void set_hard_currency_enabled(string message) => ask_for_hard_currency_message = message;

    public void show_invitable_friends_popup(Action<RESULT> callback) =>
        network.send_app_request(send_invite_title, send_invite_message, to: [], callback);

    public void send_gifts(IReadOnlyList<string> user_ids, Action<RESULT> callback) => send_request(user_ids, gift_message, callback);

    public void send_ask_for_hard_currency(IReadOnlyList<string> user_ids, Action<RESULT> callback) =>
        send_request(user_ids, ask_for_hard_currency_message, callback);

    public void delete_facebook_request(string request_id, Action<RESULT> callback) => network.delete(request_id, callback);

    /// <summary>Nothing when the network has sent none.</summary>
    public static INVITE? get_invite(RESULT result) =>
        result.read("request") is { Length: > 0 } id ? new(id, [.. (result.content?["to"] as JsonArray ?? []).Select(friend => I_SOCIAL_NETWORK.read(friend))]) : null;

    /// <summary>Each check rewards one friend for each invitation, and only once.</summary>
    /// <returns>The friends who play now. Those who were the last of an invitation end it.</returns>
    public static IReadOnlyList<string> check_for_invite_rewards(List<INVITE> invites_sent, IReadOnlyList<OUR_FACEBOOK_MANAGER.FRIEND> friends_using_app)
    {
        var accepted = new List<string>();

        for (var i = invites_sent.Count - 1; i >= 0; i--)
        {
            var invite = invites_sent[i];

            if (friends_using_app.FirstOrDefault(friend => invite.to.Contains(friend.id)) is { } friend)
            {
                accepted.Add(friend.id);
                invites_sent[i] = invite = invite with { to = [.. invite.to.Where(id => id != friend.id)] };
            }

            if (invite.to.Count == 0)
                invites_sent.RemoveAt(i);
        }

        return accepted;
    }

    // The first one goes alone: when the network refuses, nobody else is bothered.
    void send_request(IReadOnlyList<string> user_ids, string message, Action<RESULT> callback)
    {
        foreach (var batch in user_ids.Take(1).Chunk(1).Concat(user_ids.Skip(1).Chunk(max_num_request_recipients)))
            network.send_app_request(title: "", message, batch, callback);
    }
}
