namespace Kelvo.Game;

/// <summary>Lets its scene fill every window, and shows in the middle of a wide one what it looks like on other screens.</summary>
public class SCREEN_SHAPES : Component
{
    /// <param name="aspect">Width divided by height. A window that is narrower stays as it is.</param>
    public void show_shape(float aspect) => World.Screen.WidestCanvas = aspect * World.Screen.Canvas.Y;

    public void fill_window() => World.Screen.WidestCanvas = float.MaxValue;

    protected override void OnEnabled()
    {
        var widest = World.Screen.WidestCanvas;
        UntilDisabled(() => World.Screen.WidestCanvas = widest);
        fill_window();
    }
}
