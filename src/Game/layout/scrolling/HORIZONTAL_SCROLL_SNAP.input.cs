using System.Numerics;
using Kelvo.Engine.Input;

namespace Kelvo.Game;

// What the player does: a drag leads to the nearest screen, a flick on to the next one.
public partial class HORIZONTAL_SCROLL_SNAP : IDragHandler, IWheelHandler
{
    const int DEFAULT_PAGE_CHANGE = 1;
    const float FULL_SCREEN_DRAG_TO_EVEN_PAGES_FRACTION = 0.8f;

    /// <summary>The shortest way of a flick.</summary>
    public float flick_percent_threshold = 0.05f;

    /// <summary>In seconds: what takes longer is no flick.</summary>
    public float flick_time_threshold = 0.2f;

    /// <summary>How many screens a flick turns, from an even one if that is asked for.</summary>
    public int flick_page_change = 1;
    public bool flick_even_pages_only;

    /// <summary>Follow the finger itself instead of the content, which may be held at its ends.</summary>
    public bool flick_using_touches;

    /// <summary>A swipe over the whole screen turns two screens, as if they were the pages of a book.</summary>
    public bool full_screen_drag_to_even_pages;

    readonly OUR_STANDALONE_INPUT_MODULE input_module = new();
    bool drag_disabled;
    bool is_dragging;
    float drag_start_position;
    double flick_start_time_snap;
    float touch_start_position_x;
    float touch_direction_x;
    float wheel_left;

    /// <summary>How far the finger has gone, as a share of the screen; positive to the right.</summary>
    float swipe => touch_direction_x / World.Screen.Canvas.X;

    public void set_drag_disabled(bool state)
    {
        if (state && is_dragging)
            drag_end();

        drag_disabled = state;
        scroll_rect.Enabled = !state;
    }

    void IDragHandler.BeginDrag(PointerEvent pointer)
    {
        if (!flick_using_touches)
            drag_begin();
    }

    void IDragHandler.Drag(PointerEvent pointer) { }

    void IDragHandler.EndDrag(PointerEvent pointer)
    {
        if (!flick_using_touches && is_dragging)
            drag_end();
    }

    bool IWheelHandler.Wheel(Vector2 steps)
    {
        if (drag_disabled || is_dragging)
            return false;

        wheel_left += steps.X - steps.Y;
        var num_pages = (int)wheel_left;
        wheel_left -= num_pages;
        var target = move_by_screens(num_pages);

        // The scroll view itself would stop anywhere.
        scroll_rect.Stop();

        if (target == desired_screen_position)
            return false;

        jump_body(target);
        return true;
    }

    protected override void OnStep()
    {
        if (flick_using_touches)
            follow_touch();
    }

    void follow_touch()
    {
        var dragged = input_module.get_dragged_game_object(OUR_STANDALONE_INPUT_MODULE.FIRST_TOUCH);

        if (dragged == Node)
        {
            var touch_x = World.Input.Pointer.State.Position.X;

            if (input_module.pressed_this_frame)
            {
                touch_start_position_x = touch_x;
                drag_begin();
            }

            touch_direction_x = touch_x - touch_start_position_x;
        }
        else if (is_dragging && dragged == null)
        {
            drag_end();
        }
    }

    void drag_begin()
    {
        if (drag_disabled)
            return;

        can_animate = false;
        is_dragging = true;
        last_page = current_page;
        drag_start_position = position;
        flick_start_time_snap = World.Clock.Seconds;
    }

    void drag_end()
    {
        is_dragging = false;
        scroll_request_flag = true;
        var is_full_screen_drag = full_screen_drag_to_even_pages && MathF.Abs(swipe) > FULL_SCREEN_DRAG_TO_EVEN_PAGES_FRACTION;
        glide_to(Math.Clamp(is_full_screen_drag ? get_full_screen_target() : get_target(), 0, 1));
    }

    float get_full_screen_target()
    {
        var page_change = BASE_UTILITIES.is_even(current_page) ? 2 : DEFAULT_PAGE_CHANGE;
        return screen_step * (last_page - MathF.Sign(swipe) * page_change);
    }

    float get_target()
    {
        var page_change = flick_even_pages_only && BASE_UTILITIES.is_even(current_page) ? flick_page_change : DEFAULT_PAGE_CHANGE;
        var target = screen_step * get_page_at(position);
        var flick = flick_using_touches ? -swipe : position - drag_start_position;

        if (World.Clock.Seconds - flick_start_time_snap < flick_time_threshold && MathF.Abs(flick) > flick_percent_threshold)
            target = Math.Clamp(target + MathF.Sign(flick) * page_change * screen_step, 0, 1);

        // However far it was thrown, it goes no further than a flick.
        var way = target - drag_start_position;
        return MathF.Abs(way) > screen_step + TOLERANCE ? screen_step * (last_page + MathF.Sign(way) * page_change) : target;
    }
}
