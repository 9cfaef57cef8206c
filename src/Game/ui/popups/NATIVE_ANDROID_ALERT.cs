namespace Kelvo.Game;

/// <summary>A message above everything else, whatever scene there is. A new one takes the place of the last.</summary>
public static class NATIVE_ANDROID_ALERT
{
    static readonly SHARED<ALERT_POPUP?> popup = new();

    public static void show(string message, bool with_button, Action? ok_callback = null, Action? cancel_callback = null)
    {
        if (!popup.is_valid)
        {
            var node = ENGINE.world.Files.Create("Alert");
            UTILITIES.set_dont_destroy_on_load(node);
            popup.value = node.GetBelow<ALERT_POPUP>(alsoInactive: true);
        }

        popup.obj.show_message(message, with_button, ok_callback, cancel_callback);
    }

    public static void hide()
    {
        if (popup.is_valid)
            popup.obj.hide();
    }
}
