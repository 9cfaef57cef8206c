/*
 * Fills a pooled, scrolling list with the rows of one board and keeps the player in view.
 * show_board looks up the player's row, passes the rows to the base list and writes that row into
 * both pinned entries. Each step then compares the row's place with the scroll offset to decide
 * which pinned entry is visible.
 */
using Kelvo.Engine.Drawing;

namespace Kelvo.Game;

/// <summary>Everybody on a board. While the player's own row is out of sight, it waits at the edge behind which it lies.</summary>
public class LEADERBOARD : SCROLLABLE_POOLED_LIST<LEADERBOARD_ITEM>
{
    public LEADERBOARD_LIST_ENTRY user_entry_top = null!;
    public LEADERBOARD_LIST_ENTRY user_entry_bottom = null!;

    int user_entry_index = GLOBAL.INVALID_INDEX;

    public void show_board(IReadOnlyList<LEADERBOARD_ITEM> items, Func<long, string> write_score)
    {
        user_entry_index = items.ToList().FindIndex(item => item.look == LEADERBOARD_ITEM.LOOK.Player);
        set_init_entry_delegate((entry, item, _, _) => ((LEADERBOARD_LIST_ENTRY)entry).init(item, write_score));

        var data = new BASE_DATA_LIST<LEADERBOARD_ITEM>();
        data.copy_list(items);
        init(data);

        foreach (var pinned in new[] { user_entry_top, user_entry_bottom })
        {
            if (user_entry_index >= 0)
                pinned.init(items[user_entry_index], write_score);
        }

        update_pinned_rows();
    }

    protected override void OnStep() => update_pinned_rows();

    void update_pinned_rows()
    {
        // With index 20, a distance of 100 and a viewport 400 high at offset 1500, top is 2000,
        // past 1900, so the row is below. Without a player the index is -1, and the negative top
        // would pass for above.
        var top = user_entry_index * entry_distance;
        var is_on_board = user_entry_index >= 0;
        var is_above = is_on_board && top < scroll_rect.Offset.Y;
        var is_below = is_on_board && top + entry_height > scroll_rect.Offset.Y + list_viewport.Height;
        UTILITIES.set_object_visible(user_entry_top, is_above);
        UTILITIES.set_object_visible(user_entry_bottom, is_below);

        // Nothing of the rows beneath looks out from under it.
        var mask = list_viewport.Node.Get<Mask>()!;
        mask.FromTop = is_above ? entry_distance : 0;
        mask.FromBottom = is_below ? entry_distance : 0;
    }
}
