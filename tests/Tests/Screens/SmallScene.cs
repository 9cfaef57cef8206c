/*
 * Provides a small scene with three slots, and the written files it is loaded from, for tests of
 * scene loading. SmallSceneFiles writes the XML, makes its world current and loads Scenes/Main,
 * whose SmallScene then registers the slots that name a scene. As loading proceeds the overrides
 * add "bind", "finished" and "running" to Events, in that order, for the tests to compare. The
 * user steps the world to move the loading on and disposes of the files at the end.
 */
using Kelvo.Engine;
using Kelvo.Game;
using Kelvo.Tests.Files;

namespace Kelvo.Tests.Screens;

/// <summary>A scene of three plain screens, one of which may be broken.</summary>
public sealed class SmallScene : BASE_SCENE_DATA_DRIVEN
{
    public SCENE_OBJECT<SmallScreen> first = new();
    public SCENE_OBJECT<SmallScreen> second = new();
    public SCENE_OBJECT<SmallScreen> third = new(starts_hidden: false);

    public List<string> Events { get; } = [];

    public IEnumerable<SCENE_OBJECT<SmallScreen>> Slots => [first, second, third];

    /// <summary>Puts the whole scene of the slot into this one, and the screen that it contains into the slot.</summary>
    public void LoadWhole(SCENE_OBJECT<SmallScreen> slot) =>
        StartRoutine(load_full_scene(slot, (_, root) => slot.set_scene_object(root.GetBelow<SmallScreen>()!)));

    protected override void setup_scenes_to_load()
    {
        base.setup_scenes_to_load();
        // A slot that the XML leaves out has an empty scene name and is not queued, so it stays
        // invalid without counting as a failed load.
        foreach (var slot in Slots.Where(slot => slot.scene_name != ""))
            add_scene_object_to_load(slot);
    }

    protected override void setup_subscenes() => Events.Add("bind");

    protected override void loading_scene_finished()
    {
        // The result is recorded before the base method runs, so it shows the state in which the
        // scene was told.
        Events.Add($"finished {finished_loading()}");
        base.loading_scene_finished();
    }

    protected override void update_body()
    {
        // The entry is added once, however many frames follow. Reading the last entry needs a list
        // that is not empty, which holds because "bind" is added before updates begin.
        if (Events[^1] != "running")
            Events.Add("running");
    }
}

public sealed class SmallScreen : MENU_SCREEN_WITH_OUR_BUTTONS;

sealed class SmallSceneFiles : IDisposable
{
    const string Screen = """<Node><Canvas/><Node name="screen"><SmallScreen appear_anim="Appear"/><Animator/></Node></Node>""";

    readonly WrittenAssets assets;

    /// <param name="slots">The fields of the scene.</param>
    public SmallSceneFiles(string slots)
    {
        // The slots text is pasted in as the child elements of SmallScene, so it must be
        // well-formed XML. Scenes/Empty has a canvas but no screen, and Scenes/Whole has its own
        // camera in place of a canvas.
        assets = new WrittenAssets(
            ("Scenes/Main.xml", $"""
                <Node>
                  <Canvas camera="#camera"/>
                  <SmallScene fading_black_image="#black">{slots}</SmallScene>
                  <Node name="camera"><Camera/></Node>
                  <Node name="black"><Image fit="Stretch"/></Node>
                </Node>
                """),
            ("Scenes/A.xml", Screen),
            ("Scenes/B.xml", Screen),
            ("Scenes/C.xml", Screen),
            ("Scenes/Empty.xml", "<Node><Canvas/></Node>"),
            ("Scenes/Whole.xml", """<Node><Camera/><Node name="screen"><SmallScreen appear_anim="Appear"/><Animator/></Node></Node>"""));
        // The world, the game's classes and the asset references have to be set up before
        // Scenes/Main is loaded, as its XML makes use of them.
        World.MakeCurrent();
        World.Files.Classes.Add(typeof(ENGINE).Assembly);
        SCENE_ASSET_REFERENCE.make_known(World);
        Scene = assets.Load("Scenes/Main").Get<SmallScene>()!;
    }

    public World World => assets.World;

    public SmallScene Scene { get; }

    public void Step(int frames = 1) => World.Step(frames);

    public void Dispose()
    {
        // The step lets the destruction take effect while the world still exists; after that the
        // assets can go.
        Scene.Node.Destroy();
        Step();
        assets.Dispose();
    }
}
