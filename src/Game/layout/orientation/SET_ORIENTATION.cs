using Kelvo.Engine.Hosts;

namespace Kelvo.Game;

/// <summary>Asks the device to turn the screen, and says how players may turn it.</summary>
public class SET_ORIENTATION : Component
{
    public ScreenOrientation orientation;
    public bool portrait;
    public bool portraitUpsideDown;
    public bool landscapeLeft;
    public bool landscapeRight;
    public bool setOnEnable;

    public static readonly SHARED<bool> allow_orientation_change = new(() => true);

    public void set_orientations()
    {
        if (Enabled && allow_orientation_change.value)
            World.Screen.AskedOrientation = new(orientation, portrait, portraitUpsideDown, landscapeLeft, landscapeRight);
    }

    protected override void OnEnabled()
    {
        if (setOnEnable)
            set_orientations();
    }
}

/// <summary>The same by another name, for buttons that do both.</summary>
public class SET_ORIENTATION2 : SET_ORIENTATION
{
    public void set_orientations2() => set_orientations();
}
