using System.Numerics;

namespace Kelvo.Game;

/// <remarks>How it comes to rest on a page.</remarks>
public partial class UIPages
{
    /// <summary>How fast it speeds up and slows down, in pages a second, each second.</summary>
    public float dampening = 50;

    /// <summary>The same for a throw past either end; 0 for no difference.</summary>
    public float overshootDampening;

    /// <summary>How far past an end a throw may go.</summary>
    public float maxOvershootInPages = 2;

    UtilsVelocityEase ease => field ??= make_ease();

    /// <summary>Stays where it is, in the middle of a movement.</summary>
    public void OnPress()
    {
        ease.Enabled = false;
        ease.velocity = Vector2.Zero;
    }

    /// <summary>Goes there from whatever speed it has.</summary>
    public void ScrollTo(float page)
    {
        if (page == curPage)
        {
            SetScrollPos(page);
            return;
        }

        ease.accelerate = get_deceleration(page, ease.velocity.X);
        ease.current = new Vector2(curPage, 0);
        ease.Begin(new Vector2(page, 0));
    }

    /// <summary>Goes so many pages on, also from a movement that has not ended yet.</summary>
    public void IncDecPage(int dir) => ScrollTo(RangeCheck(MathF.Round(ease.Enabled ? ease.target.X : curPage) + dir));

    protected override void OnCreated()
    {
        if (autopopulateSlots > 0)
            AutoPopulatePages(autopopulateSlots, autopopulateDelta);
    }

    UtilsVelocityEase make_ease()
    {
        var made = Node.Get<UtilsVelocityEase>() ?? Node.Add(new UtilsVelocityEase { maxSpeed = 1000, accelerate = 30 });
        made.Enabled = false;
        made.userObject = this;
        made.setValueDelegate = SetEaseDelegate;
        made.mode = UtilsVelocityEase.Modes.Custom;
        return made;
    }

    static void SetEaseDelegate(Vector2 value, object? user_object) => (user_object as UIPages)?.show(value.X);

    /// <summary>As strong as it has to be for a throw to end within the room that there is past the ends.</summary>
    float get_deceleration(float page, float velocity)
    {
        var throw_distance = get_throw_distance(velocity);
        var lands = curPage + throw_distance;
        var first = minPage - maxOvershootInPages - headerSize;
        var last = minPage + numPages - numPagesVisibleAtOnce + maxOvershootInPages;
        var room = lands < first ? first - page : lands > last ? last - page : throw_distance;
        var minimum = overshootDampening != 0 && RangeCheck(curPage + room) != curPage + room ? overshootDampening : dampening;
        var needed = room == throw_distance || room == 0 ? dampening : velocity * velocity / (2 * MathF.Abs(room));

        return MathF.Max(minimum, needed);
    }

    /// <summary>How far it goes until it stands.</summary>
    float get_throw_distance(float velocity) => dampening == 0 ? 0 : velocity * MathF.Abs(velocity / dampening) * .5f;
}
