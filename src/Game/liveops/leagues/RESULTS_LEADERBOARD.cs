using System.Collections;
using System.Numerics;

namespace Kelvo.Game;

/// <summary>The part of the league through which the player climbs. Whoever is overtaken slides away below.</summary>
public class RESULTS_LEADERBOARD : Component
{
    const float START_SCROLL_DELAY = 1;
    const float SCROLL_SECONDS = 1;
    const float DISMISS_POPUP_DELAY = 3;

    public LEADERBOARD_LIST_ENTRY entry_prefab = null!;
    public LEADERBOARD_LIST_ENTRY user_entry = null!;

    /// <summary>From one row to the next.</summary>
    public float row_distance = 140;

    // The rows are filled anew as they come into view.
    readonly List<(LEADERBOARD_LIST_ENTRY entry, int shown)> rows = [];
    List<LEADERBOARD_ITEM> rivals = [];
    int old_rank_index;
    int new_rank_index;

    float num_visible => Placement.Height / row_distance;

    public void init(LEADERBOARD_DATA_LIST board, int from, int to)
    {
        (old_rank_index, new_rank_index) = (from, to);
        var items = board.get_list().Select(LEADERBOARD_ITEM.of).ToList();
        rivals = [.. items.Where(item => item.look == LEADERBOARD_ITEM.LOOK.Rival)];
        user_entry.init(items[to], LEADERBOARD_POPUP.write_cash);

        // One more may be seen in part, and one slides behind the player.
        while (rows.Count < Math.Ceiling(num_visible) + 2)
            rows.Add((UTILITIES.create_instance(entry_prefab, Node), GLOBAL.INVALID_INDEX));

        for (var i = 0; i < rows.Count; i++)
            rows[i] = (rows[i].entry, GLOBAL.INVALID_INDEX);

        user_entry.Node.SiblingIndex = Node.Children.Count - 1;
        show_player_at(from);
    }

    public void start_climb(Action finished_callback) => StartRoutine(climb(finished_callback));

    IEnumerator climb(Action finished_callback)
    {
        yield return new WaitSeconds(START_SCROLL_DELAY);

        SOUND_MANAGER.get().play_sfx(SOUND_STYLE.SFX_ID.LEAGUE_OVERVIEW_AVATAR_MOVE);
        yield return UTILITIES.ease_float_smoother_step(old_rank_index, new_rank_index, SCROLL_SECONDS, null, show_player_at);

        SOUND_MANAGER.get().play_sfx(SOUND_STYLE.SFX_ID.LEAGUE_OVERVIEW_MOVE_UP_TIER);
        yield return new WaitSeconds(DISMISS_POPUP_DELAY);

        finished_callback();
    }

    /// <param name="place">From 0; between two places the player passes somebody.</param>
    void show_player_at(float place)
    {
        var first_visible = Math.Clamp(place - (num_visible - 1) / 2, 0, Math.Max(0, rivals.Count + 1 - num_visible));
        put(user_entry, place - first_visible);
        user_entry.rank_label.Text = UTILITIES.to_string((int)MathF.Round(place) + 1);

        var first_rival = Math.Max(0, (int)first_visible - 1);

        for (var rival = first_rival; rival < first_rival + rows.Count; rival++)
        {
            var row = rival % rows.Count;
            var (entry, shown) = rows[row];
            UTILITIES.set_object_visible(entry, rival < rivals.Count);

            if (rival >= rivals.Count)
                continue;

            if (shown != rival)
            {
                entry.init(rivals[rival], LEADERBOARD_POPUP.write_cash);
                rows[row] = (entry, rival);
            }

            // Rivals above the player stand in their own place, those below one further down.
            var shift = Math.Clamp(rival - place + 1, 0, 1);
            put(entry, rival + shift - first_visible);
            entry.rank_label.Text = UTILITIES.to_string(rival + 1 + (int)MathF.Round(shift));
        }
    }

    void put(LEADERBOARD_LIST_ENTRY entry, float row) =>
        entry.Placement.AnchoredPosition = new Vector2(0, -row * row_distance - entry.Placement.Height / 2);
}
