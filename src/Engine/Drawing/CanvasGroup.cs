namespace Kelvo.Engine.Drawing;

/// <summary>Fades everything on its node and below it together, and lets the pointer through if it shall.</summary>
public sealed class CanvasGroup : DrawingScope
{
    float alpha = 1;
    bool catchesPointer = true;

    public float Alpha { get => alpha; set => Change(ref alpha, value); }

    /// <summary>Off: the pointer reaches what lies behind.</summary>
    public bool CatchesPointer { get => catchesPointer; set => Change(ref catchesPointer, value); }

    internal override void Apply(ref Surroundings around)
    {
        if (!Enabled)
            return;

        around.IsFadedOut |= alpha <= 0;
        if (alpha is > 0 and < 1)
            around.Clip = new FadeClip(around.Clip, this, alpha);
        around.CatchesPointer &= CatchesPointer;
    }
}
