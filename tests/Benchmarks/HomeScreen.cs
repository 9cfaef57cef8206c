using Kelvo.Engine;

namespace Kelvo.Benchmarks;

/// <summary>The home screen with all that is seen around it.</summary>
static class HomeScreen
{
    static readonly string[] Parts = ["Background", "Home", "TopBar", "BottomBar"];

    public static void Load(World world)
    {
        foreach (var part in Parts)
            Load(world, part);
    }

    /// <summary>One screen of the menus, over those that are there.</summary>
    public static void Load(World world, string part)
    {
        var load = world.Scenes.LoadAdditive("Assets/Scenes/Menus/" + part);
        while (!load.IsDone)
            world.Step();
        foreach (var root in load.Scene!.Roots.ToArray())
            root.MoveTo(world.Scenes.Active);
    }
}
