/*
 * Gives other code the place and size of a reward icon, chosen by a target string, and holds the
 * canvases for the tutorial. Both public lookups go through get_icon, so a new target needs only a
 * new case there.
 */
using System.Numerics;
using Kelvo.Engine.Drawing;

namespace Kelvo.Game;

/// <remarks>The icons to which rewards fly, and the parts that the tutorial lifts out of the dark.</remarks>
public partial class TOP_BAR
{
    public SAFE_REFERENCE<Placement> cash_icon_transform;
    public SAFE_REFERENCE<Placement> gold_icon_transform;
    public SAFE_REFERENCE<Placement> energy_icon_transform;
    public SAFE_REFERENCE<Placement> xp_icon_transform;

    public SAFE_REFERENCE<Canvas> cash_tutorial_canvas;
    public SAFE_REFERENCE<Canvas> energy_tutorial_canvas;
    public SAFE_REFERENCE<Canvas> settings_tutorial_canvas;

    /// <param name="target">"gold", "cash" or "xp".</param>
    public Vector2 get_icon_world_position(string target) =>
        get_icon(target) is { } icon ? UTILITIES.get_world_position(icon) : Vector2.Zero;

    /// <inheritdoc cref="get_icon_world_position"/>
    public Vector2 get_icon_world_scale(string target) => get_icon(target)?.SceneScale ?? Vector2.Zero;

    Placement? get_icon(string target)
    {
        // The match is exact and case-sensitive: "gold" finds its icon, while "Gold" ends in the
        // default case. That one asserts and returns null, which the callers turn into a zero
        // vector.
        switch (target)
        {
            case "gold":
                return gold_icon_transform.obj;
            case "cash":
                return cash_icon_transform.obj;
            case "xp":
                return xp_icon_transform.obj;
            default:
                GLOBAL.ASSERT_MESSAGE($"wrong target string: {target}");
                return null;
        }
    }
}
