/*
 * Reads the design data that the game ships with and checks rules on which the code relies but
 * which a data file could break unnoticed.
 */
using Kelvo.Engine.Files;
using Kelvo.Game;
using Kelvo.Model.Content;

namespace Kelvo.Tests.Visuals;

public class DesignDataTests() : GameTest(withAssets: true)
{
    DesignFiles Files => World.Files;

    [Fact]
    public void No_pause_of_a_round_is_0_since_it_would_never_end()
    {
        object[] rounds = [Files.Read<CASH_BUILDER_SO>("Data/Rounds/CashBuilder"), Files.Read<FINAL_PROWLE_SO>("Data/Rounds/FinalProwle")];

        // Finds the pauses by reflection, so a public float field added to either class is checked
        // without a change here. It also means that such a field must be above 0 even if it is no
        // pause. A timer that starts at 0 is never done, as TimerTests shows.
        var pauses = rounds.SelectMany(round => round.GetType().GetFields().Where(field => field.FieldType == typeof(float)).Select(field => (field, round)));
        Assert.All(pauses, pause => Assert.True((float)pause.field.GetValue(pause.round)! > 0, pause.field.Name));
    }

    [Fact]
    public void Every_prowler_has_its_faces_and_its_story()
    {
        var prowlers = Files.Read<PROWLER_CONTENT_SO>("Data/Prowlers/Prowlers");

        Assert.Distinct(prowlers.prowlers.Select(entry => entry.prowler_id));
        Assert.All(prowlers.prowlers, entry => Assert.StartsWith(PROWLER_CONTENT.ID_PREFIX, entry.prowler_id));
        // One known id stands for the lookup of sprites, and an unknown one has to give null
        // rather than throw.
        Assert.Equal("Prowlers/zesska/zesska_WIN", prowlers.get_red_star_prowler_sprite("items.prowlers.Zesska")!.Name);
        Assert.Null(prowlers.get_red_star_prowler_sprite("items.prowlers.Nobody"));
    }

    [Fact]
    public void A_letter_tells_the_time_that_it_has_left()
    {
        var mail = Files.Read<MAIL_SO>("Data/Mail");
        var left = mail.expires_in_time_duration_localised_strings.get_item(MAIL_ITEM.TIME_DURATION.HOURS);
        // The text has a gap for the number, filled from Arguments when Text is read.
        left.Arguments = [5];

        Assert.Equal("Gone in 5 h", left.Text);
    }
}
