using System.Diagnostics.CodeAnalysis;

namespace Kelvo.Game;

/// <remarks>
/// The cloud service's last replies to the rounds. Where there is none, the reply's code says so, and the results screens
/// treat that like any other reply that is no success.
/// </remarks>
public partial class GAMEPLAY_DATA
{
    [AllowNull]
    public CASH_BUILDER_APPLY_RESULTS_RESPONSE cash_builder_apply_results_response
    {
        get => field ?? new() { code = CASH_BUILDER_APPLY_RESULTS_RESPONSE_CODE.NO_VALID_RESPONSE_SET };
        set;
    }

    [AllowNull]
    public INDIVIDUAL_PROWLE_APPLY_RESULTS_RESPONSE individual_prowle_apply_results_response
    {
        get => field ?? new() { code = INDIVIDUAL_PROWLE_APPLY_RESULTS_RESPONSE_CODE.NO_VALID_RESPONSE_SET };
        set;
    }

    [AllowNull]
    public FINAL_PROWLE_APPLY_RESULTS_RESPONSE final_prowle_apply_results_response
    {
        get => field ?? new() { code = FINAL_PROWLE_APPLY_RESULTS_RESPONSE_CODE.NO_VALID_RESPONSE_SET };
        set;
    }

    [AllowNull]
    public OQS_GAME_START_RESPONSE oqs_game_start_response
    {
        get => field ?? new() { code = OQS_GAME_START_RESPONSE_CODE.NO_RESPONSE_SET };
        set;
    }

    [AllowNull]
    public OQS_APPLY_RESULTS_RESPONSE oqs_apply_results_response
    {
        get => field ?? new() { code = OQS_APPLY_RESULTS_RESPONSE_CODE.NO_RESPONSE_SET };
        set;
    }
}
