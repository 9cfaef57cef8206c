using System.Numerics;
using Kelvo.Engine.Hosts;
using Kelvo.Engine.Input;

namespace Kelvo.Game;

/// <remarks>How the player moves it: by drag and throw, by the wheel, by the arrow keys, and by a click on a page beside the current one.</remarks>
public partial class UIPages : IDragHandler, IWheelHandler, IPointerClickHandler, IKeyHandler
{
    const float PULL_PAST_END = .5f;

    /// <summary>Whether the player can move it.</summary>
    public bool interactable = true;

    /// <summary>A throw ends on a whole page.</summary>
    public bool snapToPages = true;

    /// <summary>From this speed on, in pages a second, a throw goes on to the next page.</summary>
    public float minThrowVelocity = .1f;

    readonly UtilsRollingAverage.RAFloat rollingAverage = new(numSamples: 2, ignoreLast: 0);

    Vector2 startPosition;
    float startPage;
    float dragPrevPage;
    bool dragging;
    bool has_moved;
    float wheel_left;

    public void BeginDrag(PointerEvent pointer)
    {
        if (!interactable || scrollSize == 0)
            return;

        dragging = true;
        startPosition = Placement.FromScene(pointer.Position);
        startPage = dragPrevPage = curPage;
        OnPress();
        rollingAverage.Start(0);
    }

    public void Drag(PointerEvent pointer)
    {
        if (!dragging)
            return;

        show(ApplyLimitScale(startPage + get_pages_to(Placement.FromScene(pointer.Position) - startPosition)));
        UpdateVelocity();
        has_moved = true;
    }

    public void EndDrag(PointerEvent pointer)
    {
        if (dragging)
            end_drag();
    }

    /// <summary>A touchpad tells of many small turns, which make a page together.</summary>
    public bool Wheel(Vector2 steps)
    {
        if (!interactable || dragging)
            return true;

        wheel_left += vertical ? -steps.Y : steps.X - steps.Y;
        var num_pages = (int)wheel_left;
        wheel_left -= num_pages;

        turn(num_pages);
        return true;
    }

    public void PointerClick(PointerEvent pointer)
    {
        if (!interactable || dragging || scrollSize == 0)
            return;

        turn(-(int)MathF.Round(get_pages_from_middle(pointer.Position)));
    }

    public bool KeyPressed(KeyPressed key)
    {
        var direction = key.Key switch
        {
            Key.Left when !vertical => -1,
            Key.Right when !vertical => 1,
            Key.Down when vertical => -1,
            Key.Up when vertical => 1,
            _ => 0,
        };

        if (direction == 0)
            return false;

        if (interactable && !dragging)
            turn(-(int)sign * direction);

        return true;
    }

    /// <summary>Past either end the pages follow the pointer with half its speed.</summary>
    public float ApplyLimitScale(float position)
    {
        var inside = RangeCheck(position);
        return inside + (position - inside) * PULL_PAST_END;
    }

    public void UpdateVelocity()
    {
        if (World.Clock.FrameSeconds <= 0)
            return;

        rollingAverage.Add((curPage - dragPrevPage) / World.Clock.FrameSeconds);
        dragPrevPage = curPage;
    }

    // Pages that the player holds still are not thrown any more.
    protected override void OnStep()
    {
        if (dragging && !has_moved)
            UpdateVelocity();

        has_moved = false;
    }

    // What disappears under the pointer is found on a whole page again.
    protected override void OnDisabled()
    {
        if (!dragging)
            return;

        rollingAverage.Start(0);
        end_drag();
    }

    /// <summary>How far beside the middle a page lies, counted in pages.</summary>
    public float get_distance_from_middle(Placement page) => scrollSize == 0 ? 0 : MathF.Abs(get_pages_from_middle(page.ScenePosition));

    float get_pages_from_middle(Vector2 scene_position) =>
        get_pages_to(Placement.FromScene(scene_position) - (Placement.Min + Placement.Max) / 2);

    void turn(int num_pages)
    {
        if (num_pages == 0)
            return;

        // A button that leaves with its page must not be pressed by key any more.
        if (World.Input.Focus.Current?.IsAtOrBelow(Node) == true)
            World.Input.Focus.MoveTo(null);

        IncDecPage(num_pages);
    }

    void end_drag()
    {
        dragging = false;
        var velocity = rollingAverage.Average;
        ease.velocity = new Vector2(velocity, 0);
        ScrollTo(RangeCheck(get_landing_page(velocity)));
    }

    /// <summary>How many pages it moves when something on it moves so far.</summary>
    float get_pages_to(Vector2 way) => sign * GetAxis(way) / scrollSize;

    float get_landing_page(float velocity)
    {
        var throw_distance = get_throw_distance(velocity);
        var page = curPage + throw_distance;

        if (!snapToPages)
            return page;

        var distance = MathF.Abs(page);
        var whole = MathF.Abs(velocity) <= minThrowVelocity ? MathF.Round(distance)
            : throw_distance > 0 ? MathF.Ceiling(distance)
            : MathF.Floor(distance);
        return page < 0 ? -whole : whole;
    }
}
