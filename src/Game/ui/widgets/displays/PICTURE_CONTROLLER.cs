using Kelvo.Engine.Drawing;
using Kelvo.Engine.Drawing.Pictures;

namespace Kelvo.Game;

/// <summary>Shows a player's picture, one of the game or from the web, and a default one until it is there.</summary>
public class PICTURE_CONTROLLER : Component
{
    const string ASSET_PREFIX = "asset:";

    /// <summary>The one that the scene shows if none is set.</summary>
    public Picture? default_profile_picture;

    /// <summary>The one beside it if a scene sets none.</summary>
    public Image? image_component;

    /// <summary>Behind the face. Each prowler has its own.</summary>
    public Image? light;

    string picture_url = "";
    Picture? loaded_picture;
    Picture? default_light;

    public void set_picture_with_url(string url)
    {
        if (url == "")
        {
            reset_to_default();
            return;
        }

        if (url == picture_url)
            return;

        reset_to_default();
        picture_url = url;
        update_picture();
    }

    public void update_picture()
    {
        if (loaded_picture != null)
            show(loaded_picture);
        else if (picture_url == "")
            reset_to_default();
        else if (picture_url.StartsWith(ASSET_PREFIX, StringComparison.Ordinal))
            show_prowler(picture_url[ASSET_PREFIX.Length..]);
        else
            load(picture_url);
    }

    public void reset_to_default()
    {
        show_default_picture();
        destroy_loaded_picture();
        picture_url = "";
    }

    public void show_default_picture()
    {
        default_profile_picture ??= get_image()?.Picture;
        show(default_profile_picture);
        default_light ??= light?.Picture;
        light?.Picture = default_light;
    }

    protected override void OnEnabled() => update_picture();

    protected override void OnDestroyed() => destroy_loaded_picture();

    void load(string url) => UTILITIES.load_sprite_from_url(
        url,
        picture =>
        {
            // The row may show another player by now.
            if (!IsAlive || url != picture_url || loaded_picture != null)
            {
                picture.Destroy();
                return;
            }

            loaded_picture = picture;
            show(picture);
        },
        _ =>
        {
            if (IsAlive && url == picture_url)
                reset_to_default();
        });

    // Their pictures lie in folders of their names.
    void show_prowler(string picture)
    {
        show(World.Pictures.Find(picture));
        light?.Picture = UTILITIES.find_light_of_prowler(picture.Split('/')[^2]);
    }

    void show(Picture? picture) => get_image()?.Picture = picture;

    Image? get_image() => image_component ??= Node.Get<Image>();

    void destroy_loaded_picture()
    {
        loaded_picture?.Destroy();
        loaded_picture = null;
    }
}
