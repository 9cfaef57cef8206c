/*
 * Turns the multiplier kept in the app data into a label, one of two nodes and a picture. The
 * component holds no copy, so all displays read the same number, but set_value redraws only the
 * display it is called on.
 */
using Kelvo.Engine.Drawing;
using Kelvo.Engine.Drawing.Pictures;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>Shows how many times the stake of a head-to-head the player has chosen. This device remembers it.</summary>
public class ENERGY_MULTIPLIER_DISPLAY : Component
{
    const string VALUE_FORMAT = "×{0}";

    public Label value_label = null!;
    public Node? times_one_go;
    public Node? more_than_times_one_go;
    public Image[] display_images = [];
    public Picture? more_than_times_one_sprite;

    /// <summary>Shows that there is no higher stake at present.</summary>
    public Picture? max_allowed_sprite;
    public LocalisedText? optional_max_ls;

    public void set_value(int value)
    {
        // Stored first, because update_value reads the number back from the app data.
        F2P_SAVE_MANAGER.get_app_data().set_energy_multiplier(value);
        update_value();
        F2P_SAVE_MANAGER.get().save_non_user_data();
    }

    public static int get_value() => F2P_SAVE_MANAGER.get_app_data().get_energy_multiplier();

    public void update_value()
    {
        var value = get_value();
        var is_max_allowed = BACKEND_MANAGER.get().is_max_allowed_energy_multiplier(value);

        // A value of 3 reads "×3", unless 3 is the highest allowed and optional_max_ls has a key.
        value_label.Text = is_max_allowed && optional_max_ls is { Key: not "" } max ? max.Text : string.Format(VALUE_FORMAT, value);
        times_one_go?.SetActive(value == 1);
        more_than_times_one_go?.SetActive(value > 1);

        // The limit outranks the value: if 1 is the highest allowed, max_allowed_sprite is shown
        // even at 1.
        foreach (var image in display_images)
            image.Picture = is_max_allowed ? max_allowed_sprite : more_than_times_one_sprite;
    }

    protected override void OnEnabled()
    {
        if (BACKEND_MANAGER.is_valid)
            update_value();
    }
}
