/*
 * Moves the player's picture along a slice of the map's path points and reports when it has
 * arrived. start_path_animation picks the slice and stores the callback, then OnStep advances the
 * time and places the node until the duration is over. The stored callback doubles as the sign
 * that a walk is running.
 */
using System.Numerics;
using Kelvo.Engine.Animation;

namespace Kelvo.Game;

/// <summary>The player on the map, who walks on along the dots when a new level has been reached.</summary>
public class AVATAR : Component
{
    public PICTURE_CONTROLLER picture_controller = null!;
    public MAP_STAGES map_stages = null!;

    /// <summary>Which part of the way is done after which part of the time.</summary>
    public Curve path_animation_curve = new((0, 0), (1, 1));

    /// <summary>In seconds.</summary>
    public float path_animation_duration = 1.2f;

    public string walk_anim = "Walk";
    public string arrive_anim = "Arrive";

    Animator animator = null!;
    Placement[] way = [];
    float animation_time;
    Action? finished_callback;

    /// <summary>
    /// Only a callback that is not null starts a walk, and MAP reads this to keep the avatar in
    /// view.
    /// </summary>
    public bool animating => finished_callback != null;

    public void set_picture_with_url(string picture_url) => picture_controller.set_picture_with_url(picture_url);

    public void set_position(Vector2 position) => Node.Placement.ScenePosition = position;

    public void start_path_animation(int start_level, int end_level, Action new_finished_callback)
    {
        var points = map_stages.pathPoints;
        // Both stands must themselves be elements of pathPoints, otherwise IndexOf gives -1 and
        // the assertion below fails.
        var start = Array.IndexOf(points, map_stages.get_level_step(start_level).stand);
        var end = Array.IndexOf(points, map_stages.get_level_step(end_level).stand);
        GLOBAL.ASSERT_MESSAGE(start >= 0 && end >= start, "The avatar walks only forward");

        // The end of a range is exclusive, hence the + 1: from 4 to 7 this takes points 4, 5, 6
        // and 7.
        way = points[start..(end + 1)];
        animation_time = 0;
        finished_callback = new_finished_callback;
        SOUND_MANAGER.get().play_sfx(SOUND_STYLE.SFX_ID.MAP_AVATAR_MOVE);
        UTILITIES.play_anim(animator, walk_anim);
    }

    protected override void OnCreated() => animator = Node.Get<Animator>()!;

    protected override void OnStep()
    {
        if (finished_callback is not { } callback)
            return;

        animation_time += World.Clock.FrameSeconds;

        if (animation_time < path_animation_duration)
        {
            set_position(get_position_on_way(path_animation_curve.Evaluate(animation_time / path_animation_duration)));
            return;
        }

        // Lands exactly on the last point, whatever the curve or the frame time would have given.
        set_position(way[^1].ScenePosition);
        UTILITIES.play_anim(animator, arrive_anim);
        // Cleared before the call, so that the callback may start another walk without having it
        // wiped out afterwards.
        finished_callback = null;
        callback();
    }

    Vector2 get_position_on_way(float part)
    {
        // Distance still to go, measured along the segments. With segments of 30 and 10 and a part
        // of 0.8 it starts at 32, passes the first with 2 left, and ends 0.2 of the way along the
        // second.
        var left = part * Enumerable.Range(1, way.Length - 1).Sum(get_distance_to);

        for (var i = 1; i < way.Length; left -= get_distance_to(i++))
        {
            if (left < get_distance_to(i))
                return Vector2.Lerp(way[i - 1].ScenePosition, way[i].ScenePosition, left / get_distance_to(i));
        }

        // Reached when the part covers the whole length, or when the way is a single point and has
        // no segments.
        return way[^1].ScenePosition;

        float get_distance_to(int i) => Vector2.Distance(way[i - 1].ScenePosition, way[i].ScenePosition);
    }
}
