using Kelvo.Engine.Drawing;

namespace Kelvo.Game;

/// <summary>Has a camera see less on upright screens that are wider than 9:16.</summary>
public class CAMERA_MATCH_MODE : BASE_EDITOR_SCRIPT
{
    public Camera? targetCamera;

    /// <summary>In degrees, on a screen of 9:16.</summary>
    public float FOV;

    /// <summary>Have it see more on those that are narrower instead.</summary>
    public bool invert;

    public override void update_body()
    {
        if (targetCamera == null)
            return;

        var aspect = SCREEN_ASPECT.get(World.Screen);
        var width = aspect / SCREEN_ASPECT.PORTRAIT_9_16;
        targetCamera.FieldOfView = aspect < 1 && (invert ? width < 1 : width > 1) ? FOV / width : FOV;
    }
}
