using System.Runtime.CompilerServices;

namespace Kelvo.Game;

/// <remarks>Levels: prowler XP and cash pay for them. They cost what the player's own levels are made of.</remarks>
public partial class PROWLER_COLLECTION_MANAGER
{
    /// <summary>Stands for a feature that is switched off.</summary>
    const int NEVER = -1;

    XP_LEVELS_CONTENT? xp_levels_content;
    int insitu_levelling_unlock_level = NEVER;

    public void set_xp_levels_data(XP_LEVELS_CONTENT content) => xp_levels_content = content;

    public int get_game_max_levels() => get_levels().get_max_levels();

    public long get_cost_for_next_level(int current_level) => get_levels().cost_for_next_level(current_level);

    public int get_xp_for_next_level(int current_level) => get_levels().xp_for_next_level(current_level);

    public long get_xp_required_levels(int start_level, int required_level) => get_levels().xp_for_levels(start_level, required_level);

    public long get_cost_required_levels(int start_level, int required_level) => get_levels().cost_for_levels(start_level, required_level);

    /// <summary>No prowler has been levelled up yet, and the player could pay for one.</summary>
    public bool able_to_do_first_levelling()
    {
        var player = KELVO_SAVE_MANAGER.get();
        return collected_prowlers.TrueForAll(prowler => prowler.level <= 1)
            && player.player_level > 1
            && player.player_cash >= get_cost_required_levels(1, 2);
    }

    /// <summary>Prowlers can be levelled up between the offers and the round.</summary>
    public bool insitu_levelling_active() => has_reached(insitu_levelling_unlock_level);

    public static void mark_optional_prowler_levelling_tutorials_as_seen()
    {
        TUTORIAL_DATA.set_tutorial_been_shown(TUTORIAL_ID.TUT24_LEVELLING_UP);
        TUTORIAL_DATA.set_tutorial_been_shown(TUTORIAL_ID.TUT25_FIRST_PROWLER);
        TUTORIAL_DATA.set_tutorial_been_shown(TUTORIAL_ID.TUT26_LEVEL_UP_BUTTON);
    }

    static bool has_reached(int unlock_level) => unlock_level >= 0 && KELVO_SAVE_MANAGER.get().player_level >= unlock_level;

    XP_LEVELS_CONTENT get_levels([CallerMemberName] string asked_by = "")
    {
        GLOBAL.ASSERT_PTR_IS_VALID(xp_levels_content, $"Error: {asked_by} - xp_levels_content is not valid.");
        return xp_levels_content ?? new();
    }
}
