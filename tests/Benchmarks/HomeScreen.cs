using Kelvo.Engine;

namespace Kelvo.Benchmarks;

/// <summary>The home screen with all that is seen around it.</summary>
static class HomeScreen
{
    static readonly string[] Parts = ["Background", "Home", "TopBar", "BottomBar"];

    public static void Load(World world)
    {
        foreach (var part in Parts)
        {
            var load = world.Scenes.LoadAdditive("Assets/Scenes/Menus/" + part);
            while (!load.IsDone)
                world.Step();
            foreach (var root in load.Scene!.Roots.ToArray())
                root.MoveTo(world.Scenes.Active);
        }
    }
}
