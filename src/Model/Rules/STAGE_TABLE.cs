/*
 * Indexes the enabled stages by id and by listing id in the constructor and answers from those
 * indexes afterwards. Questions that start from XP first become a level, the level becomes the
 * highest stage it unlocks, and that stage's content gives the amount. The private stage method
 * supplies the fallback, while the two find methods return null when there is no content. Stage
 * ids are also used as numbers counted from 0, so their enum values decide which stage is higher.
 */
using Kelvo.Model.Content;

namespace Kelvo.Model.Rules;

/// <summary>
/// The open stages and the player's levels: what each stage costs and gives, and which level opens it.
/// Every question about a stage that is not open is answered with the first one.
/// </summary>
public class STAGE_TABLE
{
    public const STAGE_ID FIRST_STAGE_ID = STAGE_ID.A;
    public const STAGE_ID LAST_STAGE_ID = STAGE_ID.L;
    public const int INITIAL_LEVEL = 1;
    public const int MAX_LEVEL = 999;

    // What the game assumes until it has the content.
    const STAGE_ID MAX_STAGE_ID_BEFORE_CONTENT = STAGE_ID.F;
    const int MAX_PLAYER_LEVEL_BEFORE_CONTENT = 33;

    readonly STAGE_CONTENT no_stage = new();

    readonly Dictionary<STAGE_ID, STAGE_CONTENT> stage_contents = [];
    readonly Dictionary<string, STAGE_CONTENT> stage_contents_for_listing_id = [];
    readonly XP_LEVELS_CONTENT xp_levels_content;
    readonly STAGE_ID max_stage_id;
    readonly int max_player_level;

    /// <summary>
    /// Leaves both indexes empty, so has_infos is false and amounts come from no_stage, while
    /// stages up to F count as available.
    /// </summary>
    public STAGE_TABLE()
    {
        xp_levels_content = new XP_LEVELS_CONTENT();
        max_stage_id = MAX_STAGE_ID_BEFORE_CONTENT;
        max_player_level = MAX_PLAYER_LEVEL_BEFORE_CONTENT;
    }

    /// <exception cref="ArgumentException">A stage has an id that is no member of STAGE_ID.</exception>
    public STAGE_TABLE(IEnumerable<STAGE_CONTENT> stages, XP_LEVELS_CONTENT xp_levels)
    {
        xp_levels_content = xp_levels;
        max_stage_id = FIRST_STAGE_ID;
        // The last entry leads to a level that has no entry of its own.
        max_player_level = Math.Clamp(xp_levels.get_max_levels(), INITIAL_LEVEL, MAX_LEVEL);

        foreach (var stage in stages)
        {
            if (stage.disabled)
            {
                // A disabled stage caps the level just below its unlock level: one that opens at
                // 40 holds players at 39. The lowest such cap wins, whatever the order of the
                // stages.
                max_player_level = Math.Min(max_player_level, stage.unlock_level - 1);
                continue;
            }

            var stage_id = Enum.Parse<STAGE_ID>(stage.stage_id, ignoreCase: true);
            max_stage_id = stage_id > max_stage_id ? stage_id : max_stage_id;
            stage_contents[stage_id] = stage;
            if (!stage.stage_listing_ref.IsEmpty)
                stage_contents_for_listing_id[stage.stage_listing_ref.Id] = stage;
        }
    }

    public bool has_infos => stage_contents.Count > 0;
    public STAGE_ID get_max_stage_id() => max_stage_id;
    public int get_max_user_level_allowed() => max_player_level;

    public STAGE_CONTENT? find_stage_content(STAGE_ID stage_id) => stage_contents.GetValueOrDefault(stage_id);

    public STAGE_CONTENT? find_stage_content_for_listing_id(string listing_id) =>
        stage_contents_for_listing_id.GetValueOrDefault(listing_id);

    /// <summary>
    /// When the first stage is missing too, the empty no_stage answers, so callers need no null
    /// check.
    /// </summary>
    STAGE_CONTENT stage(STAGE_ID stage_id) =>
        find_stage_content(stage_id) ?? find_stage_content(FIRST_STAGE_ID) ?? no_stage;

    public long get_cash_needed_to_play_stage(STAGE_ID stage_id) => amount_of(stage_id, stage(stage_id).cost);
    public long get_base_offer_for_stage(STAGE_ID stage_id) => amount_of(stage_id, stage(stage_id).base_offer);
    public long get_xp_earned_for_stage(STAGE_ID stage_id) => amount_of(stage_id, stage(stage_id).xp_awarded);

    /// <summary>
    /// INVALID is the exception to the fallback: it gives INVALID_INT, not the first stage's
    /// amount.
    /// </summary>
    static long amount_of(STAGE_ID stage_id, long amount) => stage_id == STAGE_ID.INVALID ? GLOBAL.INVALID_INT : amount;

    public float get_reward_multiplier(STAGE_ID stage_id) => stage(stage_id).reward_multiplier;

    /// <summary>The most that one head-to-head can give there.</summary>
    public long get_max_cash_reward(STAGE_ID stage_id, float max_multiplier_from_highest_level_prowler) =>
        (long)(stage(stage_id).cost * max_multiplier_from_highest_level_prowler);

