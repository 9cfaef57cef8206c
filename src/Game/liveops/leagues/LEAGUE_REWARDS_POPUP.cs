using System.Collections;
using Kelvo.Engine.Controls;

namespace Kelvo.Game;

/// <summary>All leagues, the highest first, with what their winners get. After a week that has moved the player, it shows from where to where.</summary>
public class LEAGUE_REWARDS_POPUP : F2P_POPUP
{
    public LEAGUE_REWARD_LIST_ENTRY entry_prefab = null!;
    public ScrollView scroll_rect = null!;
    public DYNAMIC_LAYOUT_GROUP entries = null!;

    /// <summary>From the moment that the leagues can be read.</summary>
    public float delay_before_highlight = 0.5f;

    int old_tier;
    int new_tier;

    public void show_popup() => show_popup_with_tier_change(F2P_SAVE_MANAGER.get().user_data.tier, null);

    /// <param name="previous_tier">Where the player was before.</param>
    public void show_popup_with_tier_change(int previous_tier, Action? new_finished_callback)
    {
        (old_tier, new_tier, finished_callback) = (previous_tier, F2P_SAVE_MANAGER.get().user_data.tier, new_finished_callback);
        show();
        show_leagues();
    }

    public override void appear_anim_finished()
    {
        base.appear_anim_finished();

        if (old_tier != new_tier)
            StartRoutine(move_player());
    }

    void show_leagues()
    {
        entries.Node.destroy_children();

        for (var tier = LEADERBOARD_STYLE.tier_strings.Length - 1; tier >= 0; tier--)
            UTILITIES.create_instance(entry_prefab, entries.Node).init(tier, has_player: tier == old_tier);

        entries.force_update();

        // The player's league in the middle, as far as the list goes.
        var entry = get_entry(new_tier).Placement;
        var middle = -entry.AnchoredPosition.Y + entry.Height / 2;
        scroll_rect.Offset = scroll_rect.Offset with { Y = Math.Clamp(middle - scroll_rect.Viewport.Height / 2, 0, scroll_rect.Range.Y) };
    }

    IEnumerator move_player()
    {
        yield return new WaitSeconds(delay_before_highlight);

        SOUND_MANAGER.get().play_sfx(SOUND_STYLE.SFX_ID.LEAGUE_OVERVIEW_AVATAR_MOVE);
        SOUND_MANAGER.get().play_sfx(new_tier > old_tier ? SOUND_STYLE.SFX_ID.LEAGUE_OVERVIEW_MOVE_UP_TIER : SOUND_STYLE.SFX_ID.LEAGUE_OVERVIEW_MOVE_DOWN_TIER);
        get_entry(old_tier).player_leaves();
        get_entry(new_tier).player_arrives();
    }

    LEAGUE_REWARD_LIST_ENTRY get_entry(int tier) =>
        entries.Node.Children[LEADERBOARD_STYLE.tier_strings.Length - 1 - Math.Max(tier, USER_DATA.NOVICE_TIER)].Get<LEAGUE_REWARD_LIST_ENTRY>()!;
}
