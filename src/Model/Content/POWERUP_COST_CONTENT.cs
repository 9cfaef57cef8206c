/*
 * Turns tuned scales into the price of a push-back or head start and tells how many may be bought.
 * get_powerup_cost picks one of three formulas by type, and each can also be called directly.
 * Nothing here counts purchases or checks a limit: the caller brings the count.
 */
namespace Kelvo.Model.Content;

public enum POWERUP_TYPE
{
    INDIVIDUAL_PROWLE_PUSHBACK,
    FINAL_PROWLE_PUSHBACK,
    FINAL_PROWLE_HEADSTART,
}

/// <summary>The prices and limits of the helps that can be bought during a round.</summary>
public class POWERUP_COST_CONTENT : ContentObject
{
    public const int MAX_HEADSTARTS_TO_BUY = 2;

    public long individual_prowle_pushback_cost_scale;
    public long final_prowle_headstart_cost_scale;
    public long final_prowle_pushback_cost_scale;
    public int final_prowle_pushback_cost_power_base;
    public int individual_prowle_max_pushbacks;
    public int final_prowle_max_pushbacks;
    public int cash_builder_max_daily_purchases;
    public int final_prowle_max_daily_purchases;

    /// <summary>The parameter is the number of push-backs bought so far or, for a head start, of the initial steps.</summary>
    public long get_powerup_cost(POWERUP_TYPE powerup_type, int parameter) => powerup_type switch
    {
        POWERUP_TYPE.INDIVIDUAL_PROWLE_PUSHBACK => get_individual_prowle_pushback_cost(parameter),
        POWERUP_TYPE.FINAL_PROWLE_PUSHBACK => get_final_prowle_pushback_cost(parameter),
        POWERUP_TYPE.FINAL_PROWLE_HEADSTART => get_final_prowle_headstart_cost(parameter),
        _ => throw invalid(powerup_type),
    };

    /// <summary>
    /// Grows evenly, and the 1 added makes the first one cost a full scale: with scale 100, the
    /// prices run 100, 200, 300.
    /// </summary>
    public long get_individual_prowle_pushback_cost(int num_pushbacks_bought) =>
        (num_pushbacks_bought + 1) * individual_prowle_pushback_cost_scale;

    /// <summary>
    /// Grows by a constant factor: with scale 50 and base 3, the prices run 50, 150, 450, since any
    /// base to the power 0 is 1.
    /// </summary>
    public long get_final_prowle_pushback_cost(int num_pushbacks_bought) =>
        final_prowle_pushback_cost_scale * (long)MathF.Pow(final_prowle_pushback_cost_power_base, num_pushbacks_bought);

    /// <summary>
    /// Proportional to the steps, so 0 steps cost 0.
    /// </summary>
    public long get_final_prowle_headstart_cost(int initial_steps) => initial_steps * final_prowle_headstart_cost_scale;

    /// <summary>
    /// Covers head starts too, whose limit is a constant and not tuned content.
    /// </summary>
    public int get_max_pushbacks(POWERUP_TYPE powerup_type) => powerup_type switch
    {
        POWERUP_TYPE.INDIVIDUAL_PROWLE_PUSHBACK => individual_prowle_max_pushbacks,
        POWERUP_TYPE.FINAL_PROWLE_PUSHBACK => final_prowle_max_pushbacks,
        POWERUP_TYPE.FINAL_PROWLE_HEADSTART => MAX_HEADSTARTS_TO_BUY,
        _ => throw invalid(powerup_type),
    };

    static ArgumentException invalid(POWERUP_TYPE powerup_type) => new($"Invalid powerup type: {powerup_type}");
}
