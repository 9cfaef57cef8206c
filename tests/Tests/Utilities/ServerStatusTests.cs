/*
 * Checks how the server's status is fetched and what becomes of it, from the game's own start,
 * from addresses that fail and from a local web server. Answers come in while the world is
 * stepped, so tests on the network step it in a loop until a result is there or 20 seconds have
 * passed. World.MakeCurrent comes first because the static helpers take no world as argument.
 */
using System.Net;
using Kelvo.Game;
using Kelvo.Tests.App;
using Kelvo.Tests.Data;

namespace Kelvo.Tests.Utilities;

public sealed class ServerStatusTests : SessionTest
{
    [Fact]
    public void The_status_is_there_soon_after_the_start_and_keeps_nobody_out()
    {
        World.MakeCurrent();
        KELVO_UTILITIES.init();
        Step(3);

        var status = KELVO_UTILITIES.info_status!;
        Assert.Null(status.maintenance_reason);
        Assert.True(F2P_UTILITIES.game_version_at_least(status.minimum_android_version));
        Assert.False(F2P_UTILITIES.game_version_at_least("99.0.0"));
    }

    /// <summary>
    /// The cases are a missing file, an address outside the web and a web address that redirects to
    /// a file.
    /// </summary>
    [Theory]
    [InlineData("nothing.json")]
    [InlineData("file:///etc/hostname")]
    [InlineData("{0}/moved")]
    public void A_status_that_cannot_be_read_is_none(string address)
    {
        using var web = new SmallWebService();
        // The redirect must not be followed to the file; the empty line at the end closes the
        // headers.
        web.SayExactly("HTTP/1.1 302 Found\r\nLocation: file:///etc/hostname\r\nContent-Length: 0\r\nConnection: close\r\n\r\n"u8.ToArray());
        var answers = new List<F2P_UTILITIES.SERVER_STATUS?>();
        World.MakeCurrent();

        F2P_UTILITIES.check_or_recheck_info(string.Format(address, web.Address), answers.Add);
        Assert.True(SpinWait.SpinUntil(
            () =>
            {
                Step();
                return answers.Count > 0;
            },
            TimeSpan.FromSeconds(20)));

        // The callback comes once, with null, and the failure is not logged as an error.
        Assert.Equal([null], answers);
        Assert.Empty(Errors);
    }

    [Fact]
    public void The_status_can_lie_anywhere_in_the_web()
    {
        using var web = new HttpListener();
        // A random port makes a clash with another listener unlikely; HttpListener requires the
        // slash at the end.
        var folder = $"http://localhost:{Random.Shared.Next(20_000, 60_000)}/status/";
        web.Prefixes.Add(folder);
        web.Start();
        // The reply is prepared before the game asks, because the loop below keeps this thread
        // busy.
        _ = web.GetContextAsync().ContinueWith(async request =>
        {
            // Disposing the response closes it, which tells the reader that the text is complete.
            using var reply = (await request).Response;
            reply.OutputStream.Write("""{ "maintenance_reason": "The curtain is being mended" }"""u8);
        });

        World.MakeCurrent();
        // The address is set before init so that the status is asked for at the local server.
        KELVO_UTILITIES.info_url.value = folder;
        KELVO_UTILITIES.init();
        Assert.True(SpinWait.SpinUntil(
            () =>
            {
                Step();
                return KELVO_UTILITIES.info_status != null;
            },
            TimeSpan.FromSeconds(20)));

        Assert.Equal("The curtain is being mended", KELVO_UTILITIES.info_status!.maintenance_reason);
    }
}
