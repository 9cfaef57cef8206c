using Kelvo.Engine.Drawing;

namespace Kelvo.Game;

/// <summary>Puts the sprites on the object and below it where the canvas on the object lies when that appears.</summary>
public class SR_INHERIT_CANVAS_SORTING_ORDER : Component
{
    protected override void OnEnabled()
    {
        if (Node.Get<Canvas>() is not { } canvas)
            return;

        foreach (var sprite in Node.GetAllBelow<Sprite>())
            sprite.SortingOrder = canvas.SortingOrder;
    }
}
