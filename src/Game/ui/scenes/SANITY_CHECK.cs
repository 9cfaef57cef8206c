/*
 * Counts, in each step, the active cameras that are enabled and not marked as extra. At two or
 * more it reports their scene and node names and hides itself, so one report is made until enable
 * shows it again. The single shared instance is created by the first get.
 */
using Kelvo.Engine.Drawing;

namespace Kelvo.Game;

/// <summary>Tells developers when a scene is drawn by several cameras at once, which is nearly always a forgotten one.</summary>
public class SANITY_CHECK : Component
{
    static readonly SHARED<SANITY_CHECK?> instance = new();

    public static SANITY_CHECK get()
    {
        if (!instance.is_valid)
            instance.value = UTILITIES.create_kept_component<SANITY_CHECK>();

        return instance.obj;
    }

    public static void enable()
    {
        if (GLOBAL.IS_DEVELOPMENT_BUILD)
            UTILITIES.show_object(get());
    }

    public static void disable()
    {
        // Asks is_valid instead of calling get, which would create the component only to hide it.
        if (instance.is_valid)
            UTILITIES.hide_object(instance.obj);
    }

    protected override void OnStep()
    {
        var cameras = UTILITIES.get_objects_with_component<Camera>(include_inactive: false)
            .Where(node => node.Get<Camera>() is { Enabled: true, IsExtra: false })
            .Select(node => $"{node.Scene!.Name}/{node.Name}, ")
            .ToArray();

        if (cameras.Length < 2)
            return;

        GLOBAL.ASSERT_MESSAGE($"Warning: multiple cameras active={string.Concat(cameras)}");
        UTILITIES.hide_object(this);
    }
}
