/*
 * Gives testers buttons to add a full turn's time, to cut the clock to a tenth of a second, and to
 * force the prowler.
 */
namespace Kelvo.Game;

public partial class FINAL_PROWLE
{
    [Cheat("Add Time")]
    protected override void cheat_add_time_body() => time_left_seconds += get_initial_num_seconds();

    [Cheat("Skip Section", hide_on_press: true)]
    protected override void cheat_skip_section_body() => time_left_seconds = .1f;

    [Cheat(label_method_name: nameof(force_prowler_state))]
    public void force_prowler() => PROWLER.force_prowler();

    public string force_prowler_state() => PROWLER.force_prowler_state();
}
