/*
 * Loads the friends who play too, page by page, after login_complete has called init_fb_friends.
 * The permissions asked for by default lack user_friends, so nothing is loaded until a subclass
 * adds it. After the last page the invitations are checked and facebook_friends_data_processed is
 * raised. get_pages also serves the reading of requests.
 */
using System.Text.Json.Nodes;

namespace Kelvo.Game;

/// <remarks>Friends who play too, for a game that asks for the permission to know them.</remarks>
public partial class OUR_FACEBOOK_MANAGER
{
    protected const string FACEBOOK_USER_FRIENDS_PERMISSIONS = "user_friends";

    const string FACEBOOK_API_ME_NODE_ID = "/me/";
    const string FACEBOOK_API_FRIENDS_USING_APP = "friends?fields=picture,name";

    public delegate void FACEBOOK_FRIENDS_DATA_PROCESSED();

    public record FRIEND(string id, string name, string picture);

    public static readonly SIGNAL<FACEBOOK_FRIENDS_DATA_PROCESSED> facebook_friends_data_processed = new() { may_go_unheard = true };

    public List<FRIEND> friends_using_app { get; } = [];

    protected virtual void init_fb_friends()
    {
        if (!get_log_in_permissions().Contains(FACEBOOK_USER_FRIENDS_PERMISSIONS))
            return;

        // A second login would otherwise list the friends twice.
        friends_using_app.Clear();
        get_pages(FACEBOOK_API_FRIENDS_USING_APP, add_friends, all_friends_using_app_processed_callback);
    }

    protected virtual void all_friends_using_app_processed_callback()
    {
        // Comes before the signal, so that whoever hears it finds the invitations already updated.
        check_for_invite_rewards();
        facebook_friends_data_processed.raise?.Invoke();
    }

    /// <summary>Reads a list to its end. A page that fails ends it silently.</summary>
    void get_pages(string page_key, Action<IEnumerable<JsonNode?>> take, Action finished)
    {
        request(page_key);

        void request(string query) => network.get(FACEBOOK_API_ME_NODE_ID + query, result =>
        {
            if (!process_result(result) || result.content == null)
                return;

            take(result.content["data"] as JsonArray ?? []);
            // The link to the next page is cut from page_key on and put behind "/me/" again:
            // "…/123/friends?fields=picture,name&after=X" becomes
            // "/me/friends?fields=picture,name&after=X". If page_key isn't in the link, reading
            // stops and finished isn't called.
            var next = result.read("paging", "next");

            if (next == "")
                finished();
            else if (next.IndexOf(page_key, StringComparison.Ordinal) is >= 0 and var start)
                request(next[start..]);
        });
    }

    /// <summary>
    /// Entries without an id or a name are dropped; a missing picture is accepted as empty.
    /// </summary>
    void add_friends(IEnumerable<JsonNode?> page) => friends_using_app.AddRange(page
        .Select(friend => new FRIEND(
            I_SOCIAL_NETWORK.read(friend, "id"), I_SOCIAL_NETWORK.read(friend, "name"), I_SOCIAL_NETWORK.read(friend, "picture", "data", "url")))
        .Where(friend => friend is { id: not "", name: not "" }));
}
