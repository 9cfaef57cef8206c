using Kelvo.Engine;
using Kelvo.Engine.Scenes;

namespace Kelvo.Benchmarks;

/// <summary>The home screen with all that is seen around it.</summary>
static class HomeScreen
{
    static readonly string[] parts = ["Background", "Home", "TopBar", "BottomBar"];

    public static void Load(World world)
    {
        foreach (var part in parts)
            Load(world, part);
    }

    /// <summary>One screen of the menus, over those that are there.</summary>
    public static void Load(World world, string part)
    {
        foreach (var root in world.Open(world.Scenes.LoadAdditive("Assets/Scenes/Menus/" + part)).Roots.ToArray())
            root.MoveTo(world.Scenes.Active);
    }

    /// <summary>Runs the world until a scene is there. A missing one ends the benchmarks: nothing would be measured.</summary>
    public static Scene Open(this World world, SceneLoad load)
    {
        while (!load.IsDone)
            world.Step();
        return load.Task.GetAwaiter().GetResult();
    }
}
