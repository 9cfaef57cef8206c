using System.Numerics;
using Kelvo.Engine.Animation;
using Kelvo.Engine.Drawing;
using Kelvo.Engine.Drawing.Pictures;
using Kelvo.Engine.Files;
using Kelvo.Engine.Hosts;
using Kelvo.Engine.Input;
using Kelvo.Engine.Layout;
using Kelvo.Engine.Scenes;
using Kelvo.Engine.Sound;
using Kelvo.Engine.Text;

namespace Kelvo.Engine;

/// <summary>
/// One running engine: everything that a game reaches through a component. Nothing that changes lies in classes, so several
/// can run side by side, and the host decides about clock, chance, window and device.
/// </summary>
public sealed class World : IDisposable
{
    [ThreadStatic]
    static World? current;

    public World(Host host, AssetFolder assets)
    {
        Host = host;
        Assets = assets;
        Log = new Log(this);
        Preferences = new Preferences(host, Log);
        Application = new Application(this);
        MainThread = new MainThread(Log);
        Clock = new Clock(host, MainThread);
        Random = new Random(host.Seed);
        RandomLooks = new Random(host.Seed);
        Routines = new Routines(this);
        DelayedCalls = new DelayedCalls();
        Components = new ComponentSteps();
        Graveyard = new Graveyard();
        Files = new DesignFiles(this);
        Sounds = new Sounds(this);
        Animators = new Animators(this);
        Scenes = new SceneManager(this) { Builder = Files.Build };
        DrawList = new DrawList(this);
        Input = new GameInput(this);
        Typesetting = new Typesetting(Files, Log);
        Pictures = new PictureStore(assets, Typesetting, Files, host.CacheFolder);
        BoxStyles = new NamedStyles<BoxStyle>("Data/BoxStyles", Files);
        Texts = new Texts(assets, Files, Log);
        MakeCurrent();
    }

    /// <summary>The one whose game this thread plays; none on threads that only help.</summary>
    public static World? Current => current;

    public Host Host { get; }

    /// <summary>What the game keeps for as long as it runs, by whatever the game knows it by.</summary>
    public Dictionary<object, object?> Shared { get; } = [];

    public Application Application { get; }

    public Preferences Preferences { get; }

    public AssetFolder Assets { get; }

    /// <summary>Fields and properties by the names that files use.</summary>
    public Members Members => Members.OfProgram;

    /// <summary>Scenes, templates and data objects that designers write.</summary>
    public DesignFiles Files { get; }

    public Sounds Sounds { get; }

    public Screen Screen { get; } = new();

    public Log Log { get; }

    public Clock Clock { get; }

    /// <summary>The only source of chance in what happens.</summary>
    public Random Random { get; }

    /// <summary>Chance in what is only seen: another picture doesn't make another game.</summary>
    public Random RandomLooks { get; }

    public SceneManager Scenes { get; }

    public GameInput Input { get; }

    /// <summary>Fonts and styles of all labels.</summary>
    public Typesetting Typesetting { get; }

    public PictureStore Pictures { get; }

    /// <summary>Looks of boxes by name.</summary>
    public NamedStyles<BoxStyle> BoxStyles { get; }

    public SortingLayers SortingLayers { get; } = new();

    /// <summary>What the player reads, by key.</summary>
    public Texts Texts { get; }

    public MainThread MainThread { get; }

    internal Routines Routines { get; }

    internal DelayedCalls DelayedCalls { get; }

    internal ComponentSteps Components { get; }

    internal Animators Animators { get; }

    internal Layouts Layouts { get; } = new();

    internal Graveyard Graveyard { get; }

    /// <summary>Draws what the player sees; none without a window.</summary>
    internal FramePainter? Painter { get; set; }

    internal DrawList DrawList { get; }

    /// <summary>Grows whenever something that can be seen may have changed; a still screen is not drawn again.</summary>
    public long ChangeCount { get; private set; }

    public void MarkChanged() => ChangeCount++;

    /// <summary>What the player sees now of the game; none where nothing is drawn.</summary>
    /// <param name="camera">What it alone draws instead, seen or not.</param>
    public Picture? TakePicture(Camera? camera = null) => camera == null ? Painter?.CopyGame() : Painter?.CopyGame(camera);

    /// <summary>The frontmost node at a point of the scene that catches the pointer.</summary>
    public Node? NodeAt(Vector2 scenePoint) => DrawList.Find(Screen.ToWindow(scenePoint))?.Node;

    /// <summary>It has ended, and nothing of it runs any more.</summary>
    public bool HasEnded { get; private set; }

    /// <summary>
    /// Class-level code that this thread runs from now on belongs to this world, and goes on with its frames after each await.
    /// Each step does it too.
    /// </summary>
    public void MakeCurrent()
    {
        current = this;
        SynchronizationContext.SetSynchronizationContext(MainThread);
    }

    /// <summary>
    /// Ends it as it stands: what it waits for never comes, what others still do for it changes nothing, and no sound is heard.
    /// Its objects don't hear of that. What must be finished before is, when the player leaves: see <see cref="Application"/>.
    /// </summary>
    public void Dispose()
    {
        if (HasEnded)
            return;

        HasEnded = true;
        Sounds.Close();
        if (SynchronizationContext.Current == MainThread)
            SynchronizationContext.SetSynchronizationContext(null);
    }

    /// <summary>One sixtieth of a second of the game. The order is relied on throughout: do not change it.</summary>
    public void Step()
    {
        ObjectDisposedException.ThrowIf(HasEnded, this);
        MakeCurrent();
        Clock.Advance();
        Input.BeginFrame();
        var happened = Host.TakeEvents();
        Application.Take(happened);
        MainThread.Run();
        Scenes.Step();
        Input.Take(happened);
        Components.Step();
        DelayedCalls.Step(Clock.FrameSeconds);
        Routines.Step();
        Animators.Step();
        Components.LateStep();
        Layouts.Step();
        Scenes.EndFrame();
        Routines.EndFrame();
        Graveyard.Empty();
    }
}
