using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <remarks>The way to the league, and the news of how its last week has ended.</remarks>
public partial class MAIN_MENU
{
    public LOCKABLE_BUTTON my_league_button = null!;

    /// <summary>The player's own league, on the button.</summary>
    public LEAGUE_EMBLEM my_league_emblem = null!;

    public TUTORIAL_POPUP tut40_leagues = null!;

    public static readonly SIGNAL<GLOBAL.ZERO_ARGS_DELEGATE> show_leaderboards_popup = new();

    public static readonly SIGNAL<GLOBAL.ZERO_ARGS_DELEGATE> show_league_promotion_popup = new();

    static LEADERBOARDS_MANAGER leaderboards => LEADERBOARDS_MANAGER.get();

    static bool has_league_result => leaderboards.previous_player_entry != null;

    public void show_leaderboard_popup_button_pressed()
    {
        if (my_league_button.is_locked())
        {
            tell_unlock_level(main_menu_so.no_leaderboard_title_ls, main_menu_so.no_leaderboard_body_ls, leaderboards.min_level);
            return;
        }

        tut40_leagues.hide_popup_immediately();
        show_leaderboards_popup.raise?.Invoke();
    }

    /// <param name="body">Takes the level.</param>
    void tell_unlock_level(LocalisedText title, LocalisedText body, int level) => show_or_hide_generic_popup.raise?.Invoke(new()
    {
        title = $"{title}",
        body = string.Format($"{body}", level),
        ok_text = $"{main_menu_so.ok_button_ls}",
    });

    void show_league_button()
    {
        var user_data = F2P_SAVE_MANAGER.get().user_data;
        my_league_emblem.show_league(user_data.tier);
        my_league_button.set_lock_state(user_data.leagues_locked, leaderboards.min_level);
    }

    /// <summary>A week can end while the player is here. Whatever is open comes first.</summary>
    void check_league_result()
    {
        if (has_league_result && current_state == STATE.IDLE)
            check_popups();
    }
}
