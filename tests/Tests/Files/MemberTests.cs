/*
 * Checks how texts from files become typed values and how members of a component are found and
 * written by a path. Lamp serves as the target, with two fields that differ only in case and one
 * that is not public.
 */
using System.Numerics;
using Kelvo.Engine;
using Kelvo.Engine.Files;
using Kelvo.Engine.Hosts;
using SkiaSharp;

namespace Kelvo.Tests.Files;

public class MemberTests
{
    /// <summary>
    /// These tests load no files, so the host and the folder get names that lead nowhere.
    /// </summary>
    readonly World world = new(new HeadlessHost("unused"), new AssetFolder("none"));

    [Theory]
    [InlineData(typeof(float), "-1.5", -1.5f)]
    [InlineData(typeof(int?), "7", 7)]
    [InlineData(typeof(int?), "", null)]
    [InlineData(typeof(bool), "true", true)]
    [InlineData(typeof(DayOfWeek), "friday", DayOfWeek.Friday)]
    [InlineData(typeof(int[]), "1, 2,3", new[] { 1, 2, 3 })]
    [InlineData(typeof(string[]), "one, two|three", new[] { "one, two", "three" })]
    public void Texts_become_values(Type type, string text, object? expected) => Assert.Equal(expected, TextValues.Read(type, text));

    /// <summary>
    /// The number 5 is refused although Friday has that value, so days can be given by name only. A
    /// decimal comma is refused as well.
    /// </summary>
    [Theory]
    [InlineData(typeof(float), "1,5")]
    [InlineData(typeof(int), "many")]
    [InlineData(typeof(DayOfWeek), "5")]
    [InlineData(typeof(DayOfWeek), "Someday")]
    [InlineData(typeof(SKColor), "gold")]
    [InlineData(typeof(Vector2), "1 2 3")]
    public void What_is_no_such_value_is_refused(Type type, string text) =>
        Assert.Throws<FormatException>(() => TextValues.Read(type, text));

    [Fact]
    public void A_member_is_written_through_its_path_with_and_without_boxing()
    {
        var node = new Node(world, "node");
        var lamp = node.Add(new Lamp());

        Find("Placement.Scale").Write(lamp, new Vector2(2, 3));
        // Writing one part of a vector must keep the other, so (2, 3) becomes (2, 4).
        Find("placement.scale.y").Write(lamp, 4f);
        Assert.Equal(new Vector2(2, 4), node.Placement.Scale);

        Find("placement.scale.x").As<float>().Write!(lamp, 5);
        Find("Placement.Rotation").As<float>().Write!(lamp, 90);
        // The field is an int but is written and read here as a float, so the typed access has to
        // convert both ways.
        Find("steps").As<float>().Write!(lamp, 3);
        Assert.Equal((new Vector2(5, 4), 90, 3), (node.Placement.Scale, node.Placement.Rotation, lamp.steps));
        Assert.Equal(3, Find("steps").As<float>().Read(lamp));
    }

    [Fact]
    public void An_exact_name_wins_over_one_in_other_letters()
    {
        Assert.Equal("STEPS", Find("STEPS").Path);
        Assert.Equal("steps", Find("steps").Path);
        // An internal field is not found at all, whereas Node is found but cannot be written.
        Assert.Null(world.Members.Find(typeof(Lamp), "hidden"));
        Assert.False(Find("Node").CanWrite);
    }

    Member Find(string path) => world.Members.Find(typeof(Lamp), path)!;

    public sealed class Lamp : Component
    {
        public int steps;
        public int STEPS = 9;
        internal int hidden = 0;
    }
}
