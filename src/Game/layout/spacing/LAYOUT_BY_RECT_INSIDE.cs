using System.Numerics;

namespace Kelvo.Game;

/// <summary>Parts the length of a rectangle among buttons and becomes as thick as they are: a row beside something wide, else a column.</summary>
public class LAYOUT_BY_RECT_INSIDE : BASE_EDITOR_SCRIPT
{
    public Placement? thresholdRect;
    public Placement? layoutRect;

    /// <summary>The widest <see cref="thresholdRect"/> beside which it is a column.</summary>
    public float threshold;
    public Placement[] targets = [];
    public float portraitGap;
    public float landscapeGap;

    /// <summary>How many times wider than high a button is.</summary>
    public float buttonAspect = 2;

    public override void update_body()
    {
        if (thresholdRect == null || layoutRect == null || targets.Length == 0 || buttonAspect == 0)
            return;

        if (thresholdRect.Width > threshold)
            make_row(layoutRect);
        else
            make_column(layoutRect);
    }

    void make_row(Placement rect)
    {
        var cell = rect.Width / targets.Length;
        var width = cell - landscapeGap;

        for (var i = 0; i < targets.Length; i++)
            put(targets[i], new Vector2(cell * i - rect.Width / 4, 0), width);

        Placement.SizeDelta = new Vector2(rect.SizeDelta.X, width / buttonAspect);
    }

    void make_column(Placement rect)
    {
        var cell = rect.Height / targets.Length;
        var width = cell * buttonAspect - portraitGap;

        for (var i = 0; i < targets.Length; i++)
            put(targets[i], new Vector2(0, cell * (targets.Length - 1 - i) - rect.Height / 4), width);

        Placement.SizeDelta = new Vector2(width, rect.SizeDelta.Y);
    }

    static void put(Placement target, Vector2 position, float width)
    {
        target.LocalPosition = position;
        target.SizeDelta = new Vector2(width, 0);
    }
}
