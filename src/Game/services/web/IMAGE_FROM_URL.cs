using Kelvo.Engine.Drawing;
using Kelvo.Engine.Drawing.Pictures;
using SkiaSharp;

namespace Kelvo.Game;

/// <summary>Shows a picture from the web on the image beside it. Until it has come, the image is black.</summary>
public class IMAGE_FROM_URL : Component
{
    string url = "";
    Node? loading_icon;
    bool is_downloading;
    Image image = null!;
    Picture? first_picture;
    Picture? downloaded_picture;

    /// <param name="new_loading_icon">Shown while the picture is on its way. If it never comes, that stays.</param>
    public void init(string new_url, Node? new_loading_icon = null)
    {
        (url, loading_icon) = (new_url, new_loading_icon);
        is_downloading = false;
        destroy_downloaded_picture();
        image.Picture = first_picture;
        image.Tint = SKColors.Black;
        load_from_url();
    }

    [Cheat("Reset Download")]
    public void cheat_reset_download() => init("");

    protected override void OnCreated()
    {
        image = Node.Get<Image>()!;
        first_picture = image.Picture;
    }

    protected override void OnEnabled() => load_from_url();

    protected override void OnDisabled() => init("");

    protected override void OnDestroyed() => destroy_downloaded_picture();

    void load_from_url()
    {
        if (url == "" || !IsActiveAndEnabled || is_downloading || downloaded_picture != null)
            return;

        is_downloading = true;
        loading_icon?.SetActive(true);
        var asked_url = url;
        UTILITIES.load_sprite_from_url(url, picture =>
        {
            // Another one may have been asked for since, or nobody looks any more.
            if (IsAlive && is_downloading && asked_url == url)
                show(picture);
            else
                picture.Destroy();
        });
    }

    void show(Picture picture)
    {
        is_downloading = false;
        image.Picture = downloaded_picture = picture;
        image.Tint = SKColors.White;
        loading_icon?.SetActive(false);
    }

    void destroy_downloaded_picture()
    {
        downloaded_picture?.Destroy();
        downloaded_picture = null;
    }
}
