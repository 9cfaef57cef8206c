/*
 * Sends a GENERIC_DICTIONARY through its JSON text and checks that values come back with usable
 * types, from plain text to nested lists and dictionaries. Reading a text replaces what the
 * receiver held.
 */
using Kelvo.Game;

namespace Kelvo.Tests.Core;

public class GenericDictionaryTests : GameTest
{
    [Fact]
    public void What_comes_back_from_its_text_has_the_types_that_it_had()
    {
        var sent = new GENERIC_DICTIONARY();
        sent.add_object("name", "Bea");
        sent.add_object("name", "Ada");
        // With name added twice but kept once, these five make the six values expected below.
        sent.add_objects_from(new Dictionary<string, object?> { ["friends"] = 3, ["id"] = 9_000_000_000, ["picture"] = null, ["list"] = new[] { "a", "b" }, ["page"] = new Dictionary<string, int> { ["next"] = 2 } });
        var received = new GENERIC_DICTIONARY();
        received.add_object("old", true);
        received.from_json(sent.as_json());
        // Text that cannot be parsed leaves the values just read in place.
        received.from_json("{ broken");

        var values = received.get_dictionary();
        Assert.Equal((6, false), (received.get_num_values(), received.has_object("old")));
        // The single & evaluates every call, so all the out variables are assigned for the lines
        // after it.
        Assert.True(values.TryGetValueAs<string>("name", out var name) & values.TryGetValueAs<int>("friends", out var friends) & values.TryGetValueAs<string>("picture", out var picture));
        Assert.Equal(("Ada", 3, null), (name, friends, picture));
        Assert.True(values.TryGetValueAs<List<object?>>("list", out var list) & values.TryGetValueAs<Dictionary<string, object?>>("page", out var page));
        Assert.Equal(("a,b", 2), (list!.Cast<string>().ToCommaSeparateList(), page!["next"]));
        Assert.Equal("9000000000", received.get_string_dictionary()["id"]);
        Assert.StartsWith("name: Ada\nfriends: 3\n", received.ToString());

        Assert.False(values.TryGetValueAs<int>("enemies", out var enemies));
        Assert.Equal(0, enemies);
        // A missing key gives false and a default, but a present value of the wrong type throws.
        Assert.Throws<InvalidCastException>(() => values.TryGetValueAs<int>("name", out _));
    }
}
