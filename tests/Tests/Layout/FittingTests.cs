/*
 * Tests components that size a rectangle by its content. Make builds a fitter of 100 by 40 with
 * one child for each width given; a test then picks the content, sets the options and calls
 * force_update, which does the work without a frame. The other tests build their own nodes for
 * fading a scrolled list, for the proportions of a picture and for coupling two scales.
 */
using System.Numerics;
using Kelvo.Engine;
using Kelvo.Engine.Controls;
using Kelvo.Engine.Drawing;
using Kelvo.Engine.Text;
using Kelvo.Game;

namespace Kelvo.Tests.Layout;

public class FittingTests() : GameTest(withAssets: true)
{
    static readonly Vector2 small = new(100, 40);

    /// <summary>
    /// The items are 100, 50 and 30 wide, 180 together. CONTENT_SIZE_FITTER adds 60 to that,
    /// DYNAMIC_LAYOUT_FITTER 40: two gaps of 10 and the padding of 20. With the second item off,
    /// the latter counts 130, one gap, the padding and the fallback of 5, which makes 165. Its max
    /// has to be set, or the width is 0.
    /// </summary>
    [Fact]
    public void Each_fitter_counts_its_items_spaces_and_limits_in_its_own_way()
    {
        Check<CONTENT_SIZE_FITTER>(240, _ => { });
        Check<CONTENT_SIZE_FITTER>(200, fitter => (fitter.useMax, fitter.maxValue) = (true, 200));
        // Half the scale makes the first item count as 50, so the total drops from 240 to 190.
        Check<CONTENT_SIZE_FITTER_WITH_SCALE>(190, fitter => fitter.content![0].Scale = new Vector2(.5f));
        // With the widest item off, the next one decides, without spaces or padding.
        Check<CONTENT_SIZE_FITTER_LARGEST>(50, fitter => fitter.content![0].Node.SetActive(false));
        Check<DYNAMIC_LAYOUT_FITTER>(220, fitter => fitter.max = 1000);
        Check<DYNAMIC_LAYOUT_FITTER>(165, fitter =>
        {
            (fitter.max, fitter.fallback) = (1000, 5);
            fitter.content![1].Node.SetActive(false);
        });
        Check<DYNAMIC_LAYOUT_FITTER>(0, _ => { });

        void Check<T>(float width, Action<T> change) where T : SIZE_FITTER<Placement>, new()
        {
            var fitter = Make<T>(100, 50, 30);
            (fitter.content, fitter.width) = ([.. fitter.Node.Children.Select(item => item.Placement)], true);
            if (fitter is SUM_SIZE_FITTER<Placement> sum)
                (sum.spacing, sum.padding) = (10, 20);
            // Runs after the common values are set, so a case can override them.
            change(fitter);

            fitter.force_update();

            Assert.Equal(new Vector2(width, small.Y), fitter.Placement.Size);
        }
    }

    [Fact]
    public void A_row_of_texts_is_as_wide_as_they_ask_for()
    {
        var fitter = Make<RICH_TEXT_SIZE_FITTER>(10, 10);
        fitter.content = [.. fitter.Node.Children.Select((item, i) => item.Add(new Label { Text = i == 0 ? "Gold" : "A much longer text", Size = 40 }))];
        (fitter.width, fitter.spacing, fitter.padding) = (true, 10, 20);

        fitter.force_update();

        // One gap of 10 and the padding of 20 make 30; the widths of the items' own rectangles
        // don't count.
        Assert.Equal(fitter.content.Sum(label => label.PreferredWidth) + 30, fitter.Placement.Width, .01);
        Assert.Equal(small.Y, fitter.Placement.Height);
    }

    [Fact]
    public void Wrapped_texts_may_fill_their_limit_and_have_padding_besides()
    {
        var fitter = Make<RICH_TEXT_SIZE_FITTER_WITH_WRAP_MAX>(200);
        fitter.content = [fitter.Node.Children[0].Add(new Label { Text = "Some words that need a few lines", Size = 40, Wrap = true })];
        (fitter.height, fitter.padding) = (true, 20);

        fitter.force_update();
        Assert.Equal(fitter.content[0].RenderedHeight + 20, fitter.Placement.Height, .01);

        fitter.maxRect = new Node(World, "place") { Placement = { Size = small } }.Placement;
        fitter.force_update();
        // The limit of 40 holds for the text alone, and the padding comes on top.
        Assert.Equal(small.Y + 20, fitter.Placement.Height);

        (fitter.padding, fitter.content) = (0, []);
        fitter.force_update();
        // An empty content leaves the size as it was; otherwise it would shrink, as the padding is
        // now 0.
        Assert.Equal(small.Y + 20, fitter.Placement.Height);
    }

