/*
 * Writes the player's id into a label whenever the component is enabled, and on a press puts the
 * bare id on the clipboard. The press also shows an overlay and starts a countdown, which OnStep
 * runs down to hide it again.
 */
using System.Globalization;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>Shows the player's id, and copies it for whoever has to be told.</summary>
public class COPY_ID_TO_CLIPBOARD : Component
{
    const float CONFIRMATION_SECONDS = 2;

    public Label id_label = null!;
    public Node copied_confirmation_overlay = null!;
    public BASE_BUTTON button = null!;
    public string label_format = "User ID: {0}";

    float seconds_of_confirmation;

    static string user_id => BACKEND_MANAGER.get().get_user_id_string();

    public void copy_to_clipboard()
    {
        if (!BACKEND_MANAGER.get().is_ready())
            return;

        UTILITIES.show_object(copied_confirmation_overlay);
        // A further press while the overlay shows starts the full two seconds anew.
        seconds_of_confirmation = CONFIRMATION_SECONDS;
        World.Host.Clipboard = user_id;
    }

    protected override void OnEnabled()
    {
        UTILITIES.hide_object(copied_confirmation_overlay);
        // user_id asks the manager, so it is read only where that is valid.
        id_label.Text = BACKEND_MANAGER.is_valid ? string.Format(CultureInfo.CurrentCulture, label_format, user_id) : "";
        button.Click.Listen(this, copy_to_clipboard);
    }

    protected override void OnStep()
    {
        if (UTILITIES.timer_done(ref seconds_of_confirmation))
            UTILITIES.hide_object(copied_confirmation_overlay);
    }
}
