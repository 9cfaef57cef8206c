/*
 * Draws one row of a board, either a player or a marker line, and reports a press on a player.
 * init writes an item into the labels and remembers its player. show_player_stats later hands that
 * player to whoever listens to the signal.
 */
using Kelvo.Engine.Animation;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

public delegate void LEADERBOARD_SHOW_PLAYER_STATS_POPUP_DELEGATE(LEADERBOARD_DATA player);

/// <summary>A row of a board. Pressed, it shows more of its player.</summary>
public class LEADERBOARD_LIST_ENTRY : LIST_ENTRY
{
    public Animator look = null!;
    public Label rank_label = null!;
    public Label name_label = null!;
    public Label win_label = null!;
    public PICTURE_CONTROLLER picture_controller = null!;
    public LEAGUE_EMBLEM emblem = null!;

    /// <summary>What the place wins in a league.</summary>
    public Label prize_label = null!;

    /// <summary>In rows that are no player.</summary>
    public Label message_label = null!;

    LEADERBOARD_DATA? local_leaderboard_data;

    public static readonly SIGNAL<LEADERBOARD_SHOW_PLAYER_STATS_POPUP_DELEGATE> leaderboard_show_player_stats_popup_delegate = new();

    public void init(LEADERBOARD_ITEM item, Func<long, string> write_score)
    {
        look.Play($"{item.look}");
        // Set before the early return, even to null: the same entry can be filled again, and a
        // press on a marker must not open the player it showed earlier.
        local_leaderboard_data = item.player;
        message_label.Text = item.message;

        // For a marker, the labels below keep what the last player left in them.
        if (item.player is not { } player)
            return;

        rank_label.Text = UTILITIES.get_string_with_thousand_separators(player.rank);
        name_label.Text = player.player_name;
        win_label.Text = write_score(player.score);
        picture_controller.set_picture_with_url(player.image_url);
        emblem.show_league(player.tier);
        prize_label.Text = item.prize;
    }

    public void show_player_stats()
    {
        if (local_leaderboard_data != null)
            leaderboard_show_player_stats_popup_delegate.raise?.Invoke(local_leaderboard_data);
    }
}
