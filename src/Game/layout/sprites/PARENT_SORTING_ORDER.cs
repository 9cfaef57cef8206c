using Kelvo.Engine.Drawing;

namespace Kelvo.Game;

/// <summary>Puts the sprite or canvas on the object before or behind another one, by so much as its own order says.</summary>
public class PARENT_SORTING_ORDER : Component
{
    public Sprite? parent_sprite_renderer;
    public Canvas? parent_canvas;
    public int order_modifier;

    int initial_sorting_order;

    ISorted? target => Node.Get<Sprite>() ?? (ISorted?)Node.Get<Canvas>();

    protected override void OnCreated() => initial_sorting_order = target?.SortingOrder ?? 0;

    protected override void OnEnabled()
    {
        if ((parent_sprite_renderer ?? (ISorted?)parent_canvas) is not { } source || target is not { } sorted)
            return;

        sorted.SortingOrder = source.SortingOrder + initial_sorting_order + order_modifier;
        sorted.SortingLayer = source.SortingLayer;
    }
}
