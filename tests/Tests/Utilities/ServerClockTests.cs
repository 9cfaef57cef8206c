/*
 * Tests a clock that corrects the device's time by a difference learned from the server. The
 * server is a list of open requests: the clock adds one when it asks, and Answer completes the
 * latest. Moving Host.Now lets a reading grow old, and the number of requests shows when the clock
 * asked again.
 */
using Kelvo.Game;
using Kelvo.Model;

namespace Kelvo.Tests.Utilities;

public sealed class ServerClockTests : GameTest
{
    readonly List<TaskCompletionSource<long>> requests = [];
    readonly SERVER_CLOCK clock;

    public ServerClockTests() => clock = new SERVER_CLOCK(() =>
    {
        requests.Add(new TaskCompletionSource<long>());
        return requests[^1].Task;
    });

    long DeviceEpoch => Host.Now.ToUnixTimeSeconds();

    [Theory]
    [InlineData(-100)]
    [InlineData(30)]
    public async Task The_devices_clock_is_set_right_by_one_reading_an_hour(int secondsAhead)
    {
        // The second call comes before the answer and must share the first request, so one Answer
        // completes both.
        var first = clock.get_server_epoch_async();
        var second = clock.get_server_epoch_async();
        Answer(DeviceEpoch + secondsAhead);
        Assert.Equal([DeviceEpoch + secondsAhead, DeviceEpoch + secondsAhead], await Task.WhenAll(first, second));

        Host.Now += TimeSpan.FromHours(1);
        // DeviceEpoch is read anew, so the expected time has moved on by the hour while the
        // difference stays. At exactly one hour the reading still counts; a second later it does
        // not.
        Assert.Equal(DeviceEpoch + secondsAhead, await clock.get_server_epoch_async());
        Assert.Single(requests);

        Host.Now += TimeSpan.FromSeconds(1);
        // The new request has no answer yet, so the call has to wait.
        Assert.False(clock.get_server_epoch_async().IsCompleted);
        Assert.Equal(2, requests.Count);
    }

    [Fact]
    public async Task Without_the_server_the_last_known_difference_holds_and_the_next_call_asks_again()
    {
        var first = clock.get_server_epoch_async();
        Answer(DeviceEpoch - 100);
        await first;
        Host.Now += TimeSpan.FromHours(2);

        var failed = clock.get_server_epoch_async();
        requests[^1].SetException(new InvalidOperationException("no line"));

        // The failure is logged, not thrown, and the old difference of -100 still applies.
        Assert.Equal(DeviceEpoch - 100, await failed);
        Assert.Equal("get_utc_time_ticks ERROR:no line", Assert.Single(Host.Lines).Message);
        // A failed request does not count as a reading, so this call asks again at once.
        _ = clock.get_server_epoch_async();
        Assert.Equal(3, requests.Count);
    }

    [Fact]
    public async Task A_reading_that_lies_decades_off_changes_no_clock()
    {
        var reading = clock.get_server_epoch_async();
        // Epoch 0 is the start of 1970; such a reading is ignored and the device's own time
        // remains.
        Answer(0);
        await reading;

        Assert.Equal(DeviceEpoch, clock.get_adjusted_epoch());
    }

    /// <summary>
    /// The server speaks in ticks, so seconds are converted first. A request can be answered once;
    /// a second SetResult would throw.
    /// </summary>
    void Answer(long epoch) => requests[^1].SetResult(BASE_UTILITIES.get_ticks_from_epoch((uint)epoch));
}
