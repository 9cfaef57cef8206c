using Kelvo.Engine.Drawing;

namespace Kelvo.Game;

/// <summary>Switches the drawing of all sprites on the object and below it together.</summary>
public class SPRITE_RENDERER_CANVAS : Component
{
    public bool rendering = true;

    Sprite[] sprite_renderers = [];
    bool rendering_old;

    protected override void OnEnabled()
    {
        sprite_renderers = [.. Node.GetAllBelow<Sprite>(alsoInactive: true)];
        apply();
    }

    protected override void OnStep()
    {
        if (rendering != rendering_old)
            apply();
    }

    void apply()
    {
        rendering_old = rendering;

        foreach (var sprite in sprite_renderers)
            sprite.Enabled = rendering;
    }
}
