/*
 * Checks how the difference between two JSON documents is worked out and sent.
 * UTILITIES.get_changes turns two texts into set, unset, push and slice operations, and the table
 * pins the exact wire text for each kind of change. The random test goes the other way: it applies
 * the difference to the old document and expects the new one, so a wrong but plausible operation
 * shows up. Unreadable input has to end in null and one logged line.
 */
using System.Text.Json.Nodes;
using Kelvo.Game;
using Kelvo.Model;
using Kelvo.Model.Cloud;

namespace Kelvo.Tests.Core;

public class DocumentChangesTests : GameTest
{
    /// <summary>
    /// Several names hold a dot, quote, bracket, tab or backslash, which have a meaning in paths,
    /// so a path that is not escaped properly leads to the wrong member.
    /// </summary>
    static readonly string[] names = ["coins", "a.b", "it's", "x[3]", "tab\there", "back\\slash", "level"];

    /// <summary>
    /// Lists have four cases: growth at the end pushes only the tail, shortening slices to the new
    /// length, a change at equal length sets that index, and shortening with a change, as from 1,
    /// 2, 3 to 1, 9, sets the whole list.
    /// </summary>
    [Theory]
    [InlineData("""{"a": 1}""", """{"a":1}""", "")]
    [InlineData("""{}""", """{"coins":5}""", """ "set":{"coins":"5"} """)]
    [InlineData("""{"coins":5}""", """{}""", """ "unset":["coins"] """)]
    [InlineData("""{"profile":{"name":"x"}}""", """{"profile":{"name":"y"}}""", """ "set":{"profile.name":"\"y\""} """)]
    [InlineData("""{"n":1}""", """{"n":1.0}""", """ "set":{"n":"1.0"} """)]
    [InlineData("""{"n":{"a":1}}""", """{"n":null}""", """ "set":{"n":"null"} """)]
    [InlineData("""{"l":[1,2]}""", """{"l":[1,2,3,4]}""", """ "push":{"l":"[3,4]"} """)]
    [InlineData("""{"l":[5]}""", """{"l":[]}""", """ "slice":{"l":0} """)]
    [InlineData("""{"l":[1,2,3]}""", """{"l":[1,9,3]}""", """ "set":{"l.1":"9"} """)]
    [InlineData("""{"l":[1,2,3]}""", """{"l":[1,9]}""", """ "set":{"l":"[1,9]"} """)]
    [InlineData("""{"s":{"a.b":[1,2]}}""", """{"s":{"a.b":[1,3]}}""", """ "set":{"s['a.b'].1":"3"} """)]
    [InlineData("""{"a":{"x":1},"b":2}""", """{"a":{}}""", """ "unset":["a.x","b"] """)]
    public void Only_what_changed_is_sent(string before, string after, string expected)
    {
        // All four operations start empty, so a row names only those it expects. The comparison is
        // by text, which makes the order of the members count.
        var whole = new JsonObject { ["set"] = new JsonObject(), ["unset"] = new JsonArray(), ["push"] = new JsonObject(), ["slice"] = new JsonObject() };

        foreach (var (member, value) in JsonNode.Parse($"{{{expected}}}")!.AsObject())
            whole[member] = value!.DeepClone();

        Assert.Equal(whole.ToJsonString(WireJson.Options), WireJson.Write(UTILITIES.get_changes(before, after)));
    }

    [Fact]
    public void The_changes_always_lead_from_the_old_document_to_the_new_one()
    {
        // The fixed seed makes a failing round come back on the next run.
        var random = new Random(5);

        for (var i = 0; i < 2_000; i++)
        {
            var before = RandomObject(random, depth: 3);
            var after = before.DeepClone();
            Disturb(after, random);

            var updated = DocumentUpdate.Apply(before.ToJsonString(), DocumentDifference.Between(before.ToJsonString(), after.ToJsonString()));

            Assert.True(JsonNode.DeepEquals(after, JsonNode.Parse(updated)), $"{before.ToJsonString()}\n{after.ToJsonString()}\n{updated}");
        }
    }

    [Theory]
    [InlineData(null)]
    [InlineData("")]
    [InlineData("[]")]
    [InlineData("{\"cut")]
    public void An_unreadable_document_gives_no_changes_and_one_error_line(string? document)
    {
        Assert.Null(UTILITIES.get_changes(document!, "{}"));
        Assert.Single(Host.Lines);
    }

    static JsonObject RandomObject(Random random, int depth) =>
        new(names.Where(_ => random.Next(2) == 0).Select(name => KeyValuePair.Create(name, RandomValue(random, depth - 1))));

    /// <summary>
    /// At depth 0 only the first four cases can be drawn, which ends the recursion.
    /// </summary>
    static JsonNode? RandomValue(Random random, int depth) => random.Next(depth > 0 ? 6 : 4) switch
    {
        0 => null,
        1 => random.Next(3),
        2 => random.Next(3) + 0.5,
        3 => "it's \"" + random.Next(3),
        4 => new JsonArray([.. Enumerable.Range(0, random.Next(4)).Select(_ => RandomValue(random, depth - 1))]),
        _ => RandomObject(random, depth),
    };

    static void Disturb(JsonNode? node, Random random)
    {
        if (node is JsonObject members)
        {
            var name = names[random.Next(names.Length)];

            if (random.Next(3) == 0)
                members.Remove(name);
            else if (random.Next(3) == 0)
                members[name] = RandomValue(random, 2);

            // The object itself is changed before this loop; the recursion only alters what lies
            // inside the values, so the enumeration stays valid.
            foreach (var (_, value) in members)
                Disturb(value, random);
        }
        else if (node is JsonArray elements)
        {
            // Elements come and go only at the end, the changes that push and slice can express;
            // deeper changes come from the recursion below.
            if (elements.Count > 0 && random.Next(3) == 0)
                elements.RemoveAt(elements.Count - 1);
            else if (random.Next(3) == 0)
                elements.Add(RandomValue(random, 1));

            foreach (var value in elements)
                Disturb(value, random);
        }
    }
}
