using Kelvo.Engine.Drawing;

namespace Kelvo.Game;

/// <summary>Switches a camera together with the objects that belong to its view and those that don't.</summary>
public class OUR_CAMERA_CONTROLLER : Component
{
    public Camera camera_component = null!;
    public Node[] to_disable_when_cam_active = [];
    public Node[] to_enable_when_cam_active = [];

    /// <summary>Switching the camera off leaves the objects alone.</summary>
    public bool ignore_disable_call;

    public void enable_camera()
    {
        if (camera_component.Enabled)
            return;

        camera_component.Enabled = true;
        show_view(true);
    }

    public void disable_camera()
    {
        if (!camera_component.Enabled)
            return;

        camera_component.Enabled = false;

        if (!ignore_disable_call)
            show_view(false);
    }

    void show_view(bool of_camera)
    {
        foreach (var obj in to_disable_when_cam_active)
            obj.SetActive(!of_camera);

        foreach (var obj in to_enable_when_cam_active)
            obj.SetActive(of_camera);
    }
}
