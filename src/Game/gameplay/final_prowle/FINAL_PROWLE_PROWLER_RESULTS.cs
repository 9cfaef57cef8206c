namespace Kelvo.Game;

/// <summary>How the final round has ended, as the prowler sees it: the jackpot was at stake.</summary>
public class FINAL_PROWLE_PROWLER_RESULTS : PROWLER_RESULTS
{
    protected override void show_animated_box()
    {
        animated_box?.set_label(BASE_UTILITIES.get_string_with_thousand_separators_and_currency_symbol(GAMEPLAY_DATA.get().total_cash));
        base.show_animated_box();
    }
}
