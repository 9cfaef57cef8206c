using Kelvo.Engine.Drawing;

namespace Kelvo.Game;

/// <summary>
/// Makes a picture file for players to share: what a camera of its own sees in the object's rectangle. It is switched on for
/// that alone, so nothing of it is ever on the screen.
/// </summary>
public class SHARING_IMAGE : Component
{
    public Camera render_camera = null!;

    /// <summary>Says where the file goes.</summary>
    public OUR_SHARING_MANAGER sharing_manager = null!;

    STATE current_state = STATE.INVALID;
    string image_path = "";
    bool ever_inited;

    public enum STATE
    {
        INITED,
        CAPTURING,
        FINISHED,
        INVALID,
    }

    /// <summary>Begins. Once is enough until the object is shown again.</summary>
    public void init()
    {
        if (ever_inited)
            return;

        Node.SetActive(true);
        init_body();
        current_state = STATE.INITED;
        ever_inited = true;
    }

    public bool is_sharing_image_ready() => ever_inited && current_state == STATE.FINISHED;

    public string get_image_path() => image_path;

    /// <summary>The last chance to fill in what is to be seen.</summary>
    protected virtual void init_body()
    {
    }

    protected override void OnEnabled()
    {
        current_state = STATE.INVALID;
        UTILITIES.hide_object(render_camera);
        ever_inited = false;
    }

    protected override void OnStep()
    {
        if (current_state == STATE.CAPTURING)
            World.MainThread.Forget(capture());
        else if (current_state == STATE.INITED)
            current_state = STATE.CAPTURING;
    }

    async Task capture()
    {
        UTILITIES.show_object(render_camera);
        var capture = SCREEN_CAPTURE.capture(Placement, render_camera);
        UTILITIES.hide_object(render_camera);
        UTILITIES.hide_object(this);

        if (await capture is not { } picture)
            return;

        image_path = sharing_manager.save_picture(picture);
        current_state = STATE.FINISHED;
    }
}
