using System.Numerics;

namespace Kelvo.Game;

/// <summary>
/// Shares the ladder's height out among its rungs: where somebody stands, or something is offered, there is more room. Each
/// rung is as wide as the rails leave it.
/// </summary>
public class LADDER_LAYOUT : Component
{
    // In canvas units, from the top.
    const float TOP = 616;
    const float HEIGHT = 960;
    const float GAP = 12;

    const float HALF_WIDTH_AT_TOP = 323;
    const float RAIL_SLOPE = 0.2f;

    /// <summary>Of a rung, below its face.</summary>
    const float BASE_HEIGHT = 16;

    /// <summary>The lower ones are nearer, and so a little higher.</summary>
    const float GROWTH_PER_RUNG = 0.025f;

    const float MOST_EXTRA_ROOM = 0.5f;
    const float EXTRA_ROOM_FOR_ALL = 0.9f;
    const float CHANGE_PER_SECOND = 1.5f;

    public Node[] rungs = [];

    float[] wanted_shares = [];
    float[] shares = [];

    public void make_room(IReadOnlyCollection<int> rungs_in_use, bool at_once)
    {
        var extra_room = Math.Min(MOST_EXTRA_ROOM, EXTRA_ROOM_FOR_ALL / rungs_in_use.Count);
        wanted_shares = [.. rungs.Select((_, index) => rungs_in_use.Contains(index) ? 1 + extra_room : 1)];

        if (!at_once)
            return;

        shares = [.. wanted_shares];
        place_rungs();
    }

    protected override void OnStep()
    {
        if (shares.SequenceEqual(wanted_shares))
            return;

        var most = CHANGE_PER_SECOND * World.Clock.FrameSeconds;

        for (var i = 0; i < shares.Length; i++)
            shares[i] += Math.Clamp(wanted_shares[i] - shares[i], -most, most);

        place_rungs();
    }

    void place_rungs()
    {
        var weights = shares.Select((share, index) => share * (1 + index * GROWTH_PER_RUNG)).ToArray();
        var height_of_one = HEIGHT / weights.Sum();
        var top = TOP;

        for (var i = 0; i < rungs.Length; i++)
        {
            var height = weights[i] * height_of_one;
            var half_width = HALF_WIDTH_AT_TOP + RAIL_SLOPE * (top + height - BASE_HEIGHT - TOP);
            rungs[i].Placement.Size = new Vector2(2 * half_width, height);
            rungs[i].Placement.AnchoredPosition = new Vector2(0, -top - height / 2);
            top += height + GAP;
        }
    }
}
