using System.Numerics;

namespace Kelvo.Game;

/// <summary>
/// Spreads its targets from edge to edge: a column, or a row on a screen that lies or beside a rectangle that is wide.
/// </summary>
public class POSITION_BY_RECT : BASE_EDITOR_SCRIPT
{
    public Placement? refRect;
    public Placement[] targets = [];

    /// <summary>The widest <see cref="refRect"/> beside which it is a column.</summary>
    public float overrideThreshold = 2048;

    public override void update_body()
    {
        if (refRect == null || targets.Length < 2)
            return;

        var last = targets.Length - 1;
        var is_column = UTILITIES.is_in_portrait_mode() && refRect.Width <= overrideThreshold;

        for (var i = 0; i <= last; i++)
        {
            // In a row each hangs on its left edge moved by its own number, so that it stands that many widths further left.
            targets[i].Pivot = new Vector2(is_column ? .5f : i, .5f);
            targets[i].LocalPosition = is_column
                ? new Vector2(0, Placement.Height * ((float)(last - i) / last - .5f))
                : new Vector2(Placement.Width * ((float)i / last - .5f), 0);
        }
    }
}

/// <summary>Spreads its targets from edge to edge without letting any stand out. One alone comes to the middle.</summary>
public class POSITION_BY_RECT_INSIDE : BASE_EDITOR_SCRIPT
{
    static readonly Vector2 MIDDLE = new(.5f);

    /// <summary>Without it nothing is laid out.</summary>
    public Placement? refRect;
    public Placement[] targets = [];

    public override void update_body()
    {
        if (refRect == null)
            return;

        // Those that are switched off keep their places free.
        var is_spread = targets.Count(target => target.Node.ActiveSelf) > 1;

        for (var i = 0; i < targets.Length; i++)
        {
            var target = targets[i];
            target.Pivot = target.AnchorMin = target.AnchorMax = is_spread ? get_place((float)i / (targets.Length - 1)) : MIDDLE;
            target.AnchoredPosition = Vector2.Zero;
        }
    }

    static Vector2 get_place(float share) => UTILITIES.is_in_portrait_mode() ? new Vector2(.5f, 1 - share) : new Vector2(share, .5f);
}
