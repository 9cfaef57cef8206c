using Kelvo.Engine.Drawing;

namespace Kelvo.Game;

/// <summary>Fades the sprites on the object and below it with the group on the object. Those that come later are left alone.</summary>
public class SR_INHERIT_CANVAS_GROUP_ALPHA : Component
{
    /// <summary>Off: they keep what they have now.</summary>
    public bool update_alphas = true;

    (Sprite sprite, byte base_alpha)[] sprite_renderers = [];

    protected override void OnCreated() => sprite_renderers = [.. Node.GetAllBelow<Sprite>().Select(sprite => (sprite, sprite.Tint.Alpha))];

    protected override void OnStep()
    {
        if (!update_alphas || Node.Get<CanvasGroup>() is not { } canvas_group)
            return;

        foreach (var (sprite, base_alpha) in sprite_renderers)
            sprite.Tint = sprite.Tint.WithAlpha((byte)MathF.Round(base_alpha * Math.Clamp(canvas_group.Alpha, 0, 1)));
    }
}
