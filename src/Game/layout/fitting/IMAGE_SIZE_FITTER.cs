using System.Numerics;
using Kelvo.Engine.Drawing;

namespace Kelvo.Game;

/// <summary>Gives a rectangle the proportions of a picture that is larger than it.</summary>
public abstract class PICTURE_SIZE_FITTER : BASE_EDITOR_SCRIPT
{
    public Image? content;
    public bool width;

    /// <summary>For a picture that fits anyway.</summary>
    public int targetWidth = 600;
    public bool height;
    public int targetHeight = 600;
    public float padding;

    protected void fit(Placement rect, float imageWidth, float imageHeight)
    {
        var newWidth = width ? get_size(rect.Height, imageHeight, imageWidth, targetWidth) : rect.SizeDelta.X;
        var newHeight = height ? get_size(rect.Width, imageWidth, imageHeight, targetHeight) : rect.SizeDelta.Y;
        rect.SizeDelta = new Vector2(newWidth, newHeight);
    }

    float get_size(float room_across, float image_across, float image_along, float target)
    {
        var reductionRatio = room_across / image_across;
        return padding + (reductionRatio < 1 ? reductionRatio * image_along : target);
    }
}

/// <summary>Fits itself when it is told how large the picture is.</summary>
public class IMAGE_SIZE_FITTER : PICTURE_SIZE_FITTER
{
    /// <param name="imageWidth">In pixels, as the height.</param>
    public void image_size_fitter(int imageWidth, int imageHeight)
    {
        if (content != null)
            fit(Placement, imageWidth, imageHeight);
    }
}

/// <summary>Fits another rectangle to the picture that is shown.</summary>
public class IMAGE_SIZE_FITTER_TARGETED : PICTURE_SIZE_FITTER
{
    public Placement? targetedLayoutRect;

    public override void update_body()
    {
        if (targetedLayoutRect != null && content?.Picture is { } picture)
            fit(targetedLayoutRect, picture.Size.Width, picture.Size.Height);
    }
}
