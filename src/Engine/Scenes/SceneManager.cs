namespace Kelvo.Engine.Scenes;

/// <summary>
/// Loads scenes by address, in the order in which they were asked for. A single scene replaces all others once it is there;
/// an additive one joins them, and is seen only when its root objects have been moved into the active scene.
/// </summary>
public sealed class SceneManager(World world)
{
    readonly Queue<SceneLoad> waiting = new();
    readonly List<Scene> loaded = [];
    readonly List<SceneLoad> starting = [];

    /// <summary>Fills a scene with its objects: from its file, unless a test has its own way.</summary>
    public required Action<Scene> Builder { get; set; }

    /// <summary>The scene in which new objects are made and which is drawn.</summary>
    public Scene Active { get; private set; } = new("") { IsLoaded = true };

    /// <summary>Objects that survive the change of scenes.</summary>
    public Scene Kept { get; } = new("kept") { IsLoaded = true };

    public IReadOnlyList<Scene> Loaded => loaded;

    public SceneLoad Load(string address) => Enqueue(new SceneLoad(address, additive: false));

    public SceneLoad LoadAdditive(string address) => Enqueue(new SceneLoad(address, additive: true));

    public Scene? Find(string name) => loaded.Find(scene => scene.Name == name);

    public void Unload(Scene scene)
    {
        foreach (var root in scene.Roots.ToArray())
            root.Destroy();
        scene.IsLoaded = false;
        loaded.Remove(scene);
    }

    /// <summary>The root object above a node stays when scenes change.</summary>
    public void Keep(Node node) => node.Root.MoveTo(Kept);

    /// <summary>Starts all additive scenes that wait. A single one has its first frame for itself.</summary>
    internal void Step()
    {
        while (waiting.TryPeek(out var next) && (next.IsAdditive || starting.Count == 0))
        {
            Start(waiting.Dequeue());
            if (!next.IsAdditive)
                return;
        }
    }

    /// <summary>A load is done when its objects have had their first step, so that whoever waited may hide them at once.</summary>
    internal void EndFrame()
    {
        foreach (var load in starting)
            load.Finish();
        starting.Clear();
    }

    void Start(SceneLoad load)
    {
        var scene = new Scene(load.Address);
        try
        {
            if (!load.IsAdditive)
                Replace(scene);
            loaded.Add(scene);
            scene.IsLoaded = true;
            Builder(scene);
            load.Scene = scene;
            starting.Add(load);
        }
        catch (Exception error)
        {
            loaded.Remove(scene);
            load.Fail(error);
            world.Log.Error($"{load.Address}: the scene could not be loaded: {error.Message}");
        }
    }

    SceneLoad Enqueue(SceneLoad load)
    {
        waiting.Enqueue(load);
        return load;
    }

    // The old objects hear of their end before the new ones are made: both write the same class-level state.
    void Replace(Scene scene)
    {
        foreach (var old in loaded.ToArray())
            Unload(old);
        foreach (var root in Active.Roots.ToArray())
            root.Destroy();
        world.Graveyard.Empty();
        Active = scene;
    }
}
