using System.Collections;
using System.Net.Http.Headers;
using System.Text;
using System.Text.Json.Nodes;

namespace Kelvo.Game;

/// <summary>Enters readers into the publisher's newsletter. Without an address and a key nothing is ever sent.</summary>
public class OUR_MAILCHIMP_MANAGER : Component
{
    const string PLATFORM = "Google";

    public static readonly SHARED<SETTINGS> settings = new(() => new());

    static readonly SHARED<OUR_MAILCHIMP_MANAGER?> singleton = new();

    /// <summary>The newsletter as its service knows it.</summary>
    public record SETTINGS
    {
        /// <summary>"{0}" in it is the data centre, which is the last part of the key.</summary>
        public string address = "";
        public string key = "";
        public string list = "";
    }

    public static OUR_MAILCHIMP_MANAGER get() => singleton.obj;

    /// <typeparam name="T">Knows who wants the newsletter, and remembers who has been entered.</typeparam>
    public static void init<T>() where T : OUR_MAILCHIMP_MANAGER, new()
    {
        if (!singleton.is_valid)
            singleton.value = UTILITIES.create_kept_component<T>();
    }

    public void try_to_subscribe_to_newsletter()
    {
        if (get_newsletter_subscribed_email() is not "" and var email)
            add_or_update_subscriber(email, get_newsletter_subscribed_shared_with_producers());
    }

    public void add_or_update_subscriber(string email, bool share_with_producers)
    {
        if (settings.value.address != "" && get_url_prefix() is { } data_centre)
            StartRoutine(subscribe(get_subscriber_address(data_centre, email), get_data(email, share_with_producers)));
    }

    /// <summary>What else the list wants to know of a reader.</summary>
    protected virtual JsonObject? get_merge_fields(string platform, string share_with_producers) => null;

    protected virtual string get_newsletter_subscribed_email() => "";

    protected virtual bool get_newsletter_subscribed_shared_with_producers() => false;

    /// <summary>The service has taken the address.</summary>
    protected virtual void set_newsletter_subscribed_to_mailchimp()
    {
    }

    IEnumerator subscribe(string address, string data)
    {
        var answer = WEB.ask(HttpMethod.Put, address, new StringContent(data, Encoding.ASCII, "application/json"), new AuthenticationHeaderValue("apikey", settings.value.key));
        yield return answer;

        if (!answer.Result.is_error)
            set_newsletter_subscribed_to_mailchimp();
    }

    static string? get_url_prefix()
    {
        var parts = settings.value.key.Split('-');
        GLOBAL.ASSERT_MESSAGE(parts.Length == 2, "Invalid API Key format");
        return parts.Length == 2 ? parts[1] : null;
    }

    static string get_subscriber_address(string data_centre, string email) =>
        $"{settings.value.address.Replace("{0}", data_centre)}/3.0/lists/{settings.value.list}/members/{BASE_UTILITIES.get_md5_sum(email)}";

    string get_data(string email, bool share_with_producers) => new JsonObject
    {
        ["email_address"] = email,
        ["status"] = "subscribed",
        ["merge_fields"] = get_merge_fields(PLATFORM, share_with_producers ? "YES" : "NO") ?? [],
    }.ToJsonString();
}
