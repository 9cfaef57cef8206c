/*
 * Checks that UIPageDots shows one dot per page and moves its marker with the position, alone or
 * led by a UIPages carousel. MakeDots supplies the two templates and puts the dots in the active
 * scene, after which tests read the dots without a world step. The last test loads a scene instead
 * and follows a ScrollView.
 */
using Kelvo.Engine;
using Kelvo.Engine.Controls;
using Kelvo.Engine.Drawing;
using Kelvo.Game;

namespace Kelvo.Tests.Layout;

public class PageDotsTests() : GameTest(withAssets: true)
{
    // Half way, the marker stands between two dots, or where it snaps to the even one.
    [Theory]
    [InlineData(false, 0, -64)]
    [InlineData(false, .5f, -32)]
    [InlineData(true, .5f, -64)]
    [InlineData(true, 1.5f, 64)]
    public void The_marker_moves_along_the_dots(bool snap, float position, float x)
    {
        // Three dots 64 apart are centred on 0, so the marker is at (position - 1) * 64. Snapping
        // takes 1.5 to 2, hence 64.
        var dots = MakeDots(new UIPageDots { numPages = 3, Snap = snap });
        dots.CurrentPos = position;

        Assert.Equal([-64, 0, 64], dots.otherPageInstances.Select(dot => dot.Placement.LocalPosition.X));
        Assert.Equal(x, dots.Node.Children[^1].Placement.LocalPosition.X, 3);
    }

    [Fact]
    public void The_marker_lies_above_dots_that_come_later()
    {
        var dots = MakeDots(new UIPageDots { numPages = 3 });
        var marker = dots.Node.Children[^1];

        dots.numPages = 4;
        dots.UpdateInstances(forceUpdate: true);

        // Four dots and the marker make five children, and the marker must still be the last.
        Assert.Equal((5, marker), (dots.Node.Children.Count, dots.Node.Children[^1]));
    }

    [Fact]
    public void There_are_as_many_dots_as_the_carousel_has_pages()
    {
        var carousel = new Node(World, "carousel").Add(new UIPages { numPages = 5 });
        carousel.pages = [new Node(World, "a", carousel.Node), new Node(World, "b", carousel.Node)];
        carousel.Node.MoveTo(World.Scenes.Active);
        var dots = MakeDots(new UIPageDots { Pages = carousel });
        // numPages decides the number, not the two nodes in pages.
        Assert.Equal(5, dots.otherPageInstances.Count(dot => dot.ActiveSelf));

        carousel.numPages = 3;
        carousel.SetScrollPos(2);
        // With fewer pages the surplus dots are switched off but kept, so five instances remain.
        Assert.Equal((3, 5, 2), (dots.otherPageInstances.Count(dot => dot.ActiveSelf), dots.otherPageInstances.Count, dots.CurrentPos));

        dots.Node.Destroy();
        World.Step();
        carousel.SetScrollPos(1);
        // Destroyed dots no longer follow the carousel, so the position stays at 2.
        Assert.Equal(2, dots.CurrentPos);
    }

    [Fact]
    public void An_animation_follows_pages_that_are_scrolled()
    {
        World.Scenes.Load("Assets/Templates/Gallery/FollowersPage");
        World.Step(2);
        var page = World.Scenes.Active.Roots[0];
        var pages = page.Find("strip")!.Get<ScrollView>()!;

        // Going back to 0 at the end shows that the fill also shrinks.
        foreach (var share in new[] { .5f, 1, 0 })
        {
            pages.Offset = pages.Range * share;
            World.Step(2);
            Assert.Equal(share, page.Find("progress")!.Find("fill")!.Get<Box>()!.FillAmount, 2);
        }
    }

    UIPageDots MakeDots(UIPageDots dots)
    {
        (dots.OtherPage, dots.CurrentPage) = (World.Files.Create("PageDot"), World.Files.Create("PageMarker"));
        new Node(World, "dots").Add(dots).Node.MoveTo(World.Scenes.Active);
        return dots;
    }
}
