namespace Kelvo.Game;

/// <summary>
/// How close the opponent has come, as everybody can see it: its light and its breath, the player's face and the bulbs. It
/// changes between questions only.
/// </summary>
/// <param name="red_light">How far the opponent's light reaches; 1 is down to the player's desk.</param>
public sealed record TENSION(float red_light, float breath_seconds, float prowler_scale, bool player_is_worried, float bulb_seconds)
{
    // The light reaches the opponent's own desk, the question, the answers, the player.
    static readonly TENSION[] levels =
    [
        new(.45f, 2.4f, 1.1f, player_is_worried: false, .5f),
        new(.65f, 2, 1.15f, player_is_worried: false, .5f),
        new(.85f, 1.6f, 1.2f, player_is_worried: true, .25f),
        new(1, 1.2f, 1.3f, player_is_worried: true, .25f),
    ];

    /// <param name="num_steps">So many right answers, and the opponent has caught the player.</param>
    public static TENSION of_head_to_head(int num_steps) => levels[Math.Clamp(levels.Length - num_steps, 0, levels.Length - 1)];

    /// <summary>The final round is longer, so it begins earlier.</summary>
    /// <param name="num_steps">So many steps is the opponent behind.</param>
    public static TENSION of_final(int num_steps) => levels[num_steps switch { > 5 => 0, > 3 => 1, > 1 => 2, _ => 3 }];
}
