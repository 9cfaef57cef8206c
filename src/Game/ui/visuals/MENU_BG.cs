/*
 * Keeps the living menu background reachable through a static property, from its creation until it
 * is destroyed.
 */
namespace Kelvo.Game;

/// <summary>The one background of the menus.</summary>
public class MENU_BG : Component
{
    public static MENU_BG? instance => instance_now.value;
    static readonly SHARED<MENU_BG?> instance_now = new();

    protected override void OnCreated()
    {
        GLOBAL.ASSERT_MESSAGE(instance == null, "Unexpected invalid pointer?");
        instance_now.value = this;
    }

    protected override void OnDestroyed()
    {
        // Clears the reference only if it is still this object, so a successor that has already
        // registered stays.
        if (instance == this)
            instance_now.value = null;
    }
}
