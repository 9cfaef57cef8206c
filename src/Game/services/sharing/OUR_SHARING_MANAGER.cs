using System.Collections;
using Kelvo.Engine.Files;

namespace Kelvo.Game;

/// <summary>Gives the player something to show to others: a text in the clipboard, a picture in the game's picture folder, which opens.</summary>
public class OUR_SHARING_MANAGER : Component
{
    const string SCREENSHOT_SUFFIX = ".jpg";
    const string SHARE_EVENT = "af_share";

    /// <param name="rect_transform">What to show of the screen; all of it if there is none.</param>
    /// <param name="finished_callback">Called when the picture has been saved.</param>
    public void show_sharing_dialog_for_screen_capture(string body, Placement? rect_transform = null, Action? finished_callback = null) =>
        StartRoutine(capture_and_share(body, rect_transform, finished_callback));

    /// <param name="picture_path">From <see cref="save_picture"/>.</param>
    public void show_sharing_dialog_for_scene_capture(string picture_path, string body) => share_body(body, picture_path);

    public void show_sharing_dialog_for_text(string message) => share_body(message);

    /// <param name="picture">A JPEG file.</param>
    /// <returns>Where it lies now.</returns>
    public string save_picture(byte[] picture)
    {
        var path = get_screenshot_file_path();
        SafeFile.Write(path, picture, durable: false);
        return path;
    }

    /// <summary>For a new picture. No other one is there yet.</summary>
    public string get_screenshot_file_path()
    {
        var name = $"{UTILITIES.app_name}{BASE_UTILITIES.get_current_epoch()}";
        var path = get_path(name);

        for (var number = 2; File.Exists(path); number++)
            path = get_path($"{name}-{number}");

        return path;
    }

    IEnumerator capture_and_share(string body, Placement? rect_transform, Action? finished_callback)
    {
        // What has changed in this frame is drawn after it.
        yield return null;

        var capture = SCREEN_CAPTURE.capture(rect_transform);
        yield return capture;

        if (capture.Result is not { } picture)
            yield break;

        var path = save_picture(picture);
        finished_callback?.Invoke();
        APPSFLYER_MANAGER.log_event(SHARE_EVENT);
        share_body(body, path);
    }

    string get_path(string name) => Path.Combine(World.Host.PictureFolder, name + SCREENSHOT_SUFFIX);

    void share_body(string body, string picture_path = "")
    {
        if (body != "")
            World.Host.Clipboard = body;

        if (picture_path != "")
            World.Host.OpenPictureFolder();
    }
}
