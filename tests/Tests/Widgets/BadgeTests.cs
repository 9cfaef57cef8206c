/*
 * Follows the total that an INDICATOR_GROUP makes of the badges below its node. Badges are made as
 * children of the shop, and each setup changes the total, which is read with get_count or heard
 * through the static signal. Badges without a category are added up, while those that share one
 * count as their largest.
 */
using Kelvo.Engine;
using Kelvo.Game;
using static Kelvo.Game.INDICATOR_GROUP;

namespace Kelvo.Tests.Widgets;

public sealed class BadgeTests : GameTest
{
    readonly Node shop;
    readonly List<int> totals = [];

    public BadgeTests()
    {
        shop = new Node(World, "shop");
        shop.Add(new INDICATOR_GROUP { group_id = GROUP_IDS.OWNED_SHOP_ITEMS });
        shop.MoveTo(World.Scenes.Active);
        indicator_group_changed.add(Hear);
    }

    [Fact]
    public void A_group_adds_up_its_badges_and_counts_the_same_news_once()
    {
        AddBadge(1);
        AddBadge(2);
        var last = AddBadge(3);
        AddBadge(2, "shop");
        AddBadge(5, "shop");
        // 1 + 2 + 3 without a category, and 5 as the larger of the two in "shop", make 11.
        Assert.Equal(11, get_count(GROUP_IDS.OWNED_SHOP_ITEMS));

        last.setup(0);
        Assert.False(last.Node.ActiveSelf);
        // 4 is below the 5 already in "shop", so the total stays 1 + 2 + 5 = 8. With 7 it becomes
        // 10, and falls back to 8 when the badge is destroyed.
        last.setup(4, "shop");
        Assert.Equal(8, get_count(GROUP_IDS.OWNED_SHOP_ITEMS));

        last.setup(7, "shop");
        last.Node.Destroy();
        // The totals are compared after a step, in which the destroyed badge leaves the group.
        World.Step();

        Assert.Equal([8, 10, 8], totals[^3..]);
        Assert.DoesNotContain(Host.Lines, line => line.Level == LogLevel.Error);
    }

    [Fact]
    public void A_group_that_is_gone_counts_nothing()
    {
        AddBadge(3);
        shop.Destroy();
        World.Step();

        Assert.Equal(0, get_count(GROUP_IDS.OWNED_SHOP_ITEMS));
    }

    void Hear(GROUP_IDS group, int total) => totals.Add(total);

    INDICATOR AddBadge(int count, string? category = null)
    {
        var badge = new Node(World, "badge", shop).Add<INDICATOR>();
        badge.setup(count, category);
        return badge;
    }
}
