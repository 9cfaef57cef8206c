using System.Numerics;

namespace Kelvo.Game;

/// <summary>The way from one stage to the next: dots along an arch that rises between the two, and the levels that lie on it.</summary>
public class MAP_DOTS : Component
{
    /// <summary>How many there are from one level to the next. Each level between stages covers two of them.</summary>
    public const int DOTS_PER_LEVEL = 5;

    const int FIRST_COVERED_DOT = 3;

    /// <summary>Of the circle on which the dots lie. The smaller it is, the higher the arch.</summary>
    public float diameter;

    /// <summary>The part of the arch at each end that stays free.</summary>
    public float Gaps = 0.1f;

    public List<Placement> subLevels { get; } = [];

    public IReadOnlyList<Node> targets => Node.Children;

    public void PositionObjectsAlongArch(Placement startPoint, Placement endPoint)
    {
        var (start, end) = (startPoint.ScenePosition, endPoint.ScenePosition);
        var chord = end - start;
        var (radius, half_chord) = (diameter / 2 * Node.Placement.SceneScale.X, chord.Length() / 2);

        if (radius < half_chord)
        {
            GLOBAL.ERROR_PRINT($"{startPoint.Node.Name} Diameter is too small to create an arch between the start and end points.");
            return;
        }

        // The way leads to the right, so this points up, and the middle of the circle lies below.
        var up = new Vector2(-chord.Y, chord.X) / chord.Length();
        var centre = (start + end) / 2 - MathF.Sqrt(radius * radius - half_chord * half_chord) * up;
        var (first_angle, last_angle) = (get_angle(start - centre), get_angle(end - centre));

        for (var i = 0; i < targets.Count; i++)
        {
            var angle = float.Lerp(first_angle, last_angle, Gaps + (1 - 2 * Gaps) * i / (targets.Count - 1));
            var (sin, cos) = MathF.SinCos(angle);
            targets[i].Placement.ScenePosition = centre + radius * new Vector2(cos, sin);
            targets[i].Placement.Rotation = float.RadiansToDegrees(angle) - 90;
        }

        for (var i = 0; i < subLevels.Count; i++)
        {
            var covered = targets.Skip(DOTS_PER_LEVEL * i + FIRST_COVERED_DOT).Take(2).Select(dot => dot.Placement.ScenePosition).ToArray();
            subLevels[i].ScenePosition = (covered[0] + covered[1]) / 2;
        }
    }

    static float get_angle(Vector2 way) => MathF.Atan2(way.Y, way.X);
}
