namespace Kelvo.Game;

/// <summary>What a head-to-head has brought.</summary>
public partial class INDIVIDUAL_PROWLE_RESULTS_MENU
{
    public static readonly SIGNAL<Action> check_and_show_tutorial_delegate = new();
}