    public int get_banks_for_stage(STAGE_ID stage_id) => 1;

    /// <summary>
    /// Tests only the range of ids; one inside it that has no content still counts as available and
    /// takes the first stage's values.
    /// </summary>
    public bool is_available(STAGE_ID stage_id) => stage_id >= FIRST_STAGE_ID && stage_id <= max_stage_id;

    public List<STAGE_ID> get_available_stages() => [.. stages_up_to(max_stage_id)];

    static IEnumerable<STAGE_ID> stages_up_to(STAGE_ID last) => Enumerable.Range(0, (int)last + 1).Cast<STAGE_ID>();

    /// <summary>
    /// A stage outside the open range gets MAX_INT, because the fallback would otherwise report the
    /// first stage's unlock level and make it look open.
    /// </summary>
    public int get_min_level_for_stage(STAGE_ID stage_id) =>
        is_available(stage_id) ? stage(stage_id).unlock_level : GLOBAL.MAX_INT;

    /// <summary>The highest stage that the level unlocks.</summary>
    public STAGE_ID get_stage_for_level(int level) =>
        stages_up_to(max_stage_id).LastOrDefault(stage_id => stage(stage_id).unlock_level <= level, FIRST_STAGE_ID);

    public STAGE_ID[] get_unlocked_stages(int player_level) => [.. stages_up_to(get_stage_for_level(player_level))];

    public int get_highest_unlocked_stage_index(int player_level) => (int)get_stage_for_level(player_level);

    public long get_cash_builder_per_q_for_player_level(int player_level) =>
        stage(get_stage_for_level(player_level)).cash_builder_per_q;

    public int get_player_level_from_player_xp(long player_xp)
    {
        var level = INITIAL_LEVEL;
        // Holds the total XP at which the next level starts, as a long so that the sum over many
        // levels has room. With 100 XP needed on level 1 and 150 on level 2 it goes from 100 to
        // 250: 240 XP gives level 2, and exactly 250 gives level 3 if the level cap allows it.
        var xp_for_next = (long)xp_levels_content.xp_for_next_level(level);
        while (level < max_player_level && player_xp >= xp_for_next)
        {
            level++;
            xp_for_next += xp_levels_content.xp_for_next_level(level);
        }

        return level;
    }

    public long get_total_xp_earned_to_reach_level(int level) => xp_levels_content.xp_for_levels(INITIAL_LEVEL, level);

    public int get_xp_to_level_up_when_on_level(int level) => xp_levels_content.xp_for_next_level(level);

    /// <summary>
    /// The level must fit the XP, since only the upper end is capped and XP below the level's start
    /// gives a negative fraction. If the level starts at 100 and needs 150, then 175 XP gives 75 /
    /// 150 = 0.5. A level that needs nothing gives 0, which avoids a division by zero.
    /// </summary>
    public float get_fraction_of_progress_to_next_level(int level, long player_xp)
    {
        var xp_to_level_up = get_xp_to_level_up_when_on_level(level);
        return xp_to_level_up > 0
            ? Math.Min(1, (float)(player_xp - get_total_xp_earned_to_reach_level(level)) / xp_to_level_up)
            : 0;
    }

    public float get_stage_cash_scale_factor(long player_xp) =>
        get_stage_cash_scale_factor_from_level(get_player_level_from_player_xp(player_xp));

    /// <summary>How many times more than on the first stage cash rewards are worth. Always a whole number.</summary>
    public float get_stage_cash_scale_factor_from_level(int level)
    {
        var first_base_offer = stage(FIRST_STAGE_ID).base_offer;
        // Both offers are integers, so the division drops the remainder before the result becomes
        // a float: 2500 against 1000 gives 2. A first offer of 0 or less gives 1, which leaves
        // rewards unscaled.
        return first_base_offer > 0 ? stage(get_stage_for_level(level)).base_offer / first_base_offer : 1;
    }

    public List<XP_LEVELS_CONTENT.LEVEL_UP_REWARD> get_player_level_up_rewards() => xp_levels_content.level_up_rewards;

    /// <summary>What one gained level gives of a currency, for a player who has this XP. One that levels don't give is an error in the log.</summary>
    public long get_player_level_up_amount(string currency_id, long player_xp, Action<string>? log_error = null)
    {
        // Only cash grows with the stage that the XP unlocks; gold and premium case coins are flat
        // amounts from the content.
        switch (currency_id)
        {
            case CURRENCIES.CASH_ID:
                return CURRENCIES.get_reward_amount(currency_id, xp_levels_content.player_level_up_cash, get_stage_cash_scale_factor(player_xp));
            case CURRENCIES.GOLD_ID:
                return xp_levels_content.player_level_up_gold;
            case CURRENCIES.PREMIUM_CASE_ID:
                return xp_levels_content.player_level_up_premium_case_coins;
            default:
                log_error?.Invoke($"Error: unhandled case in get_player_level_up_amount for currency_id={{{currency_id}}}");
                return 0;
        }
    }
}
