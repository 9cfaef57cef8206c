/*
 * Tests UIPages, which shows a hundred numbered pages with seven reused objects. The tests move it
 * by SetScrollPos and IncDecPage or by raising pointer, wheel and key events on the host, each
 * pointer event followed by a frame, and then read curPage or the objects' places. FilledPage
 * records which page an object was given and whether that happened since ForgetFilled.
 * PositionsUntilRest runs the frames after an input, and its last entry is where the carousel came
 * to rest.
 */
using System.Numerics;
using Kelvo.Engine;
using Kelvo.Engine.Drawing;
using Kelvo.Engine.Hosts;
using Kelvo.Game;

namespace Kelvo.Tests.Layout;

/// <summary>Seven places on one line, a hundred units apart; the third one is in the middle.</summary>
public class CarouselTests : GameTest
{
    const int Places = 7;
    const int Middle = 2;
    const float Width = 100;

    readonly UIPages carousel;

    public CarouselTests() => carousel = MakeCarousel(numPages: 100);

    [Fact]
    public void Few_objects_show_any_number_of_pages_and_each_is_filled_only_for_a_new_one()
    {
        carousel.SetScrollPos(40);
        // Page 40 stands in the third place, so two pages lie to its left and four to its right.
        Assert.Equal([38, 39, 40, 41, 42, 43, 44], PagesFromLeftToRight());

        ForgetFilled();
        carousel.SetScrollPos(40.5f);
        carousel.SetScrollPos(41);
        // The object that showed page 38 has left on the left side and comes back as 45; the other
        // six keep their pages.
        Assert.Equal([45], Filled());
        Assert.Equal([39, 40, 41, 42, 43, 44, 45], PagesFromLeftToRight());

        ForgetFilled();
        carousel.ResetPages();
        carousel.SetScrollPos(41);
        // After ResetPages even an unchanged position fills all objects again.
        Assert.Equal(Places, Filled().Length);
    }

    [Fact]
    public void Pages_lie_between_their_places_while_they_move()
    {
        carousel.SetScrollPos(40.25f);

        // A quarter of the way on, page 40 is at -25 and 41 at 75. The scale moves with them
        // between the 1 of the middle place and the .8 of its neighbour, which makes .95.
        Assert.Equal(-.25f * Width, PlaceOf(40).LocalPosition.X, 3);
        Assert.Equal(.75f * Width, PlaceOf(41).LocalPosition.X, 3);
        Assert.Equal(1 - .25f * .2f, PlaceOf(40).Scale.X, 3);
    }

    // A fast throw goes on to the next page in its direction, a slow one to the nearest.
    [Theory]
    [InlineData(2.1f, 1, 3)]
    [InlineData(2.9f, -1, 2)]
    [InlineData(2.1f, .1f, 2)]
    [InlineData(2.5f, 0, 2)]
    [InlineData(3.5f, 0, 4)]
    [InlineData(.2f, -8, 0)]
    [InlineData(96.8f, 9, 97)]
    public void A_throw_ends_on_a_page(float from, float pagesASecond, float page)
    {
        // With three pages visible, the last position is 100 - 3 = 97, which stops the throw from
        // 96.8. Halves without speed go to the even page: 2.5 to 2 and 3.5 to 4.
        carousel.numPagesVisibleAtOnce = 3;
        Drag(from, pagesASecond);

        Assert.Equal(page, PositionsUntilRest()[^1]);
    }

    [Fact]
    public void It_comes_to_rest_without_a_jump()
    {
        Drag(10, pagesASecond: 12);
        var positions = PositionsUntilRest();

        var steps = positions.Zip(positions.Skip(1), (before, after) => MathF.Abs(after - before)).ToArray();
        // The lower bound proves that it moved at all, the upper one that no frame skips more than
        // a quarter of a page.
        Assert.InRange(steps.Max(), .01f, .25f);
        Assert.InRange(steps[^1], 0, .02f);
        Assert.Equal(MathF.Round(positions[^1]), positions[^1]);
    }

    [Fact]
    public void A_jump_ends_a_movement_and_leaves_nothing_of_it_for_the_next()
    {
        carousel.IncDecPage(9);
        World.Step(10);
        carousel.SetScrollPos(20);
        // Every frame has to show 20; a movement towards page 9 that went on would add other
        // positions.
        Assert.Equal([20], PositionsUntilRest().Distinct());

        carousel.IncDecPage(-1);
        // Speed left over from the first movement would carry it past 20 before it turned back.
        Assert.All(PositionsUntilRest(), position => Assert.InRange(position, 19, 20));
    }

    [Fact]
    public void What_is_held_still_before_it_is_let_go_is_not_thrown()
    {
        Press(Vector2.Zero);
        Move(-60);
        Move(-130);
        // The move that begins the drag turns nothing, so the pages stand at .7 and the nearest is
        // 1. The still frames let the speed of the last move fade before the release.
        for (var frame = 0; frame < 5; frame++)
            World.Step();
        Release(-130);

        Assert.Equal(1, PositionsUntilRest()[^1]);
    }

    [Fact]
    public void Past_an_end_it_follows_at_half_the_speed_and_comes_back()
    {
        Press(Vector2.Zero);
        Move(30);
        Move(130);
        // From 30 to 130 the pointer goes one page width, which past the end counts as half a
        // page.
        Assert.Equal(-.5f, carousel.curPage, 3);

        Release(130);
        Assert.Equal(0, PositionsUntilRest()[^1]);
    }

