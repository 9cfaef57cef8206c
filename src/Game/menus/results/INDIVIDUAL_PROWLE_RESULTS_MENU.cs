namespace Kelvo.Game;

/// <summary>What a head-to-head has brought.</summary>
public partial class INDIVIDUAL_PROWLE_RESULTS_MENU
{
    public static Action? check_and_show_tutorial_delegate { get; set; }
}
