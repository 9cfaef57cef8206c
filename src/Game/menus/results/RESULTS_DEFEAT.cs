using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>What remains of a round that a prowler has won: what it has taken, what went well all the same, and what was learnt.</summary>
public class RESULTS_DEFEAT : Component
{
    /// <summary>Names the prowler and what it keeps.</summary>
    public LocalisedText loss_ls = null!;
    public Label loss_label = null!;
    public RESULTS_REWARD loss = null!;
    public RESULTS_REWARD right_answers = null!;
    public RESULTS_REWARD player_xp = null!;

    public void init(long lost_cash, int num_right_answers)
    {
        loss_ls.Arguments = [PROWLER_CONTENT_MANAGER.get().get_prowler_content(GAMEPLAY_DATA.get().current_prowler_id).nickname];
        loss_label.Text = loss_ls.Text;
        init_line(loss, lost_cash);
        init_line(right_answers, num_right_answers);

        // It is no surprise any more.
        loss.skip_to_end();
    }

    static void init_line(RESULTS_REWARD line, long amount)
    {
        line.init(amount);
        line.Node.Parent!.SetActive(amount > 0);
    }
}
