/*
 * Lays out labels with real fonts and checks lines, sizes, colours and hit points. Each test gets
 * its label from LabelBench and reads the results straight after a change, without stepping the
 * world. LineStarts turns character boxes into the indices at which lines begin, and ToScene turns
 * a distance from the label's left edge into the scene point that carets and links are looked up
 * with.
 */
using System.Numerics;
using Kelvo.Engine.Text;
using SkiaSharp;

namespace Kelvo.Tests.Text;

public class LabelTests
{
    const string Question = "Which river flows through the centre of Budapest?";

    readonly LabelBench bench = new();

    [Fact]
    public void Sizes_are_right_as_soon_as_text_width_or_look_change()
    {
        var label = bench.Make("12");
        var narrow = label.PreferredWidth;
        label.Text = "1234";
        // Four digits are twice as wide as two only while "12" and "34" have equal widths; the
        // tolerance takes up rounding.
        Assert.Equal(2 * narrow, label.PreferredWidth, .01f);

        label.Size *= 2;
        Assert.Equal(4 * narrow, label.PreferredWidth, .01f);

        var oneLine = label.PreferredHeight;
        label.Text = "12 34 56";
        // A width of exactly the preferred one must still hold one line; a measurement rounded
        // down would wrap here.
        label.Placement.Width = label.PreferredWidth;
        Assert.Equal((1, oneLine), (label.LineCount, label.PreferredHeight));
        label.Placement.Width *= .7f;
        Assert.Equal((2, 2 * oneLine), (label.LineCount, label.PreferredHeight));
        Assert.True(label.RenderedWidth <= label.Placement.Width);
    }

    [Fact]
    public void A_question_is_set_in_balanced_lines_centred_on_its_capitals()
    {
        var label = bench.Make(Question, "question", 904, 420);

        Assert.Equal((3, 74), (label.LineCount, label.FittedSize));
        // The lines are "Which river flows", "through the centre" and "of Budapest?"; the space at
        // a break counts with the line before it, so the second starts at 18 and the third at 37.
        Assert.Equal([0, 18, 37], LineStarts(label));
        var middleLine = label.BoxOf(18);
        // The box is 420 high, so its middle lies at 210. Taking .3 of the size off the bottom of
        // the middle line's box must land .357 × 74, about 26.4, below that middle.
        Assert.Equal(210 + .357f * 74, middleLine.Bottom - .3f * 74, .1f);
    }

    /// <summary>
    /// The slashes mark the expected breaks and are not part of the label's text.
    /// </summary>
    [Theory]
    [InlineData("Who is the youngest / of King Lear’s / three daughters?")]
    [InlineData("What did Louis XVI / like to make in / his workshop?")]
    [InlineData("Which module of / Apollo 11 stayed / above the Moon?")]
    [InlineData("Who starred in / The Jazz Singer in 1927?")]
    [InlineData("Which trousers / are named after / a campaigner / called Amelia?")]
    public void The_lines_of_a_question_are_alike_and_names_and_numerals_stay_together(string lines)
    {
        // Removing " /" leaves the space behind the slash, so "youngest / of" becomes "youngest
        // of".
        var label = bench.Make(lines.Replace(" /", ""), "question", 928, 350);

        // Index 0 is skipped because the first line has no slash before it.
        var starts = LineStarts(label).Skip(1).ToHashSet();
        Assert.Equal(lines, string.Concat(label.ShownText.Select((letter, i) => starts.Contains(i) ? $"/ {letter}" : $"{letter}")));
        Assert.Equal(74, label.FittedSize);
    }

    /// <summary>
    /// The longest answer drops to 44 on two lines, while the two shorter ones keep one line at 62
    /// and 60.
    /// </summary>
    [Theory]
    [InlineData("The Danube", 62, 1)]
    [InlineData("The Universal Declaration", 60, 1)]
    [InlineData("The Universal Declaration of Human Rights and Duties", 44, 2)]
    public void An_answer_shrinks_on_one_line_before_it_takes_two(string answer, float size, int lines)
    {
        var label = bench.Make(answer, "answer", 800, 150);

        Assert.Equal((size, lines), (label.FittedSize, label.LineCount));
        Assert.True(label.RenderedWidth <= 800);
    }

