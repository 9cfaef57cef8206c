namespace Kelvo.Game;

/// <summary>The first thing that runs: it makes room for the scene that starts the game.</summary>
public class BOOTSTRAP : Component
{
    public SCENE_ASSET_REFERENCE first_scene = null!;

    protected override void OnStarted() => World.Scenes.Load($"{first_scene}");
}
