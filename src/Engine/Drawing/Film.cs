/*
 * Plays frames that stand side by side in one picture. While it plays, OnStep adds to a fractional
 * position, MoveTo keeps that within the strip and asks for a repaint only when the whole frame
 * changes, and Paint cuts this frame out of the strip.
 */
using Kelvo.Engine.Drawing.Pictures;
using SkiaSharp;

namespace Kelvo.Engine.Drawing;

/// <summary>Moving pictures. They stand side by side in one, and it rests on the last.</summary>
public sealed class Film : Visual
{
    Picture? strip;
    int frameCount = 1;
    /// <summary>
    /// Keeps the fraction between steps: at 12 frames a second, a step of 1/60 second adds 0.2, so
    /// the frame changes about every fifth step.
    /// </summary>
    double position;

    public Picture? Strip { get => strip; set => RepaintIfNew(ref strip, value); }

    public int FrameCount { get => frameCount; set => RepaintIfNew(ref frameCount, value); }

    /// <summary>Frames a second.</summary>
    public float FrameRate { get; set; } = 12;

    /// <summary>1 is normal; 0 keeps the frame that is shown.</summary>
    public float Speed { get; set; } = 1;

    public bool IsPlaying { get; private set; }

    /// <summary>Counted from 0.</summary>
    public long Frame
    {
        get => (long)position;
        set => MoveTo(value);
    }

    protected internal override object? SharedLook => (strip, frameCount, Frame);

    public void Play() => IsPlaying = true;

    public void Pause() => IsPlaying = false;

    protected internal override void OnStep()
    {
        if (IsPlaying)
            MoveTo(position + World.Clock.FrameSeconds * Speed * FrameRate);
    }

    protected internal override void Paint(SKCanvas canvas, SKSize size)
    {
        if (strip is not { IsAlive: true })
            return;

        var width = strip.Size.Width / frameCount;
        strip.DrawPart(canvas, SKRect.Create(Frame * width, 0, width, strip.Size.Height), SKRect.Create(size));
    }

    void MoveTo(double frame)
    {
        var shown = Frame;
        // With 8 frames it stops at 7. The inner Max keeps the upper limit from falling below 0,
        // where Clamp would throw.
        position = Math.Clamp(frame, 0, Math.Max(0, frameCount - 1));
        if (Frame != shown)
            Repaint();
    }
}
