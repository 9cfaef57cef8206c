using System.Diagnostics;
using System.Numerics;
using Kelvo.Engine.Controls;
using Kelvo.Engine.Drawing;
using Kelvo.Engine.Files;
using Kelvo.Engine.Hosts;

namespace Kelvo.Benchmarks;

/// <summary>Scrolls through ten thousand rows without a graphics card.</summary>
static class ListBenchmarks
{
    const float RowHeight = 148;

    // About two screens a second, and as fast as a list can be thrown.
    const float Quick = 4_000;
    const float Thrown = 20_000;

    public static void Run()
    {
        using var world = GameWorld.Make(new HeadlessHost("unused"), AssetFolder.OfProgram());
        world.Screen.Resize(607, 1080);
        world.Scenes.Load("Assets/Templates/Gallery/ListPage");
        world.Step();
        using var painter = new FramePainter(world);
        var list = world.Scenes.Active.Roots[0].GetBelow<ScrollView>()!;

        Measure.Run("A frame of a list of 10,000 rows that scrolls", 8, () => Scroll(Quick));

        var before = ScrollTo(row: 1_000);
        Measure.Within("Memory that grows with 8,900 of them", ScrollTo(row: 9_900) - before, 16, "MB");

        double ScrollTo(int row)
        {
            while (list.Offset.Y < row * RowHeight)
                Scroll(Thrown);
            return MeasureMegabytes();
        }

        void Scroll(float speed)
        {
            list.Velocity = new Vector2(0, speed);
            world.Step();
            painter.Draw();
        }
    }

    // Bitmaps lie outside the heap, so the whole process counts.
    static double MeasureMegabytes()
    {
        GC.Collect();
        GC.WaitForPendingFinalizers();
        GC.Collect();
        using var process = Process.GetCurrentProcess();
        return process.PrivateMemorySize64 / 1e6;
    }
}
