using System.Numerics;
using Kelvo.Engine;
using Kelvo.Engine.Controls;
using Kelvo.Engine.Drawing;

namespace Kelvo.Benchmarks;

/// <summary>A page that is scrolled up and down without a rest.</summary>
static class ScrolledPage
{
    const double LimitMilliseconds = 8;

    // About a screen a second.
    const float Speed = 2_000;

    public static void Measure(string what, World world, FramePainter painter, ScrollView page)
    {
        var way = Speed;
        Benchmarks.Measure.Run(what, LimitMilliseconds, () =>
        {
            if (page.Offset.Y <= 0 || page.Offset.Y >= page.Range.Y)
                way = page.Offset.Y <= 0 ? Speed : -Speed;
            page.Velocity = new Vector2(0, way);
            world.Step();
            painter.Draw();
        });
    }
}
