namespace Kelvo.Game;

/// <summary>The pauses of a head-to-head, in seconds. Who knows the game can have them shorter.</summary>
public sealed record PROWLE_PACE
{
    static readonly PROWLE_PACE normal = new();

    static readonly PROWLE_PACE fast = new()
    {
        before_first_question = 0.5f,
        before_announcing_answer = 0.1f,
        before_ladder = 1,
        before_prowlers_answer_after_ladder = 0.2f,
        before_prowlers_answer = 1.5f,
        longest_prowlers_answer = 0.5f,
    };

    public static PROWLE_PACE current => INDIVIDUAL_PROWLE.fast_mode_enabled ? fast : normal;

    public float before_first_question { get; private init; } = 1.5f;

    public float before_announcing_answer { get; private init; } = 1.5f;

    public float before_ladder { get; private init; } = 2;

    /// <summary>The player has just moved, and knows how it stands.</summary>
    public float before_prowlers_answer_after_ladder { get; private init; } = 0.5f;

    public float before_prowlers_answer { get; private init; } = 2.5f;

    /// <summary>What the opponent still takes at most when the player has answered.</summary>
    public float longest_prowlers_answer { get; private init; } = 0.8f;
}