    [Fact]
    public void Only_a_column_that_is_higher_than_its_place_scrolls()
    {
        var view = new Node(World, "view") { Placement = { Size = new Vector2(500, 100) } };
        var scroll = new ScrollView { Viewport = view.Placement, Horizontal = true };
        var mask = view.Add(new Mask());
        var fitter = Make<SIMPLE_SIZE_FITTER>(100, 100, 100);
        fitter.Node.SetParent(view);
        scroll.Content = fitter.Placement;
        (fitter.height, fitter.spacing, fitter.maxRect, fitter.scrollRect, fitter.softnessMask2D) = (true, 10, view.Placement, scroll, mask);
        fitter.content = [.. fitter.Node.Children];
        fitter.Placement.AnchoredPosition = new Vector2(70, 30);

        fitter.force_update();
        // Three items of 40 and two gaps make 140, more than the 100 of the view. So the height
        // stops there, and scrolling and the mask go on.
        Assert.Equal((100, false, true, true), (fitter.Placement.Height, scroll.Horizontal, scroll.Vertical, mask.Enabled));
        // The sideways offset is cleared, but what was scrolled vertically stays.
        Assert.Equal(new Vector2(0, 30), fitter.Placement.AnchoredPosition);

        fitter.content[2].SetActive(false);
        fitter.force_update();
        // Two items and a gap need only 90, so nothing is left to scroll, and the position goes
        // back to zero.
        Assert.Equal((90, false, false), (fitter.Placement.Height, scroll.Vertical, mask.Enabled));
        Assert.Equal(Vector2.Zero, fitter.Placement.AnchoredPosition);
    }

    /// <summary>
    /// The fade is twice the distance to the end of the list, up to the mask's softness of 50. The
    /// list can scroll by 1600 - 1000 = 600, so at 595 the 5 left below make a fade of 10, and 10
    /// scrolled above make 20.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 100)]
    [InlineData(10, 20, 100)]
    [InlineData(300, 50, 50)]
    [InlineData(595, 50, 10)]
    public void A_list_fades_only_where_there_is_more_to_see(float scrolled, float fadeAbove, float fadeBelow)
    {
        var place = new Node(World, "place") { Placement = { Size = new Vector2(500, 1000) } };
        place.MoveTo(World.Scenes.Active);
        var soft = new Node(World, "soft", place);
        soft.Placement.Stretch();
        soft.Add(new Mask { Softness = new Vector2(0, 50) });
        var viewport = new Node(World, "viewport", soft).Placement;
        viewport.Stretch();
        var content = new Node(World, "content", viewport.Node) { Placement = { Size = new Vector2(500, 1600) } }.Placement;
        // Hung by its top edge, the content has an anchored y equal to the distance scrolled.
        content.Pivot = content.AnchorMin = content.AnchorMax = new Vector2(.5f, 1);
        var scroll = new ScrollView { Viewport = viewport, Content = content };
        var helper = place.Add(new SIMPLE_SIZE_FITTER_HELPER { scrollRect = scroll, softnessLayoutRect = soft.Placement });
        World.Step();

        content.AnchoredPosition = new Vector2(0, scrolled);
        helper.SoftnessUpdater();

        // Where the mask's soft edge reaches beyond the place, nothing of the list lies under it.
        Assert.Equal(50 - fadeAbove, soft.Placement.OffsetMax.Y);
        Assert.Equal(Math.Min(fadeBelow, 50) - 50, soft.Placement.OffsetMin.Y);
        // The viewport is stretched in the soft rectangle but must not grow with it, or the list
        // would shift.
        Assert.Equal(new Vector2(500, 1000), viewport.Size);
    }

    /// <summary>
    /// 300 * 800 / 600 = 400. A picture four times as wide as high ends at twice the height, 600,
    /// and so does one without a size.
    /// </summary>
    [Theory]
    [InlineData(800, 600, 400)]
    [InlineData(800, 200, 600)]
    [InlineData(0, 0, 600)]
    public void A_rectangle_takes_the_proportions_of_a_picture_that_is_higher(int imageWidth, int imageHeight, float width)
    {
        var fitter = new Node(World, "picture") { Placement = { Size = new Vector2(10, 300) } }.Add(new IMAGE_SIZE_FITTER { content = new Image(), width = true });

        fitter.image_size_fitter(imageWidth, imageHeight);

        Assert.Equal(new Vector2(width, 300), fitter.Placement.Size);
    }

    /// <summary>
    /// The scale named by useX is the source and the other one is written: y = 1.5 * 2 = 3, or x =
    /// 1 * 2 = 2. flipOther only turns the sign of the written one.
    /// </summary>
    [Theory]
    [InlineData(true, false, 1.5f, 3)]
    [InlineData(false, false, 2, 1)]
    [InlineData(true, true, 1.5f, -3)]
    public void One_scale_follows_the_other(bool useX, bool flipOther, float x, float y)
    {
        var fitter = new Node(World, "mirror") { Placement = { Scale = new Vector2(1.5f, 1) } }
            .Add(new ASPECT_RATIO_FITTER_SCALE { aspectRatio = 2, useX = useX, flipOther = flipOther });

        fitter.force_update();

        Assert.Equal(new Vector2(x, y), fitter.Placement.Scale);
    }

    T Make<T>(params float[] widths) where T : Component, new()
    {
        var node = new Node(World, "fitter") { Placement = { Size = small } };
        foreach (var width in widths)
            _ = new Node(World, "item", node) { Placement = { Size = small with { X = width } } };
        return node.Add<T>();
    }
}
