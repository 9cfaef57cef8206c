namespace Kelvo.Game;

/// <summary>Developers' tools that lie over every scene. Players' builds have none.</summary>
public class ADMIN_CANVAS : Component
{
    protected override void OnCreated()
    {
        if (CHEAT_MANAGER.cheats_enabled)
            UTILITIES.set_dont_destroy_on_load(Node);
        else
            Node.Destroy();
    }
}

public partial class KELVO_CHEAT_MANAGER
{
    const string ADMIN_SCENE = "Assets/Scenes/Development/AdminCanvas";

    protected override void OnStarted() => UTILITIES.load_scene_async(ADMIN_SCENE, additive: true);
}
