using System.Collections;
using System.Numerics;
using Kelvo.Engine.Drawing;

namespace Kelvo.Game;

/// <summary>
/// Stands on a list whose rows can come into another order before the player's eyes. What moves up makes room, what moves down
/// fades in at its new place, so that nothing slides over anything. Meanwhile the list takes no press: it would hit another row.
/// </summary>
public class MOVING_ROWS : Component
{
    const float SECONDS_OF_MOVE = 0.3f;
    const float SECONDS_OF_FADE = 0.15f;

    /// <summary>Of the list.</summary>
    public CanvasGroup group = null!;

    public bool is_moving => !group.CatchesPointer;

    /// <param name="rows">Each stands in its new place already.</param>
    /// <param name="old_places">In the scene. Rows that are new have none.</param>
    public void show_move<T>(IEnumerable<(Component row, T key)> rows, IReadOnlyDictionary<T, Vector2> old_places)
    {
        foreach (var (row, key) in rows.ToArray())
        {
            var place = row.Placement.ScenePosition;

            if (!old_places.TryGetValue(key, out var old_place) || old_place == place)
                continue;

            if (makes_room(old_place, place))
            {
                row.Placement.ScenePosition = old_place;
                row.StartRoutine(UTILITIES.ease_world_position(row.Placement, place, SECONDS_OF_MOVE));
            }
            else
                row.StartRoutine(fade_in(row.Node.Get<CanvasGroup>() ?? row.Node.Add<CanvasGroup>()));

            group.CatchesPointer = false;
        }

        if (is_moving)
            CallLater(() => group.CatchesPointer = true, SECONDS_OF_MOVE + SECONDS_OF_FADE);
    }

    protected override void OnDisabled() => group.CatchesPointer = true;

    // As soon as the others have made room.
    static IEnumerator fade_in(CanvasGroup row)
    {
        row.Alpha = GLOBAL.NO_ALPHA;
        yield return new WaitSeconds(SECONDS_OF_MOVE);
        yield return UTILITIES.fade_canvas_group(row, GLOBAL.FULL_ALPHA, SECONDS_OF_FADE);
    }

    // Straight up or to the left: whatever changes to the end of another line would cross the others.
    static bool makes_room(Vector2 old_place, Vector2 place) =>
        (old_place.X == place.X && old_place.Y < place.Y) || (old_place.Y == place.Y && old_place.X > place.X);
}
