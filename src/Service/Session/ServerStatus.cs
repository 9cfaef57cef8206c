using Kelvo.Model.Cloud;

namespace Kelvo.Service.Session;

/// <summary>What the game reads about its server: never closed, content with every version, and when there is something new.</summary>
static class ServerStatus
{
    const string OldestVersion = "0.0.0";

    /// <summary>Each realm has a file of its own, and they all say the same here.</summary>
    public static bool IsAt(string address) => address[(address.LastIndexOf('/') + 1)..].StartsWith("info-", StringComparison.Ordinal);

    /// <param name="now">In seconds since 1970, like the time of the last change.</param>
    public static string Write(string questionVersion, long now) =>
        WireJson.Write(new Dictionary<string, object>
        {
            ["minimum_android_version"] = OldestVersion,
            ["question_version"] = questionVersion,
            ["content_changed_epoch"] = Math.Min(BuildTime, now),
        });

    // The content is part of the program, so it changes with it. A machine's clock may still be behind that.
    static long BuildTime => ServiceClock.EpochOf(File.GetLastWriteTimeUtc(typeof(ServerStatus).Assembly.Location));
}
