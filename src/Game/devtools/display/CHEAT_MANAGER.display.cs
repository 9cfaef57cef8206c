/*
 * Draws one frame of the developers' overlay: frame rate, cheat controls, logged assertions, and
 * then either the object list or the question buttons. CHEAT_DISPLAY calls draw late in each frame
 * and afterwards hides the controls that weren't asked for. The display and the column's start
 * have to be set first, because the drawing methods rely on both.
 */
using System.Globalization;
using SkiaSharp;

namespace Kelvo.Game;

/// <remarks>Shows over the game, frame by frame, whatever is switched on.</remarks>
public partial class CHEAT_MANAGER
{
    const float SECONDS_BETWEEN_AVERAGES = 5;
    const float FRAME_RATE_TEXT_SIZE = 44;
    const float SYSTEM_INFO_TEXT_SIZE = 31;

    static readonly SKColor DEFAULT_TEXT_FG = new(64, 64, 64);
    static readonly SKColor DEFAULT_TEXT_BG = new(191, 191, 191);

    readonly FRAME_RATE frame_rate = new(SECONDS_BETWEEN_AVERAGES);
    float update_delay;
    string system_info = "";

    CHEAT_DISPLAY display = null!;

    /// <summary>To be called in each frame: what isn't drawn again is gone.</summary>
    public void draw(CHEAT_DISPLAY on_display)
    {
        display = on_display;
        next_control_y = FIRST_CONTROL_Y;
        // Measured even while the frame rate is hidden, so the average doesn't start from nothing
        // when it is switched on.
        frame_rate.measure(World.Clock);

        if (show_fps)
            show_frame_rate();

        if (cheat_hud_enabled)
        {
            show_cheat_hud();

            if (show_button("Reset Data"))
                cheat_reset_all_data();
        }

        // Stands outside the check for the HUD, so assertions appear even when the cheats are
        // closed.
        show_lines(assertions_log.Trim());

        if (show_objects_in_scene)
        {
            // Returning here keeps the cached object list for the next frame and leaves out the
            // question buttons.
            cheat_show_current_objects();
            return;
        }

        forget_objects();

        if (show_all_questions)
            cheat_show_all_questions_buttons();
    }

    /// <summary>Draws a text across the screen.</summary>
    /// <returns>Where the next one can stand.</returns>
    protected float draw_text(string text, float y, float font_size)
    {
        // An empty text takes no room, so the next one moves up.
        if (text == "")
            return y;

        var place = SKRect.Create(0, y, World.Screen.Canvas.X, font_size);
        return y + display.controls.draw_text(place, text, font_size, DEFAULT_TEXT_FG, DEFAULT_TEXT_BG);
    }

    void show_frame_rate()
    {
        // Counts down in unscaled time, so a slowed or paused game still refreshes the figures. It
        // begins at zero, which fills them in the first frame shown.
        update_delay -= World.Clock.UnscaledFrameSeconds;

        if (update_delay <= 0)
            update_system_info();

        var (delta_time, avg_fps) = (frame_rate.delta_time, frame_rate.avg_fps);
        // A frame of 0.02 seconds reads as 20.0 ms and 50 fps.
        var y = draw_text($"{delta_time * GLOBAL.MILLIS_PER_SECOND:0.0} ms (fps {1 / delta_time:0.} - avg {avg_fps:0.})", 0, FRAME_RATE_TEXT_SIZE);
        y = draw_text(info, y, SYSTEM_INFO_TEXT_SIZE);
        draw_text(system_info, y, SYSTEM_INFO_TEXT_SIZE);
    }

    void update_system_info()
    {
        update_delay = GLOBAL.ONE_SECOND;
        // Counts components, not nodes: a node with three of them adds three.
        var num_objects = World.Scenes.Active.Roots.Concat(World.Scenes.Kept.Roots).Sum(root => root.GetAllBelow<Component>().Count());
        system_info = string.Create(CultureInfo.InvariantCulture, $"Objects: {num_objects:N0}\nMemory: {get_memory_used():N0} bytes");
    }

    /// <summary>All that the program takes of the machine's memory.</summary>
    static long get_memory_used() => Environment.WorkingSet;
}
