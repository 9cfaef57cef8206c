using System.Drawing;
using System.Numerics;

namespace Kelvo.Game;

public delegate void UTILS_VELOCITY_EASE_FINISHED_EVENT(object? user_object);

public delegate void UTILS_VELOCITY_EASE_SFX_EVENT();

/// <summary>
/// Leads a value to a target from whatever speed it has: it speeds up, and slows down just so that it stops there. It is
/// switched on only as long as that takes.
/// </summary>
public class UtilsVelocityEase : Component
{
    const float SECONDS_BEFORE_STOP_FOR_SFX = .2f;

    /// <summary>In units a second, each second.</summary>
    public float accelerate = 5000;
    public float maxSpeed = 100_000;

    /// <summary>Where the value may be.</summary>
    public RectangleF bounds;
    public bool useBounds;

    /// <summary>Goes on while the game's time stands still.</summary>
    public bool useRealTime = true;
    public Modes mode;

    /// <summary>For whoever calculates with the value.</summary>
    public SetValueDelegate? setValueDelegate;
    public object? userObject;

    public Vector2 target;
    public Vector2 current;
    public Vector2 velocity;

    static readonly SHARED<bool> sfx_event_posted = new();

    double lastTime;

    public delegate void SetValueDelegate(Vector2 value, object? user_object);

    /// <summary>What the value is.</summary>
    public enum Modes
    {
        Scroll = 0,
        LocalPosition = 1,
        Position = 2,
        Custom = 3,
    }

    public static readonly SIGNAL<UTILS_VELOCITY_EASE_FINISHED_EVENT> ease_finished_event = new() { may_go_unheard = true };

    /// <summary>Raised shortly before the value stops, for the sound of it.</summary>
    public static readonly SIGNAL<UTILS_VELOCITY_EASE_SFX_EVENT> ease_sfx_event = new() { may_go_unheard = true };

    public void Begin(Vector2 new_target) => Begin(new_target, velocity);

    public void Begin(Vector2 new_target, Vector2 new_velocity)
    {
        sfx_event_posted.value = false;
        Enabled = true;
        current = mode switch
        {
            Modes.Position => Placement.ScenePosition,
            Modes.LocalPosition => Placement.LocalPosition,
            _ => current,
        };
        (target, velocity) = (new_target, new_velocity);
        lastTime = World.Clock.UnscaledSeconds;
    }

    /// <summary>One step along one axis.</summary>
    public static void EaseTo(float time, float Accel, float Target, ref float Current, ref float Velocity)
    {
        if (Accel == 0)
        {
            // Without any force it can only be there already.
            (Current, Velocity) = (Velocity == 0 ? Current : Target, 0);
            return;
        }

        if (Velocity == 0 && Current == Target)
            return;

        var way = Target - Current;
        var acceleration = way < 0 ? -Accel : Accel;
        var speeding_up = MathF.Sqrt((way * 2 * acceleration + Velocity * Velocity) / (2 * acceleration * acceleration)) - Velocity / acceleration;

        if (speeding_up > 0)
        {
            var step = MathF.Min(time, speeding_up);
            Current += step * (Velocity + acceleration * step * .5f);
            Velocity += acceleration * step;
            time -= step;
        }

        if (time <= 0)
            return;

        post_sfx_event(Velocity / acceleration);

        if (time >= Velocity / acceleration)
        {
            (Current, Velocity) = (Target, 0);
            return;
        }

        Current += time * (Velocity - acceleration * time * .5f);
        Velocity -= acceleration * time;
    }

    protected override void OnCreated()
    {
        Enabled = false;
        sfx_event_posted.value = false;
    }

    protected override void OnStep()
    {
        var now = World.Clock.UnscaledSeconds;
        var time = useRealTime ? (float)(now - lastTime) : World.Clock.FrameSeconds;
        lastTime = now;

        // It has begun in this very frame.
        if (time <= 0)
            return;

        EaseTo(time, accelerate, target.X, ref current.X, ref velocity.X);
        EaseTo(time, accelerate, target.Y, ref current.Y, ref velocity.Y);
        velocity = Vector2.Clamp(velocity, new Vector2(-maxSpeed), new Vector2(maxSpeed));

        if (useBounds)
            current = Vector2.Clamp(current, new Vector2(bounds.Left, bounds.Top), new Vector2(bounds.Right, bounds.Bottom));

        if (mode == Modes.Position)
            Placement.ScenePosition = current;
        else if (mode == Modes.LocalPosition)
            Placement.LocalPosition = current;

        setValueDelegate?.Invoke(current, userObject);

        if (velocity != Vector2.Zero)
            return;

        Enabled = false;
        ease_finished_event.raise?.Invoke(userObject);
    }

    static void post_sfx_event(float seconds_left)
    {
        if (sfx_event_posted.value || seconds_left >= SECONDS_BEFORE_STOP_FOR_SFX)
            return;

        sfx_event_posted.value = true;
        ease_sfx_event.raise?.Invoke();
    }
}
