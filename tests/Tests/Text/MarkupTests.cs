/*
 * Checks which characters and colours a label shows for a text with tags. Well-formed tags vanish
 * from ShownText, while unknown or faulty ones stay in it as written and log no error.
 */
using Kelvo.Engine.Text;

namespace Kelvo.Tests.Text;

public class MarkupTests
{
    readonly LabelBench bench = new();

    [Theory]
    [InlineData("<b>Top</b> 10", "Top 10")]
    [InlineData("one<br>two", "one\ntwo")]
    [InlineData("<color=white>open <size=80%>to the end", "open to the end")]
    [InlineData("<color=red><size=75%>1</color></size>2", "12")]
    [InlineData("1 < 2 <unknown> </> <color=blurple>", "1 < 2 <unknown> </> <color=blurple>")]
    [InlineData("<voffset=6><color=#808080><size=75%><s><sprite=16\n> 900  </voffset></color></size></s><sprite=2> 450 to Play", "\uFFFC 900  \uFFFC 450 to Play")]
    public void Tags_are_obeyed_and_all_else_is_shown(string text, string shown)
    {
        Assert.Equal(shown, bench.Make(text).ShownText);
        Assert.Empty(bench.Errors);
    }

    [Theory]
    [InlineData("<b>Alex</b>")]
    [InlineData("<lt>")]
    [InlineData("a<<b>>")]
    public void What_a_player_typed_is_shown_letter_by_letter(string typed)
    {
        var literal = bench.Make(typed);
        // IsLiteral covers a whole label; Markup.Literal covers a typed part within a text whose
        // other tags still work.
        literal.IsLiteral = true;

        Assert.Equal(typed, literal.ShownText);
        Assert.Equal("Well done, " + typed, bench.Make("<b>Well done</b>, " + Markup.Literal(typed)).ShownText);
    }

    [Fact]
    public void A_tag_that_is_closed_out_of_order_ends_only_itself()
    {
        var label = bench.Make("<color=#f00>a<color=#00f8>b<s></color>c</s></color>d");

        // Colours print with alpha first, so #00f8 becomes #880000ff. The first </color> ends the
        // blue although <s> was opened later: "c" is red again, and "d" has the label's white.
        Assert.Equal(["#ffff0000", "#880000ff", "#ffff0000", "#ffffffff"], Enumerable.Range(0, 4).Select(i => label.GetCharacterColour(i).ToString()));
    }
}
