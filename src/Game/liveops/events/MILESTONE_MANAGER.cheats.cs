/*
 * Fills both lists of a leaderboard reply up to 100 rows when get_event_leaderboards finds that
 * cheat on. pad_boards picks another board as source for each list; pad_board then changes the
 * list in place, adding strangers around the rows that are there.
 */
namespace Kelvo.Game;

/// <remarks>Few players leave a board short, so developers fill it with those of other boards.</remarks>
public partial class MILESTONE_MANAGER
{
    const int ROWS_OF_FULL_BOARD = 100;

    static void pad_boards(MILESTONE_LEADERBOARD_RESPONSE reply)
    {
        var boards = LEADERBOARDS_MANAGER.get();
        pad_board(reply.top_100_rankings, boards.all_time_leaderboard_data_list, share_above: 0);
        pad_board(reply.find_me_rankings, boards.tcp_leaderboard_data_list, share_above: 0.5f);
    }

    static void pad_board(List<LEADERBOARD_SERVER_ENTRY> rows, LEADERBOARD_DATA_LIST others, float share_above)
    {
        var strangers = others.get_list().Where(other => !other.is_player).Take(ROWS_OF_FULL_BOARD - rows.Count).ToArray();
        // Rounded down: 99 strangers at a share of 0.5 give 49 above and 50 below.
        var num_above = (int)(strangers.Length * share_above);

        foreach (var stranger in strangers[..num_above])
            rows.Insert(0, get_row(stranger, score: rows.Count == 0 ? 1 : rows[0].score + 1));

        // Scores fall by one per row but stop at 1, so the last rows may tie.
        foreach (var stranger in strangers[num_above..])
            rows.Add(get_row(stranger, score: rows.Count == 0 ? 1 : Math.Max(1, rows[^1].score - 1)));

        // Rows put in at the top have shifted the others, so ranks are written anew from the
        // position in the list.
        foreach (var (index, row) in rows.Index())
            row.rank = GLOBAL.INDEX_TO_ORDINAL(index);
    }

    /// <summary>Somebody from another board, with a score of their own on this one.</summary>
    public static LEADERBOARD_SERVER_ENTRY get_row(LEADERBOARD_DATA player, long score) => new()
    {
        user_id = player.user_id,
        player_name = player.player_name,
        image_url = player.image_url,
        tier = player.tier,
        level = player.level,
        score = score,
    };
}
