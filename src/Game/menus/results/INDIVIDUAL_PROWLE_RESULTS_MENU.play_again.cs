using Kelvo.Engine.Animation;

namespace Kelvo.Game;

/// <remarks>The next head-to-head can be started right here.</remarks>
public partial class INDIVIDUAL_PROWLE_RESULTS_MENU
{
    public PURCHASE_LISTING_MICROSERVICE_BUTTON play_again_button = null!;

    /// <summary>Colours the button that leads home.</summary>
    public Animator continue_look = null!;

    /// <summary>The next round is paid for.</summary>
    public static readonly SIGNAL<Action> start_game_delegate = new();

    // The price arrives in its own time, and the button then offers itself to everybody.
    protected override void OnStep()
    {
        base.OnStep();

        var can_play_again = play_again_button.is_affordable;

        if (!can_play_again)
            play_again_button.set_button_enabled(false);

        // One way on is golden.
        var look = can_play_again ? "Blue" : "Gold";

        if (!continue_look.IsIn(look))
            UTILITIES.play_anim(continue_look, look);
    }

    void init_play_again_button()
    {
        MAIN_MENU.show_price_of_prowle(play_again_button);

        foreach (var button in new[] { play_again_button, play_again_button.optional_child_cost_button })
            button?.init_callbacks(start_game_delegate.raise, unaffordable: null, failed: null, purchase_started: null);
    }
}
