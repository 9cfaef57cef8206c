namespace Kelvo.Engine.Scenes;

/// <summary>The loading of one scene, to be watched frame by frame or awaited.</summary>
public sealed class SceneLoad
{
    readonly TaskCompletionSource<Scene> source = new(TaskCreationOptions.RunContinuationsAsynchronously);

    internal SceneLoad(string address, bool additive)
    {
        Address = address;
        IsAdditive = additive;
    }

    public string Address { get; }

    public bool IsAdditive { get; }

    /// <summary>0 to 1.</summary>
    public float Progress => IsDone ? 1 : Scene != null ? .9f : 0;

    public bool IsDone => source.Task.IsCompleted;

    public Scene? Scene { get; internal set; }

    /// <summary>Ends after the scene's first step, on the main thread; fails when the scene cannot be loaded.</summary>
    public Task<Scene> Task => source.Task;

    internal void Finish() => source.TrySetResult(Scene!);

    internal void Fail(Exception error)
    {
        source.TrySetException(error);
        _ = source.Task.Exception; // Watched here: a load that nobody awaits is reported once, by the one who loads.
    }
}
