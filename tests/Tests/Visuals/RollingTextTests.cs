/*
 * Watches ROLLING_RICH_TEXT_APPEAR reveal a text by the alpha of its characters. Shown turns the
 * label into a string with a dot for each character that is not yet opaque, so a test can compare
 * one string per moment. Time passes through Run in steps of three frames, and the end of a text
 * is counted from a static signal.
 */
using Kelvo.Engine;
using Kelvo.Engine.Text;
using Kelvo.Game;

namespace Kelvo.Tests.Visuals;

public sealed class RollingTextTests : GameTest
{
    const int FramesPerStep = 3;

    readonly Label label;
    readonly ROLLING_RICH_TEXT_APPEAR text;
    int finished;

    public RollingTextTests()
    {
        var node = new Node(World, "text");
        label = node.Add<Label>();
        text = node.Add<ROLLING_RICH_TEXT_APPEAR>();
        node.MoveTo(World.Scenes.Active);
        ROLLING_RICH_TEXT_APPEAR.question_appear_finished.add(CountFinished);
    }

    string Shown => string.Concat(label.ShownText.Select((letter, i) => label.GetCharacterColour(i).Alpha == 255 ? letter : '.'));

    [Fact]
    public void A_text_rolls_in_and_tells_at_each_word_and_at_its_end()
    {
        var words = 0;
        // The tags take no place: 11 characters are shown, not 18.
        text.start_appearing("hello <b>world</b>", word_callback: () => words++);
        Assert.Equal("...........", Shown);

        // The letters become opaque one per step, 9 steps behind the start: 13 steps give 4
        // letters and 20 give 11. The end is told some steps after the last letter.
        Run(steps: 13);
        Assert.Equal("hell.......", Shown);

        Run(steps: 7);
        Assert.Equal(("hello world", 0, 3), (Shown, finished, words));

        Run(steps: 5);
        Assert.Equal(1, finished);
    }

    [Theory]
    [InlineData(false, "one........")]
    [InlineData(true, "one two six")]
    public void Words_wait_for_each_other_unless_a_voice_reads_them_that_cannot_say_where_it_is(bool isSpoken, string shown)
    {
        text.word_by_word = true;
        text.WORD_DELAY = 1;
        text.start_appearing("one two six", isSpoken);
        World.Step();
        // 30 steps are 90 frames, or 1.5 s, far more than three words need when none waits for the
        // one before.
        Run(steps: 30);

        Assert.Equal(shown, Shown);
    }

    [Fact]
    public void A_text_whose_screen_is_left_or_that_is_skipped_is_there_at_once()
    {
        text.start_appearing("hello");
        text.Node.SetActive(false);
        Assert.Equal("hello", Shown);

        text.Node.SetActive(true);
        text.start_appearing_with_delay("world", 1);
        // An empty string, not dots: during the delay the label has no text yet. 21 steps are 63
        // frames, just past the second, when the letters are there but still transparent.
        Assert.Equal("", Shown);
        Run(steps: 21);
        Assert.Equal(".....", Shown);
        text.show_all();
        Assert.Equal("world", Shown);
    }

    [Fact]
    public void An_empty_text_ends_too()
    {
        text.start_appearing("");
        // There is no letter to wait for, but who waits for the signal must still be let go.
        Run(steps: 1);
        Assert.Equal(1, finished);
    }

    void Run(int steps) => World.Step(steps * FramesPerStep);

    void CountFinished() => finished++;
}
