using System.Net.Http.Headers;

namespace Kelvo.Game;

/// <summary>Asks services in the web. Whatever they do, there is an answer in time, and none is too long.</summary>
public static class WEB
{
    public const int LARGEST_ANSWER_BYTES = 4 * GLOBAL.BYTES_PER_MB;

    internal static readonly HttpClient client = new() { MaxResponseContentBufferSize = LARGEST_ANSWER_BYTES, Timeout = TimeSpan.FromSeconds(10) };

    /// <param name="text">What was answered, also with an error; empty when nothing was.</param>
    public readonly record struct ANSWER(bool is_error, string text);

    /// <summary>Never fails: a wrong address is an answer with an error, too.</summary>
    public static Task<ANSWER> ask(HttpMethod method, string address, HttpContent? content = null, AuthenticationHeaderValue? authorization = null) =>
        Task.Run(async () =>
        {
            try
            {
                using var request = new HttpRequestMessage(method, address) { Content = content, Headers = { Authorization = authorization } };
                using var response = await client.SendAsync(request);
                return new ANSWER(!response.IsSuccessStatusCode, await response.Content.ReadAsStringAsync());
            }
            catch (Exception)
            {
                return new ANSWER(is_error: true, text: "");
            }
        });
}
