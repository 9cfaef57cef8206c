using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>What something was before a prowler has grown, and what it is now.</summary>
public class PROWLER_UNLOCK_ROW : Component
{
    public Label old_value = null!;
    public Label new_value = null!;

    public void show(long old_amount, long new_amount)
    {
        old_value.Text = KELVO_UTILITIES.get_number_with_commas_and_suffix_if_100k_or_more(old_amount);
        new_value.Text = KELVO_UTILITIES.get_number_with_commas_and_suffix_if_100k_or_more(new_amount);
    }
}
