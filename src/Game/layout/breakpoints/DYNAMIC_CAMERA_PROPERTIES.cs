/*
 * Writes one value, chosen from baseValues by the screen's aspect, to the field of view and local
 * position of the node's camera, as the flags say.
 */
using Kelvo.Engine.Drawing;

namespace Kelvo.Game;

/// <summary>Chooses how much a camera sees, and where it stands, by the shape of the screen.</summary>
public class DYNAMIC_CAMERA_PROPERTIES : BREAKPOINT_TOOL
{
    public List<float>? baseValues;
    public bool FOV;
    public bool positionX;
    public bool positionY;

    Camera? mainCamera;

    public float rootAspect => SCREEN_ASPECT.get(World.Screen, invertForLandscape);

    protected override List<float>? breakpoints => baseValues;

    protected override float measure => rootAspect;

    public override void apply_new_values()
    {
        // Without a camera the position stays untouched too.
        if (mainCamera == null)
            return;

        if (FOV)
            mainCamera.FieldOfView = newValue;

        var position = Placement.LocalPosition;
        // An axis whose flag is off keeps its value: with only positionX set, a newValue of 3
        // turns (1, 2) into (3, 2).
        Placement.LocalPosition = new(positionX ? newValue : position.X, positionY ? newValue : position.Y);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        mainCamera = Node.Get<Camera>();
    }
}
