/*
 * Checks how statistics are put into words, how a profile swaps its names and how
 * STATS_DATA_MANAGER keeps its list. No session is needed: each test builds its data by hand.
 * Ranking is a small manager whose overrides supply the order and the current player and record
 * what the base class passes on.
 */
using Kelvo.Game;
using Kelvo.Model;

namespace Kelvo.Tests.Data;

public class StatsDataTests : GameTest
{
    [Fact]
    public void Figures_are_written_as_players_read_them()
    {
        // Fractions are cut off, not rounded, and the singular is chosen afterwards: 1.9 becomes 1
        // and so "1 win".
        Assert.Equal(["0 wins", "1 win", "2 wins"], new[] { 0.9f, 1.9f, 2 }.Select(value => BASE_STATS_DATA.as_value_string(value, " win", " wins")));
        Assert.Equal("1,234,567", BASE_STATS_DATA.as_cash_value_string(1_234_567));
        Assert.Equal(["50%", "33.33%"], new[] { 50, 100 / 3f }.Select(BASE_STATS_DATA.as_percentage_string));
    }

    [Theory]
    [InlineData(PROWLER_DATA.FIELD.TOTAL_WINS, 12, "Total Wins: 12")]
    [InlineData(PROWLER_DATA.FIELD.FINAL_PROWLES_WIN_RATE, 50, "Final Prowle Win Rate: 50%")]
    [InlineData(PROWLER_DATA.FIELD.LOWEST_FINAL_PROWLE_STEPS, 1, "Worst Final Prowle: 1 Step")]
    [InlineData(PROWLER_DATA.FIELD.TOTAL_CASH_LOST, 1_500, "Total Lost: 1,500")]
    [InlineData(PROWLER_DATA.FIELD.CORRECT_ANSWER_PERCENTAGE, 80, "Correct Percentage: 80%")]
    [InlineData(PROWLER_DATA.FIELD.TOTAL_ANSWERS, 7, ": ")]
    public void A_prowlers_figures_stand_under_their_titles(PROWLER_DATA.FIELD field, float value, string shown)
    {
        var first = new PROWLER_DATA("vorrak");
        first.set_data_value(field, value);
        // Starts without an id, so the "vorrak" expected below can only have come with the copied
        // values. A field without a title or text, such as TOTAL_ANSWERS, leaves just the
        // separator.
        var copy = new PROWLER_DATA("");
        copy.copy_values_from(first);

        Assert.Equal(shown, $"{PROWLER_DATA.get_data_title(field)}: {copy.get_data_value_string(field)}");
        Assert.Equal("vorrak", copy.get_prowler_id());
    }

    [Fact]
    public void A_new_name_can_be_taken_back_and_made_again()
    {
        var profile = new PROFILE_DATA("Ada");
        profile.set_player_name("Ben");
        profile.set_player_name("Cleo");

        // Restoring swaps the current name with the one before, so a second call undoes the first.
        // Only the last two names take part; Ada is not reached.
        profile.restore_old_player_name();
        Assert.Equal("Ben", profile.get_player_name());
        profile.restore_old_player_name();
        Assert.Equal("Cleo", profile.get_player_name());
    }

    [Fact]
    public void Profiles_are_found_replaced_removed_and_ranked_by_whoever_keeps_them()
    {
        var ranking = new Ranking("Ada", "Ben", "Cleo");
        Assert.Equal("Ben", ranking.get_stats_for_current_player()!.get_player_name());

        // A replaced profile goes to the end of the list, and only update_profile_positions moves
        // it: Ada's 9 passes both zeros.
        ranking.set_stats_for_player("Ada", new("Ada") { data = [9] });
        Assert.Equal("Ben Cleo Ada", ranking.Names);
        ranking.update_profile_positions();
        Assert.Equal("Ada Ben Cleo", ranking.Names);

        ranking.delete_stats_for_player("Nobody");
        ranking.delete_stats_for_player("Ben");
        Assert.Equal("Ada Cleo", ranking.Names);
        // The hook is called even for an unknown name, then with the invalid index. Ben stood at
        // index 1.
        Assert.Equal([GLOBAL.INVALID_INDEX, 1], ranking.Deleted);
    }

    /// <summary>By their first figure, the highest first.</summary>
    sealed class Ranking : STATS_DATA_MANAGER<PROFILE_DATA>
    {
        public Ranking(params string[] names) => profile_data_list.AddRange(names.Select(name => new PROFILE_DATA(name) { data = [0] }));

        public List<int> Deleted { get; } = [];

        public string Names => string.Join(' ', get_profile_data_list().Select(profile => profile.get_player_name()));

        protected override bool swap_positions(PROFILE_DATA a, PROFILE_DATA b)
        {
            // Equal figures stay where they are, which is why Ben remains ahead of Cleo at 0 each.
            if (a.data[0] >= b.data[0])
                return false;

            swap_positions(get_stats_index_for_player(a.get_player_name()));
            return true;
        }

        protected override string get_current_player_name() => "Ben";

        protected override void delete_stats_for_player_index(string name, int index) => Deleted.Add(index);
    }
}
