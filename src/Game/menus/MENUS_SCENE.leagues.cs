using Kelvo.Engine.Hosts;

namespace Kelvo.Game;

/// <remarks>What the league has to say after a week.</remarks>
public partial class MENUS_SCENE
{
    /// <summary>First the result, then where that leads; after that whatever else waits for the player at home.</summary>
    void show_league_promotion_popup()
    {
        var result = LEADERBOARDS_MANAGER.get().previous_player_entry!;
        LEADERBOARDS_MANAGER.get().clear_previous_results();
        show_league_promotion_popup(result);
    }

    void show_league_promotion_popup(LEADERBOARD_SERVER_ENTRY result)
    {
        LEADERBOARDS_MANAGER.get().mock_end_of_league_results(result);
        league_promotion_popup.obj.show_popup(
            result, () => league_rewards_popup.obj.show_popup_with_tier_change(result.tier, main_menu.obj.check_popups));
    }

    /// <summary>As if the player had just won the league below.</summary>
    [Cheat("Show league end popup", cheat_key: Key.L)]
    public void fake_league_end()
    {
        var user_data = F2P_SAVE_MANAGER.get().user_data;

        if (user_data.leagues_locked)
            user_data.tier = USER_DATA.NOVICE_TIER + 1;

        show_league_promotion_popup(new() { rank = 1, tier = Math.Max(USER_DATA.NOVICE_TIER, user_data.tier - 1) });
    }
}