    [Fact]
    public void A_text_that_never_fits_ends_in_an_ellipsis_within_its_box()
    {
        var label = bench.Make("Bartholomew the Magnificent of Wolverhampton", "name", 300, 60);

        Assert.Equal(1, label.LineCount);
        // The lower limit catches a text that is cut much too early, the upper one a text that
        // leaves its box.
        Assert.InRange(label.RenderedWidth, 250, 300);
        Assert.True(label.IsCharacterVisible(0));
        // Letters that are cut off still count in CharacterCount but are not visible.
        Assert.False(label.IsCharacterVisible(label.CharacterCount - 1));
    }

    /// <summary>
    /// The texts include an empty one, a lone line break, joined emoji, right-to-left script, half
    /// a surrogate pair and a word without a place to break.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("\n")]
    [InlineData("日本 👩‍🚀 ★ محمد \uD800 \uFFFC")]
    [InlineData("Llanfairpwllgwyngyllgogerychwyrndrobwllllantysiliogogogoch")]
    public void Any_text_can_be_measured_and_every_character_has_a_place(string text)
    {
        var label = bench.Make(text, width: 120);

        // The loop includes CharacterCount itself, the place behind the last character, so an
        // empty text is checked once, at 0.
        for (var i = 0; i <= label.CharacterCount; i++)
            Assert.True(label.BoxOf(i).Height > 0);
        Assert.True(label.RenderedWidth <= 121);
    }

    [Fact]
    public void A_caret_goes_to_the_nearest_gap_between_letters()
    {
        var label = bench.Make("AB CD", width: 400, height: 100);
        var second = label.BoxOf(1);

        // Near its left edge the "B" gives the gap before it, 1, and near its right edge the gap
        // behind it, 2. The edges of the label give the first and last gaps, 0 and 5.
        Assert.Equal(1, label.CaretAt(ToScene(label, second.Left + 2)));
        Assert.Equal(2, label.CaretAt(ToScene(label, second.Right - 2)));
        Assert.Equal(0, label.CaretAt(ToScene(label, 0)));
        Assert.Equal(5, label.CaretAt(ToScene(label, 400)));
    }

    [Fact]
    public void A_link_is_found_only_under_its_own_letters()
    {
        var label = bench.Make("See <link=https://example.org/help>our help</link> first", width: 800, height: 100);

        // Boxes are counted in shown letters, without tags: in "See our help first" index 5 is the
        // "u" of "our" and index 1 lies outside the link.
        Assert.Equal("https://example.org/help", label.LinkAt(ToScene(label, label.BoxOf(5).MidX)));
        Assert.Null(label.LinkAt(ToScene(label, label.BoxOf(1).MidX)));
        Assert.Null(label.LinkAt(ToScene(label, 0)));
    }

    [Fact]
    public void A_hidden_text_can_appear_letter_by_letter()
    {
        var label = bench.Make("<b>Hello</b> world");
        // The end of a word is its last letter, not the place behind it: "Hello" is 0 to 4.
        Assert.Equal([new TextWord(0, 4), new TextWord(6, 10)], label.Words);

        label.Alpha = 0;
        // A character's own colour wins over the alpha of the label, so letter 1 shows while its
        // neighbours stay at 0.
        label.SetCharacterColour(1, SKColors.White);
        Assert.Equal([0, 255, 0], Enumerable.Range(0, 3).Select(i => (int)label.GetCharacterColour(i).Alpha));

        label.Alpha = 1;
        label.ResetCharacterColours();
        Assert.Equal(255, label.GetCharacterColour(0).Alpha);
    }

    /// <summary>
    /// A character begins a line if its box lies lower than the one before. This needs the boxes of
    /// one line to share their top; an empty label gives no starts.
    /// </summary>
    static IEnumerable<int> LineStarts(Label label) =>
        Enumerable.Range(0, label.CharacterCount).Where(i => i == 0 || label.BoxOf(i).Top > label.BoxOf(i - 1).Top);

    // The label's node stands in the middle of the scene.
    static Vector2 ToScene(Label label, float x) => new(x - label.Placement.Width / 2, 0);
}
