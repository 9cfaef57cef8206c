namespace Kelvo.Game;

/// <summary>The one background of the menus.</summary>
public class MENU_BG : Component
{
    public static MENU_BG? instance { get; private set; }

    protected override void OnCreated()
    {
        GLOBAL.ASSERT_MESSAGE(instance == null, "Unexpected invalid pointer?");
        instance = this;
    }

    protected override void OnDestroyed()
    {
        if (instance == this)
            instance = null;
    }
}
