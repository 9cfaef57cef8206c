/*
 * Reads a curve from pairs of time and value and checks that it keeps its end values outside them:
 * -5 gives 0.15 and 100 gives 0.05.
 */
using Kelvo.Engine.Animation;
using Kelvo.Engine.Files;

namespace Kelvo.Tests.Animation;

public class CurveTests
{
    [Fact]
    public void A_curve_meets_its_points_and_never_leaves_the_values_between_them()
    {
        var curve = TextValues.Read<Curve>("1 0.15, 4 0.05, 20 0.05");

        Assert.Equal([.15f, .15f, .05f, .05f], new[] { -5f, 1, 4, 100 }.Select(curve.Evaluate));
        for (var time = 1f; time < 20; time += .1f)
            Assert.InRange(curve.Evaluate(time), .05f - 1e-6f, .15f);
    }
}
