using static Kelvo.Model.Content.PROWLER_QUESTION_ODDS_CONTENT;

namespace Kelvo.Game;

public partial class KELVO_CHEAT_MANAGER
{
    /// <summary>Somebody has to run after the player, so one prowler at least is needed.</summary>
    [Cheat(label_method_name: nameof(cheat_test_final_prowle_label))]
    public void toggle_test_final_prowle()
    {
        if (!PROWLER_COLLECTION_MANAGER.get().get_collected_prowlers().Any())
            return;

        toggle(ref test_final_prowle);
        test_final_prowle_difficulty = (DIFF_INDEX)GAMEPLAY_DATA.get().final_prowle_game_difficulty;
    }

    public string cheat_test_final_prowle_label() => $"Test Final Prowle {(test_final_prowle ? "ON" : "OFF")}";
}
