namespace Kelvo.Engine.Animation;

/// <summary>The moves of one state, bound to the nodes of one animator.</summary>
/// <param name="mayChange">Other nodes may be meant the next time, though none of these is destroyed.</param>
sealed class Pose(State state, IReadOnlyList<Track> tracks, bool mayChange)
{
    readonly Track[] tracks = [.. tracks];

    public IReadOnlyList<Track> Tracks => tracks;

    /// <summary>How long one run takes.</summary>
    public float Seconds { get; } = state.Seconds != null || state.Loops || tracks.Count == 0
        ? state.RunSeconds
        : MathF.Max(state.RunSeconds, tracks.Max(track => track.End));

    /// <summary>Its nodes may have changed since it was bound.</summary>
    public bool IsStale => mayChange || Array.Exists(tracks, static track => !track.Target.Node.IsAlive);

    public void Begin()
    {
        foreach (var track in tracks)
            track.Begin();
    }

    public void Show(float seconds)
    {
        foreach (var track in tracks)
        {
            if (seconds >= track.From && seconds < track.Until)
                track.Show(seconds);
        }
    }
}
