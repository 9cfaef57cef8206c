/*
 * Joins two shared values: a STAGE_TABLE that answers questions about stages, levels and XP, and
 * the id of the stage being played. init_from_backend swaps in a table made from the backend's
 * contents; until then one built without contents answers. The current stage lives apart from the
 * table, so a swap neither changes it nor raises stage_changed_delegate. Nothing of the player's
 * XP or level is kept here, so callers pass it in.
 */
namespace Kelvo.Game;

public delegate void STAGE_CHANGED_DELEGATE(STAGE_ID stage_id);

/// <summary>The stages of the map, the player's levels, and the stage that is being played.</summary>
public static class STAGE_DATA
{
    static readonly SHARED<STAGE_TABLE> table = new(() => new());
    /// <summary>
    /// INVALID means that no stage has been chosen yet. get_current_stage replaces it on the first
    /// read, so callers don't get to see it.
    /// </summary>
    static readonly SHARED<STAGE_ID> current_stage_id = new(() => STAGE_ID.INVALID);

    public static readonly SIGNAL<STAGE_CHANGED_DELEGATE> stage_changed_delegate = new() { may_go_unheard = true };

    /// <summary>
    /// Stages and XP levels go into one new table together, so getters don't mix the stages of one
    /// load with the levels of another.
    /// </summary>
    public static void init_from_backend(IEnumerable<ContentObject> stages, XP_LEVELS_CONTENT xp_levels) =>
        table.value = new STAGE_TABLE(stages.Cast<STAGE_CONTENT>(), xp_levels);

    /// <summary>Before that there are assumptions instead of stages.</summary>
    public static bool inited() => has_infos;

    public static bool has_infos => table.value.has_infos;

    public static STAGE_ID get_current_stage()
    {
        // The default is stored, not just returned, so this read has a lasting effect. It raises
        // no signal, since for listeners nothing has changed.
        if (current_stage_id.value == STAGE_ID.INVALID)
            current_stage_id.value = STAGE_TABLE.FIRST_STAGE_ID;

        return current_stage_id.value;
    }

    public static void set_current_stage_id(STAGE_ID new_stage_id)
    {
        // Comparing through get_current_stage settles the default first: if FIRST_STAGE_ID is set
        // before any other stage, it counts as no change and listeners hear nothing.
        if (new_stage_id == STAGE_ID.INVALID || new_stage_id == get_current_stage())
            return;

        // Stored before the signal goes out, so a listener that calls get_current_stage already
        // gets the new stage.
        current_stage_id.value = new_stage_id;
        stage_changed_delegate.raise?.Invoke(new_stage_id);
    }

    /// <summary>
    /// Looks the stage up anew on each call, so a result kept by the caller is outdated once the
    /// stage changes.
    /// </summary>
    public static long get_cash_needed_to_play_current_stage() => get_cash_needed_to_play_stage(get_current_stage());
    public static long get_xp_earned_for_current_stage() => get_xp_earned_for_stage(get_current_stage());

    public static STAGE_ID get_max_stage_id() => table.value.get_max_stage_id();
    public static int get_max_user_level_allowed() => table.value.get_max_user_level_allowed();
    public static STAGE_CONTENT? find_stage_content(STAGE_ID stage_id) => table.value.find_stage_content(stage_id);
    public static STAGE_CONTENT? find_stage_content_for_listing_id(string listing_id) => table.value.find_stage_content_for_listing_id(listing_id);

    public static long get_cash_needed_to_play_stage(STAGE_ID stage_id) => table.value.get_cash_needed_to_play_stage(stage_id);
    public static long get_base_offer_for_stage(STAGE_ID stage_id) => table.value.get_base_offer_for_stage(stage_id);
    public static long get_xp_earned_for_stage(STAGE_ID stage_id) => table.value.get_xp_earned_for_stage(stage_id);
    public static float get_reward_multiplier(STAGE_ID stage_id) => table.value.get_reward_multiplier(stage_id);
    public static long get_max_cash_reward(STAGE_ID stage_id, float max_multiplier_from_highest_level_prowler) =>
        table.value.get_max_cash_reward(stage_id, max_multiplier_from_highest_level_prowler);
    public static int get_banks_for_stage(STAGE_ID stage_id) => table.value.get_banks_for_stage(stage_id);

    public static bool is_available(STAGE_ID stage_id) => table.value.is_available(stage_id);
    public static List<STAGE_ID> get_available_stages() => table.value.get_available_stages();
    public static int get_min_level_for_stage(STAGE_ID stage_id) => table.value.get_min_level_for_stage(stage_id);
    public static STAGE_ID get_stage_for_level(int level) => table.value.get_stage_for_level(level);
    public static STAGE_ID[] get_unlocked_stages(int player_level) => table.value.get_unlocked_stages(player_level);
    public static int get_highest_unlocked_stage_index(int player_level) => table.value.get_highest_unlocked_stage_index(player_level);
    public static long get_cash_builder_per_q_for_player_level(int player_level) => table.value.get_cash_builder_per_q_for_player_level(player_level);

    public static int get_player_level_from_player_xp(long player_xp) => table.value.get_player_level_from_player_xp(player_xp);
    public static long get_total_xp_earned_to_reach_level(int level) => table.value.get_total_xp_earned_to_reach_level(level);
    public static int get_xp_to_level_up_when_on_level(int level) => table.value.get_xp_to_level_up_when_on_level(level);
    public static float get_fraction_of_progress_to_next_level(int level, long player_xp) => table.value.get_fraction_of_progress_to_next_level(level, player_xp);
    /// <summary>
    /// Takes total XP, while the next method takes a level. An int converts silently to long, so
    /// passing level 5 here compiles and is read as 5 XP.
    /// </summary>
    public static float get_stage_cash_scale_factor(long player_xp) => table.value.get_stage_cash_scale_factor(player_xp);
    public static float get_stage_cash_scale_factor_from_level(int level) => table.value.get_stage_cash_scale_factor_from_level(level);
    public static List<XP_LEVELS_CONTENT.LEVEL_UP_REWARD> get_player_level_up_rewards() => table.value.get_player_level_up_rewards();
    /// <summary>
    /// The table reports problems through the callback it is given, here GLOBAL.DEBUG_ERROR.
    /// </summary>
    public static long get_player_level_up_amount(string currency_id, long player_xp) =>
        table.value.get_player_level_up_amount(currency_id, player_xp, GLOBAL.DEBUG_ERROR);
}
