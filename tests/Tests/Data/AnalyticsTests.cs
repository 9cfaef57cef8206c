/*
 * Follows analytics events from the call that logs them to the lines in the log file. Events are
 * logged while the game steps through frames, then the game is closed and the file is read back as
 * name and values. Further tests cover consent, account deletion, session breaks and the size
 * limit of the file.
 */
using System.Text.Json;
using Kelvo.Engine.Files;
using Kelvo.Engine.Hosts;
using Kelvo.Game;

namespace Kelvo.Tests.Data;

public sealed class AnalyticsTests : SessionTest
{
    string LogFile => Path.Combine(Host.DataFolder, ANALYTICS_LOG.FILE_NAME);

    [Fact]
    public void What_is_worth_it_is_recorded_in_order_also_from_before_the_start()
    {
        SignIn();
        F2P_ANALYTICS_MANAGER.log_button_event("Map");
        // This spelling does not appear in the expected lines, unlike the buttonPressed event
        // logged before it, so it is dropped.
        F2P_ANALYTICS_MANAGER.log_event("ButtonPressed", []);
        ANALYTICS_MANAGER.init();
        Step();
        // Enum values are written by name, and NaN as text because JSON has no such number.
        F2P_ANALYTICS_MANAGER.log_event("roundEnd", new() { ["reason"] = DayOfWeek.Friday, ["average"] = float.NaN, ["won"] = true });

        Assert.Equal(["""buttonPressed {"buttonName":"Map"}""", """roundEnd {"reason":"Friday","average":"NaN","won":true}"""], ReadAfterClosing());
    }

    [Fact]
    public void Nothing_is_recorded_of_whoever_does_not_want_it_and_nothing_is_kept_of_whoever_has_gone()
    {
        SignIn();
        ANALYTICS_MANAGER.init();
        F2P_ANALYTICS_MANAGER.log_button_event("Map");
        Step();
        // Loads the saved record before the reset, which must remove its .last copy as well.
        SAVE_MANAGER.load_body<APP_DATA>(SAVE_MANAGER.APP_DATA_FILE_NAME);
        F2P_SAVE_MANAGER.get().reset_for_deleted_account();
        Document.tracking_consent = false;
        F2P_ANALYTICS_MANAGER.log_button_event("Map");

        Assert.Empty(ReadAfterClosing());
        Assert.False(File.Exists(LogFile));
        Assert.False(File.Exists(SAVE_MANAGER.get_save_file_path(SAVE_MANAGER.APP_DATA_FILE_NAME) + ".last"));
    }

    [Fact]
    public void A_session_is_reported_when_it_begins_and_ends_and_around_a_long_break()
    {
        // Counted in frames, at 60 a second: 108,000.
        const int halfAnHour = 30 * 60 * 60;
        SignIn();
        ANALYTICS_MANAGER.init();
        SESSION_MONITOR.get().session_started();
        Step(halfAnHour - 60);
        Press();
        // The key press restarted the count, so these 107,940 frames are no break yet; the next
        // 120 pass the limit. Start, break, return and closing make the four lines.
        Step(halfAnHour - 60);
        Step(120);
        Press();

        var status = $$"""playerStatus {"currentPlayerLeague":{{Document.tier}},"cashBalance":{{SaveManager.player_cash}},"goldBalance":{{SaveManager.player_gold}},"playerLevel":{{SaveManager.player_level}}}""";
        Assert.Equal([status, status, status, status], ReadAfterClosing());
    }

    [Fact]
    public void A_file_of_lines_loses_its_older_half_when_it_is_too_long()
    {
        // With a one-byte line end each line takes ten bytes, so the eleventh brings the file to
        // 110 and only 16 to 20 remain.
        var file = new LineFile(LogFile, mostBytes: 100);
        for (var i = 10; i < 21; i++)
            file.Add($"line {i:000}.");

        Assert.Equal(Enumerable.Range(16, 5).Select(i => $"line {i:000}."), File.ReadAllLines(LogFile));
    }

    void Press()
    {
        Host.Raise(new KeyPressed(Key.Tab));
        Step();
        Host.Raise(new KeyReleased(Key.Tab));
        Step();
    }

    string[] ReadAfterClosing()
    {
        Host.Raise(new CloseRequested());
        // Closing takes several frames, so stepping goes on until the application reports closed,
        // for 20 seconds at most.
        Assert.True(SpinWait.SpinUntil(() => { Step(); return World.Application.IsClosed; }, TimeSpan.FromSeconds(20)));
        return File.Exists(LogFile) ? [.. File.ReadLines(LogFile).Select(Describe).Where(line => !line.StartsWith("userToken"))] : [];
    }

    static string Describe(string line)
    {
        using var logged = JsonDocument.Parse(line);
        return $"{logged.RootElement.GetProperty("name")} {logged.RootElement.GetProperty("values").GetRawText()}";
    }
}
