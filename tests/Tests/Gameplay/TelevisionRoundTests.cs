/*
 * Checks play with a remote control, where keys move a focus instead of a finger touching the
 * screen. The first test plays a head-to-head from the offer through a pause to an answer. The
 * second one builds a bare screen and follows the focus as input is switched on and off.
 */
using Kelvo.Engine;
using Kelvo.Engine.Hosts;
using Kelvo.Game;

namespace Kelvo.Tests.Gameplay;

public class TelevisionRoundTests : GameTest
{
    [Fact]
    public void With_a_remote_control_an_offer_is_selected_and_each_answer_has_a_direction()
    {
        using var game = new PlayedHeadToHead();
        game.World.Host.IsTelevision = true;
        var middle = game.Ladder.ladder_steps[LADDER.INITIAL_OFFER_LADDER_STEP_INDEX];
        // The focus arrives some frames after the host has become a television, so the keys must
        // wait for it.
        game.WaitUntil(() => game.World.Input.Focus.Current == middle.Node);
        Assert.True(middle.interactable);

        game.Press(Key.Up);
        game.Press(Key.Enter);
        game.WaitUntil(() => game.CanAnswer && game.Controller!.interaction_is_enabled());
        // Steps are counted from the far end: of eight steps, five away from home is index 8 - 1 -
        // 5 = 2.
        Assert.Equal(LADDER.HIGH_OFFER_LADDER_STEP_INDEX, game.Ladder.ladder_steps.Length - 1 - game.Ladder.get_contestant_num_steps_away_from_home());

        // Behind the pause menu nothing is answered.
        game.Press(Key.Escape);
        game.Wait(1);
        game.Press(Key.Down);
        // Had Down reached the question behind the menu, it would have been answered by now.
        Assert.True(game.CanAnswer);
        game.Click(game.PauseMenu.resume_button.Node);
        game.Wait(1);

        // Keeps the first button pressed and ignores later ones.
        ANSWER_BUTTON? chosen = null;
        ANSWER_BUTTON.answer_button_pressed.add(button => chosen ??= button);
        // With a question open, Down answers at once, without Enter and without a focus.
        game.Press(Key.Down);
        Assert.Equal(game.Questions.answer_buttons[2], chosen);
        Assert.Null(game.World.Input.Focus.Current);
        Assert.Empty(game.Errors);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_screen_has_a_button_selected_for_as_long_as_it_takes_input(bool remembers)
    {
        Host.IsTelevision = true;
        var root = new Node(World, "screen");
        var (first, second) = (new Node(World, "first", root), new Node(World, "second", root));
        root.Add(new SET_FIRST_SELECTED { first_selected = [first, second] });
        var screen = root.Add(new AskingScreen { Remembers = remembers });
        root.MoveTo(World.Scenes.Active);
        Assert.Null(World.Input.Focus.Current);

        screen.enable_all_interaction();
        Assert.Equal(first, World.Input.Focus.Current);

        // Moves off the first button, as otherwise a remembered choice would look the same as a
        // fresh one.
        World.Input.Focus.MoveTo(second);
        screen.disable_all_interaction();
        Assert.Null(World.Input.Focus.Current);

        screen.enable_all_interaction();
        Assert.Equal(remembers ? second : first, World.Input.Focus.Current);
    }

    sealed class AskingScreen : MIRL_BASE_SCREEN
    {
        public bool Remembers { get; init; }

        protected override bool should_remember_last_selected() => Remembers;
    }
}
