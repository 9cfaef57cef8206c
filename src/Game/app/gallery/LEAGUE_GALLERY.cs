/*
 * Keeps a tier, shows its emblem and name, and passes show_league to the popup as a callback, so
 * that both can be drawn again from the current tier.
 */
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>Weeks of the league that end as one likes.</summary>
public class LEAGUE_GALLERY : Component
{
    public LEAGUE_OVERVIEW_POPUP popup = null!;
    public LEAGUE_EMBLEM emblem = null!;
    public Label league_label = null!;
    public int tier;

    public void show_pressed() => popup.show_popup(tier, show_league);

    public void end_week(int climb)
    {
        var old_tier = tier;
        // Stays within the known tiers: in tier 0 a climb of -1 leaves 0, and the popup gets the
        // same tier twice.
        tier = Math.Clamp(tier + climb, 0, LEADERBOARD_STYLE.tier_strings.Length - 1);
        popup.show_popup_with_tier_change(old_tier, tier, show_league);
    }

    protected override void OnStarted() => show_league();

    void show_league()
    {
        emblem.show_league(tier);
        league_label.Text = LEADERBOARD_STYLE.get_league_string(tier);
    }
}
