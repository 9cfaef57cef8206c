using static Kelvo.Model.Content.PROWLER_QUESTION_ODDS_CONTENT;

namespace Kelvo.Game;

/// <remarks>A final round that needs no head-to-head before it, and of which the service hears nothing.</remarks>
public partial class KELVO_CHEAT_MANAGER
{
    public const long TEST_FINAL_PROWLE_HEADSTARTS = 3;
    public const long TEST_FINAL_PROWLE_JACKPOT = 10_000;
    public const long TEST_FINAL_PROWLE_PLAYER_XP = 40;

    public bool test_final_prowle;

    /// <summary>Follows how the test rounds go.</summary>
    public DIFF_INDEX test_final_prowle_difficulty = DIFF_INDEX.NORMAL;

    /// <summary>What the prowler thinks of its current question.</summary>
    public string prowler_probabilities = "";

    /// <summary>Shows how hard a final round is, for as long as it is there.</summary>
    public DEBUG_WINDOW? final_prowle_diagnostics_window;

    [Cheat(label_method_name: nameof(starting_test_final_prowle_difficulty))]
    public void final_prowle_difficulty() => next_enum(ref test_final_prowle_difficulty);

    public string starting_test_final_prowle_difficulty() =>
        $"Final Prowle Diff: {(test_final_prowle ? test_final_prowle_difficulty : "OFF")}";

    /// <summary>What the service would say.</summary>
    public FINAL_PROWLE_START_RESPONSE start_test_round(string prowler_id) => new()
    {
        jackpot = TEST_FINAL_PROWLE_JACKPOT,
        headstarts = TEST_FINAL_PROWLE_HEADSTARTS,
        prowler_id = prowler_id,
        game_difficulty = (int)test_final_prowle_difficulty,
    };

    /// <inheritdoc cref="start_test_round"/>
    public FINAL_PROWLE_APPLY_RESULTS_RESPONSE settle_test_round(bool player_won)
    {
        var difficulty = (int)test_final_prowle_difficulty + (player_won ? 1 : -1);
        test_final_prowle_difficulty = (DIFF_INDEX)Math.Clamp(difficulty, (int)DIFF_INDEX.XEASY, (int)DIFF_INDEX.XHARD);

        return new()
        {
            winnings = player_won ? TEST_FINAL_PROWLE_JACKPOT : 0,
            player_xp = TEST_FINAL_PROWLE_PLAYER_XP,
            expected_won_xp = TEST_FINAL_PROWLE_PLAYER_XP,
        };
    }
}
