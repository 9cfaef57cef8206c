/*
 * Checks the popup with a prowler's figures, once for a prowler the player owns, with a record put
 * into the document, and once for one the player lacks, for whom opening the popup must not create
 * a record.
 */
using Kelvo.Model.Player;

namespace Kelvo.Tests.Menus;

/// <summary>What is told of a prowler when its info button is pressed.</summary>
public class StatsPopupTests : PlayedProwlers
{
    /// <summary>
    /// The rate is wins by rounds in whole percent: 2 of 3 gives 67%, and 1 of 8, exactly 12.5,
    /// gives 12%. No rounds give 0% instead of a failed division, and -1 is shown as 0.
    /// </summary>
    [Theory]
    [InlineData(3, 2, "3", "67%")]
    [InlineData(8, 1, "8", "12%")]
    [InlineData(0, 0, "0", "0%")]
    [InlineData(-1, -1, "0", "0%")]
    public void It_tells_how_often_the_player_has_won(int rounds, int wins, string expectedRounds, string expectedRate)
    {
        OpenMenusWithPieces();
        ShowInventory([], new() { ["Vorrak"] = (7, 4) });
        Document.prowler_game_stats =
        [
            new PROWLER_GAME_STATS
            {
                id = "items.prowlers.Vorrak", appears_the_prowle = rounds, wins_the_prowle = wins, highest_offer = 250_000, date_unlocked = new(2026, 12, 3),
            },
        ];
        OpenPage("items.prowlers.Vorrak");

        Click(Page.Node.Find("info")!);
        var popup = Menus.prowler_stats_popup.obj;

        Assert.Equal(["Sport", "Geography", "Technology"], popup.categories_values.Select(label => label.Text));
        Assert.Equal(("U.S.A.", "Level 7"), (popup.country_value.Text, popup.prowler_level.Text));
        // The figures left unset in the record appear as 0 and 0%, and 250,000 is shortened to
        // 250K.
        Assert.Equal([expectedRounds, expectedRate, "0", "0%", "<sprite=2> 250K"], popup.statsitem_value.Take(5).Select(label => label.Text));
        Assert.Contains("2026", popup.statsitem_value[5].Text);
    }

    [Fact]
    public void Of_a_stranger_it_tells_only_what_can_be_known_and_keeps_no_record()
    {
        OpenMenusWithPieces();
        OpenPage("items.prowlers.Quorrel");
        Click(Page.Node.Find("info")!);
        var popup = Menus.prowler_stats_popup.obj;

        Assert.Equal(("United Kingdom", "Missing"), (popup.country_value.Text, popup.page_animator.Current().Name));
        Assert.False(popup.prowler_level.Node.IsActive);
        Assert.Empty(Document.prowler_game_stats);

        popup.close_stats_popup();
        WaitUntil(() => !popup.Node.IsActive);
    }
}
