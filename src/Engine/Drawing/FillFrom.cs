using SkiaSharp;

namespace Kelvo.Engine.Drawing;

/// <summary>Where a visual that is shown in part begins to fill.</summary>
public enum FillFrom
{
    Left,
    Right,
    Bottom,
    Top,
    /// <summary>Round the middle, clockwise from the top.</summary>
    Clockwise,
    /// <summary>Round the middle, anticlockwise from the top.</summary>
    Anticlockwise,
}

/// <summary>The part of a visual that is shown.</summary>
readonly record struct Fill(FillFrom From, float Amount, bool EndsRound = false)
{
    public bool IsWhole => Amount >= 1;

    public bool IsNothing => !(Amount > 0);

    /// <summary>Leaves only the filled part open; what overhangs the rectangle there stays visible.</summary>
    public void Clip(SKCanvas canvas, SKSize size, float overhang)
    {
        var all = new SKRect(-overhang, -overhang, size.Width + overhang, size.Height + overhang);
        if (From < FillFrom.Clockwise)
        {
            var shown = From switch
            {
                FillFrom.Left => all with { Right = size.Width * Amount },
                FillFrom.Right => all with { Left = size.Width * (1 - Amount) },
                FillFrom.Bottom => all with { Top = size.Height * (1 - Amount) },
                _ => all with { Bottom = size.Height * Amount },
            };
            if (EndsRound)
                ClipRound(canvas, shown, MathF.Min(size.Width, size.Height));
            else
                canvas.ClipRect(shown, antialias: true);
            return;
        }

        var middle = new SKPoint(size.Width / 2, size.Height / 2);
        var radius = size.Width + size.Height + overhang * 2;
        var sweep = 360 * Amount * (From == FillFrom.Clockwise ? 1 : -1);
        using var slice = new SKPathBuilder();
        slice.MoveTo(middle);
        slice.ArcTo(SKRect.Create(middle.X - radius, middle.Y - radius, radius * 2, radius * 2), -90, sweep, forceMoveTo: false);
        slice.Close();
        using var path = slice.Detach();
        canvas.ClipPath(path, antialias: true);
    }

    // Only the end that moves is to be seen round: the clip reaches far enough beyond the other one.
    void ClipRound(SKCanvas canvas, SKRect shown, float thickness)
    {
        switch (From)
        {
            case FillFrom.Left:
                shown.Left -= thickness;
                break;
            case FillFrom.Right:
                shown.Right += thickness;
                break;
            case FillFrom.Bottom:
                shown.Bottom += thickness;
                break;
            default:
                shown.Top -= thickness;
                break;
        }

        using var pill = new SKRoundRect(shown, thickness / 2);
        canvas.ClipRoundRect(pill, antialias: true);
    }
}
