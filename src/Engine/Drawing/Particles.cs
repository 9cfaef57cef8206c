using System.Numerics;
using SkiaSharp;

namespace Kelvo.Engine.Drawing;

public enum ParticleShape
{
    /// <summary>A bright dot that shrinks.</summary>
    Spark,
    /// <summary>A slip of paper that tumbles.</summary>
    Confetti,
}

/// <summary>Sparks or confetti that fly out of the node's rectangle each time it is shown.</summary>
public sealed class Particles : Visual
{
    readonly List<Particle> flying = [];
    float toEmit;
    int left;

    public ParticleShape Shape { get; set; }

    public SKColor[] Colours { get; set; } = [SKColors.White];

    public int Count { get; set; } = 12;

    /// <summary>Over how many seconds they come out; 0: all at once.</summary>
    public float Duration { get; set; }

    /// <summary>How many seconds each one lives.</summary>
    public float Lifetime { get; set; } = .6f;

    /// <summary>In canvas units a second.</summary>
    public float Speed { get; set; } = 600;

    /// <summary>In which direction they fly: 0 is right, 90 up.</summary>
    public float Direction { get; set; } = 90;

    /// <summary>How far to both sides they spread, in degrees; 180 for all directions.</summary>
    public float Spread { get; set; } = 180;

    /// <summary>How much faster they fall each second.</summary>
    public float Gravity { get; set; } = 900;

    public float Size { get; set; } = 14;

    protected internal override bool IsPaintedAnew => true;

    protected internal override float Overhang
    {
        get
        {
            var reach = 0f;
            foreach (var particle in flying)
            {
                var (x, y) = (particle.Position.X, particle.Position.Y);
                reach = MathF.Max(reach, MathF.Max(MathF.Max(-x, x - Placement.Width), MathF.Max(-y, y - Placement.Height)));
            }

            return reach + Size;
        }
    }

    /// <summary>Sends them out again.</summary>
    public void Play()
    {
        left = Count;
        toEmit = 0;
        Repaint();
    }

    protected internal override void OnEnabled() => Play();

    protected internal override void OnDisabled() => flying.Clear();

    protected internal override void OnStep()
    {
        if (left == 0 && flying.Count == 0)
            return;

        var seconds = World.Clock.FrameSeconds;
        for (var i = flying.Count - 1; i >= 0; i--)
        {
            var particle = flying[i].After(seconds, Gravity);
            if (particle.Age < Lifetime)
                flying[i] = particle;
            else
                flying.RemoveAt(i);
        }

        toEmit += Duration > 0 ? Count * seconds / Duration : Count;
        for (; left > 0 && toEmit >= 1; toEmit--, left--)
            flying.Add(Emit());
        Repaint();
    }

    protected internal override void Paint(SKCanvas canvas, SKSize size)
    {
        using var paint = new SKPaint { IsAntialias = true };
        foreach (var particle in flying)
        {
            var remains = 1 - particle.Age / Lifetime;
            paint.Color = particle.Colour.WithAlpha((byte)(particle.Colour.Alpha * MathF.Min(1, remains * 3)));
            if (Shape == ParticleShape.Spark)
            {
                canvas.DrawCircle(particle.Position.ToPoint(), Size / 2 * remains, paint);
                continue;
            }

            // Seen from the side while it tumbles, a slip is narrow.
            canvas.Save();
            canvas.Translate(particle.Position.ToPoint());
            canvas.RotateDegrees(particle.Turn);
            canvas.DrawRect(SKRect.Create(-Size / 2, -Size / 3, Size, Size * .66f * MathF.Abs(MathF.Cos(particle.Turn * .05f)) + 1), paint);
            canvas.Restore();
        }
    }

    Particle Emit()
    {
        var chance = World.RandomLooks;
        var angle = (Direction + (chance.NextSingle() * 2 - 1) * Spread) * MathF.PI / 180;
        return new Particle(
            new Vector2(chance.NextSingle() * Placement.Width, chance.NextSingle() * Placement.Height),
            new Vector2(MathF.Cos(angle), -MathF.Sin(angle)) * Speed * (.5f + chance.NextSingle() / 2),
            Colours[chance.Next(Colours.Length)],
            chance.NextSingle() * 360,
            Age: 0);
    }

    /// <summary>One of them, measured from the upper left corner, y downwards.</summary>
    readonly record struct Particle(Vector2 Position, Vector2 Velocity, SKColor Colour, float Turn, float Age)
    {
        public Particle After(float seconds, float gravity) => this with
        {
            Position = Position + Velocity * seconds,
            Velocity = Velocity * (1 - seconds * .8f) + new Vector2(0, gravity * seconds),
            Turn = Turn + 400 * seconds,
            Age = Age + seconds,
        };
    }
}
