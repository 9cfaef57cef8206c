/*
 * Checks the order in which the buttons of a screen shine, and that the screen can be destroyed
 * afterwards without an error in the next step.
 */
using System.Numerics;
using Kelvo.Engine;
using Kelvo.Engine.Animation;
using Kelvo.Game;

namespace Kelvo.Tests.Gameplay;

public class ShineTests : GameTest
{
    [Fact]
    public void Buttons_shine_one_after_the_other_in_reading_order_until_the_screen_goes()
    {
        var screen = AddRoot("screen");
        // Created in another order than they are read. The higher row comes first and runs from
        // left to right, which gives 10, 30 and then 0.
        var buttons = new Vector2[] { new(30, 100), new(10, 100), new(0, 50) }.Select(place =>
        {
            var button = new Node(World, $"{place.X}", screen);
            button.Placement.LocalPosition = place;
            button.Add<Animator>();
            button.Add<STAY_PRESSED_BUTTON>();
            return button;
        }).ToArray();
        var shining = screen.Add<ShiningScreen>();
        shining.set_all_stay_pressed_buttons_to_shine();
        shining.set_should_play_shine_sequence();

        var shone = new List<string>();
        for (var frame = 0; frame < 130; frame++)
        {
            World.Step();
            // Looks after each frame and notes a button the first time its animator is in that
            // state.
            shone.AddRange(buttons.Select(button => button.Name)
                .Where(name => screen.Find(name)!.Get<Animator>()!.IsIn("Idle", 1) && !shone.Contains(name)));
        }

        Assert.Equal(["10", "30", "0"], shone);
        screen.Destroy();
        World.Step();
    }

    sealed class ShiningScreen : MIRL_BASE_SCREEN;
}
