/*
 * Covers object lifetime in the node tree and the enum wrappers used in designers' data. A
 * destroyed node stays reachable through its reference but counts as invalid, and leaves its
 * parent at once. STABLE_ENUM is read by name, and the collection keyed by it tolerates unset and
 * duplicate keys.
 */
using Kelvo.Engine;
using Kelvo.Engine.Files;
using Kelvo.Game;
using Kelvo.Model;

namespace Kelvo.Tests.Core;

public class ReferenceTests : GameTest
{
    /// <summary>
    /// Neither value is 0, so a default value cannot pass for a member.
    /// </summary>
    enum Stage { Harbour = 4, Castle = 7 }

    [Fact]
    public void A_destroyed_object_is_no_longer_valid_though_it_is_still_referred_to()
    {
        var node = new Node(World, "popup");
        SAFE_NULLABLE_REFERENCE<Node> reference = node;
        Assert.True(reference.is_valid);

        node.Destroy();

        Assert.False(reference.is_valid);
        Assert.Same(node, reference.obj);
        Assert.True(GLOBAL.PTR_IS_VALID("a plain object"));
    }

    [Fact]
    public void Destroyed_children_make_room_within_the_same_frame()
    {
        var list = new Node(World, "list");
        var old = new Node(World, "row", list);
        _ = new Node(World, "row", list);

        list.destroy_children();
        var added = new Node(World, "row", list);

        // No frame is stepped in between, so the old rows must already be gone from the list here.
        Assert.Equal([added], list.Children);
        Assert.Equal(("Destroying_row", false), (old.Name, old.ActiveSelf));
    }

    [Fact]
    public void A_designers_enum_value_goes_by_its_name()
    {
        Assert.Equal(Stage.Castle, TextValues.Read<STABLE_ENUM<Stage>>("Castle").as_enum);
        Assert.False(default(STABLE_ENUM<Stage>).is_valid);
        Assert.False(STABLE_ENUM<Stage>.TryParse("Tower", null, out var unknown));
        Assert.False(unknown.is_valid);
        // 7 is the number of Castle, yet only names are accepted.
        Assert.Throws<FormatException>(() => TextValues.Read<STABLE_ENUM<Stage>>("7"));
    }

    [Fact]
    public void A_table_keeps_the_first_entry_for_a_member_and_reports_the_second()
    {
        var pictures = new SERIALISABLE_OBJECT_COLLECTION<Stage, string>
        {
            serialisable_items = [new(Stage.Castle, "castle.svg"), new(default, "lost.svg"), new(Stage.Castle, "other.svg")],
        };

        Assert.Equal("castle.svg", pictures.get_item(Stage.Castle));
        Assert.False(pictures.has_item(Stage.Harbour));
        // The duplicate costs one line, and the unset key adds none.
        Assert.Single(Host.Lines);
    }
}
