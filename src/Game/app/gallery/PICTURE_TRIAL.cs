using Kelvo.Engine.Drawing;
using Kelvo.Engine.Drawing.Pictures;

namespace Kelvo.Game;

/// <summary>Shows its pictures one after the other, and tells a fitter how large each is.</summary>
public class PICTURE_TRIAL : Component
{
    public IMAGE_SIZE_FITTER fitter = null!;
    public Image image = null!;
    public Picture[] pictures = [];

    int shown = -1;

    public void show_next()
    {
        shown = (shown + 1) % pictures.Length;
        image.Picture = pictures[shown];
        fitter.image_size_fitter((int)pictures[shown].Size.Width, (int)pictures[shown].Size.Height);
    }

    protected override void OnStarted() => show_next();
}
