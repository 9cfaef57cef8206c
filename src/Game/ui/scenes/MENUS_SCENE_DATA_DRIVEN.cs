using Kelvo.Engine.Drawing;
using Kelvo.Engine.Drawing.Pictures;
using Kelvo.Engine.Files;

namespace Kelvo.Game;

/// <summary>A scene of menu screens: it may begin with a splash picture, and its screens say where the player wants to go.</summary>
public abstract class MENUS_SCENE_DATA_DRIVEN : BASE_SCENE_DATA_DRIVEN
{
    public Image? splash_screen_image;

    [NameOf(typeof(Picture))]
    public string splash_sprite_resource_path = "";

    static readonly SHARED<int> num_times_awake = new();

    public void show_splash()
    {
        if (splash_screen_image == null)
            return;

        UTILITIES.show_object(splash_screen_image);

        if (splash_sprite_resource_path != "")
            splash_screen_image.Picture = World.Pictures.Find(splash_sprite_resource_path);
    }

    public void hide_splash()
    {
        if (splash_screen_image == null)
            return;

        UTILITIES.hide_object(splash_screen_image);
        unload_splash_screen();
    }

    /// <summary>The first such scene since the game was started.</summary>
    protected virtual void awake_first_time() => show_splash();

    protected virtual void awake_any_other_time() => UTILITIES.hide_object_if_not_null(splash_screen_image);

    protected virtual void unload_splash_screen()
    {
        if (splash_sprite_resource_path != "")
            splash_screen_image!.Picture = null;
    }

    protected virtual bool should_hide_splash_screen() => true;

    /// <summary>A screen has gone, and the player wants to get to this state.</summary>
    protected virtual void move_to_next_state(MENUS_SCENE.STATE new_next_state)
    {
    }

    protected override void loading_scene_finished()
    {
        base.loading_scene_finished();

        if (should_hide_splash_screen())
            hide_splash();
    }

    protected override void scene_data_driven_awake()
    {
        base.scene_data_driven_awake();

        if (num_times_awake.value == 0)
            awake_first_time();
        else
            awake_any_other_time();

        num_times_awake.value++;
    }

    protected override void scene_data_driven_onenable() => MENU_SCREEN.menu_screen_button_pressed_delegate.listen(this, move_to_next_state);
}
