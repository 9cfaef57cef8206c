/*
 * Checks MessageLines.Wrap on short, already broken and overlong messages: no line may pass
 * MostCharacters, and the text must be the same before and after once whitespace is dropped.
 */
using Kelvo.Engine.Hosts.Window;

namespace Kelvo.Tests.Hosts;

public class MessageLinesTests
{
    [Theory]
    [InlineData("short")]
    [InlineData("one\n\ntwo")]
    [InlineData("Your saved game was damaged. It goes on as it was on 4 March at 10:12, and nothing else has changed.")]
    [InlineData("The damaged file is in /home/somebody/with/a/very/long/name/and/many/folders/inside/each/other/until/it/ends")]
    public void A_message_fits_a_small_screen_and_keeps_every_letter(string message)
    {
        var wrapped = MessageLines.Wrap(message);

        // The lower bound of 0 lets the empty line between "one" and "two" through.
        Assert.All(wrapped.Split('\n'), line => Assert.InRange(line.Length, 0, MessageLines.MostCharacters));
        Assert.Equal(WithoutGaps(message), WithoutGaps(wrapped));
    }

    static string WithoutGaps(string text) => string.Concat(text.Where(letter => !char.IsWhiteSpace(letter)));
}
