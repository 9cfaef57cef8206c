using SkiaSharp;

namespace Kelvo.Game;

/// <summary>The colours in which amounts are written.</summary>
public class COLOR_STYLE_SO
{
    public SKColor gold_color = new(0xf3, 0xf2, 0x94);
    public SKColor cash_color = new(0x94, 0xf3, 0xa0);
}
