namespace Kelvo.Engine.Animation;

/// <summary>The moves of one state, bound to the nodes of one animator.</summary>
/// <param name="mayChange">Other nodes may be meant the next time, though none of these is destroyed.</param>
sealed class Pose(State state, IReadOnlyList<Track> tracks, bool mayChange)
{
    readonly Track[] tracks = [.. tracks];

    public IReadOnlyList<Track> Tracks => tracks;

    /// <summary>How long one run takes.</summary>
    public float Seconds { get; } = state.Seconds ?? EndOf(state, tracks);

    /// <summary>Its nodes may have changed since it was bound.</summary>
    public bool IsStale => mayChange || Array.Exists(tracks, static track => !track.Target.Node.IsAlive);

    public void Show(float seconds)
    {
        foreach (var track in tracks)
        {
            if (seconds >= track.From && seconds < track.Until)
                track.Show(seconds);
        }
    }

    static float EndOf(State state, IReadOnlyList<Track> tracks)
    {
        var end = 0f;
        foreach (var track in tracks)
            end = MathF.Max(end, track.End);
        foreach (var call in state.Calls)
            end = MathF.Max(end, call.At ?? 0);
        return end;
    }
}
