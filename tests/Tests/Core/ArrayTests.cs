/*
 * Exercises the static array helpers, which take an array by reference and put a changed one in
 * the caller's variable, so other holders keep theirs. The tests also cover searching without a
 * match and random choice within limits.
 */
using Kelvo.Game;
using Kelvo.Model;

namespace Kelvo.Tests.Core;

public class ArrayTests : GameTest
{
    [Fact]
    public void An_array_that_changes_leaves_the_old_one_to_its_holders()
    {
        string[] popups = ["a", "b"];
        var held = popups;

        ARRAY.add_to(ref popups, "c");
        ARRAY.remove_from_index(ref popups, 0);
        // After the first removal popups is b, c, so index 2 lies past the end and nothing is
        // removed; the insertion at 2 still works because it equals the length.
        ARRAY.remove_from_index(ref popups, 2);
        ARRAY.insert_in(ref popups, "d", 2);

        Assert.Equal(["b", "c", "d"], popups);
        Assert.Equal(["a", "b"], held);
    }

    [Fact]
    public void Each_unwanted_element_is_removed_as_often_as_it_is_named()
    {
        int[] once = [1, 1, 1, 2];
        int[] always = [1, 1, 2];

        ARRAY.remove_from(ref once, [1, 1]);
        ARRAY.remove_all_appearances_from(ref always, 1);

        Assert.Equal([1, 2], once);
        Assert.Equal([2], always);
    }

    [Fact]
    public void What_is_not_there_has_no_index()
    {
        Assert.Equal(GLOBAL.INVALID_INDEX, ARRAY.get_index_of_item(["a"], "b"));
        Assert.Equal(GLOBAL.INVALID_INDEX, ARRAY.get_index_of_item(null, "b"));
        // 2.0005 counts as 2, so floats are compared with a tolerance.
        Assert.Equal(1, ARRAY.get_index_of_float([1, 2.0005f], 2));
    }

    [Fact]
    public void Chance_touches_only_the_chosen_part_and_never_picks_what_is_excluded()
    {
        int[] order = [0, 1, 2, 3, 4, 5];

        for (var i = 0; i < 50; i++)
        {
            ARRAY.shuffle(order, 1, 4);
            Assert.Equal(3, ARRAY.get_random_item([1, 2, 3, 3], without: [1, 2]));
        }

        Assert.Equal((0, 5), (order[0], order[5]));
        Assert.Equal([0, 1, 2, 3, 4, 5], order.Order());
    }
}
