/*
 * Hands addresses to the deep link handler and checks the word left in the static deep_link: the
 * part between scheme and query, or the earlier word if the scheme is missing.
 */
using Kelvo.Game;

namespace Kelvo.Tests.App;

public class DeepLinkTests : GameTest
{
    [Theory]
    [InlineData("kelvo://event", "event")]
    [InlineData("kelvo://travel_pass?src=mail", "travel_pass")]
    [InlineData("event", "before")]
    [InlineData("", "before")]
    public void The_word_of_an_address_waits_for_the_menus(string address, string word)
    {
        FIRST_START.deep_link.value = "before";
        FIRST_START.on_deep_link_activated(address);
        Assert.Equal(word, FIRST_START.deep_link.value);
    }
}
