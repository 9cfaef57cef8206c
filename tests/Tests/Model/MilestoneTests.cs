/*
 * Checks how milestone rules and timed events are read, judged and shown. Rules arrive as JSON
 * with names for enums, and MILESTONE_DATA's helpers interpret their parts. Those helpers report
 * bad input through a callback and still return a value, so the tests collect the errors in a list
 * and check both.
 */
using Kelvo.Model.Backend;
using Kelvo.Model.Cloud;
using Kelvo.Model.Rules;
using static Kelvo.Model.Rules.MILESTONE_DATA;

namespace Kelvo.Tests.Model;

public class MilestoneTests
{
    [Fact]
    public void A_rule_is_read_as_designers_write_it()
    {
        var rule = WireJson.Read<RULE_JSON>(
            """{"type":"EXTRA_OFFER","currency":"event_token.pellomir","token_freq":[[3,25],[2,50]],"game_mode":"FINAL_PROWLE"}""")!;

        Assert.Equal(MILESTONE_TYPE.EXTRA_OFFER, rule.type);
        Assert.Equal(GAME_MODE.FINAL_PROWLE, rule.game_mode);
        Assert.Equal([2, 50], rule.token_freq[1]);
        // Enums have to be written by name too, or a rule would not survive a round trip in the
        // form designers use.
        Assert.Contains("\"EXTRA_OFFER\"", WireJson.Write(rule));
    }

    /// <summary>
    /// Case does not matter, and the short name gets the prefix its currency needs: energy lies
    /// under "recharge", gold does not. An unknown name gives an empty id and one error.
    /// </summary>
    [Theory]
    [InlineData("GOLD", "currency.describable_currency.gold")]
    [InlineData("energy", "currency.describable_currency.recharge.energy")]
    [InlineData("event_token.red_star_rush", "currency.describable_currency.event_token.red_star_rush")]
    [InlineData("silver", "")]
    public void A_rule_names_its_currency_in_short(string name, string id)
    {
        var errors = new List<string>();

        Assert.Equal(id, get_currency_from_rule(name, errors.Add));
        Assert.Equal(id == "" ? 1 : 0, errors.Count);
    }

    /// <summary>
    /// Both limits are inclusive, so 10 meets a minimum of 10. A type that is no requirement counts
    /// as not met and is reported once.
    /// </summary>
    [Theory]
    [InlineData(MILESTONE_TYPE.REQUIRE_MIN, 10, 10, true)]
    [InlineData(MILESTONE_TYPE.REQUIRE_MAX, 11, 10, false)]
    [InlineData(MILESTONE_TYPE.MILESTONE_CAP, 1, 1, false)]
    public void Only_amounts_can_be_required(MILESTONE_TYPE type, long amount, long value, bool met)
    {
        var errors = new List<string>();

        Assert.Equal(met, check_currency_requirement_met(type, amount, value, errors.Add));
        Assert.Equal(type == MILESTONE_TYPE.MILESTONE_CAP ? 1 : 0, errors.Count);
    }

    /// <summary>
    /// Equal ends shrink to one number, and a maximum of 0 means that the bracket has no upper end.
    /// </summary>
    [Theory]
    [InlineData(1, 1, "1")]
    [InlineData(4, 10, "4-10")]
    [InlineData(101, 0, "101+")]
    public void A_rank_reward_says_whom_it_is_for(double min, double max, string label)
    {
        var view = new EVENT_VIEW(new TimedEventView { RankRewards = [new() { Min = min, Max = max }] });
        Assert.Equal(label, get_rank_reward_bracket(view, 0));
    }

    [Fact]
    public void A_corrected_score_is_the_score_that_travels()
    {
        var view = new EVENT_VIEW(new TimedEventView { Name = "event", SecondsRemaining = 1 });
        view.correct_event_score(12);

        // The correction has to reach the serialised data; if it lived only in the wrapper, the
        // score would be lost here.
        var read = WireJson.Read<EVENT_VIEW>(WireJson.Write(view))!;
        Assert.Equal(12, read.score);
        Assert.True(read.is_active);
    }
}
