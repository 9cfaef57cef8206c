namespace Kelvo.Game;

/// <remarks>The next head-to-head can be started right here.</remarks>
public partial class INDIVIDUAL_PROWLE_RESULTS_MENU
{
    public PURCHASE_LISTING_MICROSERVICE_BUTTON play_again_button = null!;

    /// <summary>The next round is paid for.</summary>
    public static readonly SIGNAL<Action> start_game_delegate = new();

    // The price arrives in its own time, and the button then offers itself to everybody.
    protected override void OnStep()
    {
        base.OnStep();

        if (!play_again_button.is_affordable)
            play_again_button.set_button_enabled(false);
    }

    void init_play_again_button()
    {
        MAIN_MENU.show_price_of_prowle(play_again_button);

        foreach (var button in new[] { play_again_button, play_again_button.optional_child_cost_button })
            button?.init_callbacks(start_game_delegate.raise, unaffordable: null, failed: null, purchase_started: null);
    }
}