    [Fact]
    public void Wheel_keys_and_a_click_beside_the_middle_turn_pages_also_while_it_moves()
    {
        carousel.SetScrollPos(50);
        Host.Raise(new KeyPressed(Key.Right));
        World.Step();
        Host.Raise(new KeyPressed(Key.Right));
        // The second key arrives while the first turn is still going on, and counts from its goal,
        // not from the current position.
        Assert.Equal(52, PositionsUntilRest()[^1]);

        Host.Raise(new WheelTurned(World.Screen.ToWindow(Vector2.Zero), new Vector2(0, 1)));
        Assert.Equal(51, PositionsUntilRest()[^1]);

        // A press and release on the same spot, two places right of the middle, goes two pages on
        // from 51.
        Press(new Vector2(2 * Width, 0));
        Release(2 * Width);
        Assert.Equal(53, PositionsUntilRest()[^1]);
    }

    [Fact]
    public void Nothing_moves_it_while_it_is_not_interactable()
    {
        carousel.SetScrollPos(50);
        carousel.interactable = false;

        // Tries a drag, a key, the wheel and a click beside the middle in turn; all would turn
        // pages if interactable were true.
        Press(Vector2.Zero);
        Move(40);
        Move(140);
        Release(140);
        Host.Raise(new KeyPressed(Key.Left));
        Host.Raise(new WheelTurned(World.Screen.ToWindow(Vector2.Zero), new Vector2(0, -1)));
        World.Step();
        Press(new Vector2(Width, 0));
        Release(Width);

        Assert.Equal([50], PositionsUntilRest().Distinct());
    }

    /// <summary>
    /// The objects get their places, scales and FilledPage before UIPages is added, and the node
    /// enters the scene only when it is complete. The step lets the components start before a test
    /// uses them.
    /// </summary>
    UIPages MakeCarousel(int numPages)
    {
        var node = new Node(World, "carousel") { Placement = { Size = new Vector2(8 * Width, Width) } };
        node.Add<Canvas>();
        node.Add(new Box { IsHitTestable = true });
        var objects = Enumerable.Range(0, Places).Select(place => new Node(World, $"page {place}", node)
        {
            Placement = { Size = new Vector2(Width), LocalPosition = new Vector2((place - Middle) * Width, 0), Scale = new Vector2(place == Middle ? 1 : .8f) },
        }).ToList();
        objects.ForEach(each => each.Add<FilledPage>());

        var made = node.Add(new UIPages { pages = objects, currentPageSlotIndex = Middle, numPages = numPages, numPagesVisibleAtOnce = 1 });
        node.MoveTo(World.Scenes.Active);
        World.Step();
        return made;
    }

    IEnumerable<FilledPage> Pages => carousel.pages.Select(page => page.Get<FilledPage>()!);

    int[] PagesFromLeftToRight() => [.. Pages.OrderBy(page => page.Placement.ScenePosition.X).Select(page => page.Number)];

    Placement PlaceOf(int number) => Pages.Single(page => page.Number == number).Placement;

    int[] Filled() => [.. Pages.Where(page => page.IsNew).Select(page => page.Number)];

    /// <summary>
    /// Nothing else clears IsNew, so Filled tells what was filled since the last call.
    /// </summary>
    void ForgetFilled() => Pages.ToList().ForEach(page => page.IsNew = false);

    float[] PositionsUntilRest()
    {
        var positions = new List<float>();
        for (var frame = 0; frame < 120; frame++)
        {
            World.Step();
            positions.Add(carousel.curPage);
        }

        return [.. positions];
    }

    /// <summary>Lets go at that position, at that speed.</summary>
    void Drag(float position, float pagesASecond)
    {
        // The first move only begins the drag and turns no page, so it is left out of the
        // distance.
        const float begin = 30;
        var way = pagesASecond / Clock.StepsPerSecond;
        // Starts two frames' way before the wanted position; the two equal moves below cover it at
        // a steady speed.
        carousel.SetScrollPos(position - 2 * way);
        Press(Vector2.Zero);
        Move(begin);

        // The pages go where the pointer goes, so their numbers grow to the left.
        if (way != 0)
        {
            Move(begin - way * Width);
            Move(begin - 2 * way * Width);
        }

        Release(begin - 2 * way * Width);
    }

    void Press(Vector2 at)
    {
        Host.Raise(new PointerPressed(World.Screen.ToWindow(at)));
        // Each event gets a frame of its own, since the speed of a throw depends on how far the
        // pointer goes in a frame.
        World.Step();
    }

    void Move(float x)
    {
        Host.Raise(new PointerMoved(World.Screen.ToWindow(new Vector2(x, 0))));
        World.Step();
    }

    void Release(float x)
    {
        Host.Raise(new PointerReleased(World.Screen.ToWindow(new Vector2(x, 0))));
        World.Step();
    }

    sealed class FilledPage : Component, I_PAGE
    {
        public int Number { get; private set; }

        public bool IsNew { get; set; }

        public void OnSetUpPage(UIPages.SetupPage setup) => (Number, IsNew) = (setup.page, true);
    }
}
