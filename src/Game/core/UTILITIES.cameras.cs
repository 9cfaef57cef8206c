using Kelvo.Engine.Drawing;

namespace Kelvo.Game;

public partial class UTILITIES
{
    /// <summary>The camera that draws the screens of the scene; none in a scene of popups alone.</summary>
    public static Camera? get_main_camera() => get_objects_with_component<Camera>(include_inactive: false)
        .Select(node => node.Get<Camera>()!)
        .FirstOrDefault(camera => !camera.IsExtra);

    /// <summary>The one that draws last, over what the others have drawn.</summary>
    public static Camera? get_current_camera() => get_objects_with_component<Camera>(include_inactive: false).LastOrDefault()?.Get<Camera>();
}
