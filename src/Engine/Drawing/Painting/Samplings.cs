using SkiaSharp;

namespace Kelvo.Engine.Drawing;

static class Samplings
{
    /// <summary>For bitmaps that lie between pixels or are shown larger or smaller than they are.</summary>
    public static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);

    /// <summary>For photographs in another size than their own. It takes several times as long.</summary>
    public static readonly SKSamplingOptions Sharp = new(SKCubicResampler.Mitchell);
}
