using Kelvo.Engine.Drawing.Pictures;
using SkiaSharp;

namespace Kelvo.Engine.Drawing;

/// <summary>Draws a world's pictures: for a window, or for whoever asks for one.</summary>
public sealed class FramePainter : IDisposable
{
    // Blurred pictures show no detail, so they are made this many times smaller.
    const int BlurReduction = 4;

    readonly World world;
    readonly Func<SKImageInfo, SKSurface> makeSurface;
    readonly DrawList list;
    readonly KeptBitmaps bitmaps;
    readonly Layer front;
    readonly Layer behindBlur;
    SKImage? blurred;
    float blurredBy;
    long drawnChange = -1;

    /// <param name="makeSurface">Where to draw; ordinary memory if not given.</param>
    public FramePainter(World world, Func<SKImageInfo, SKSurface>? makeSurface = null)
    {
        this.world = world;
        this.makeSurface = makeSurface ?? SKSurface.Create;
        list = world.DrawList;
        bitmaps = new KeptBitmaps();
        front = new Layer(bitmaps);
        behindBlur = new Layer(bitmaps);
        world.Painter = this;
    }

    /// <summary>The last picture. It is kept from one to the next.</summary>
    public SKSurface Surface => front.Surface ?? throw new InvalidOperationException("Nothing has been drawn yet");

    /// <summary>Something may look different from the last picture.</summary>
    public bool NeedsPicture => drawnChange != world.ChangeCount || !front.IsSettled;

    /// <summary>Draws what has changed since the last picture, and says where that was; nothing for a still screen.</summary>
    /// <param name="patient">For single pictures: all is sharp, however long it takes.</param>
    public ReadOnlySpan<SKRectI> Draw(bool patient = false)
    {
        if (!NeedsPicture)
            return [];

        drawnChange = world.ChangeCount;
        list.Refresh();
        bitmaps.BeginPicture();
        var size = new SKSizeI(world.Screen.WindowWidth, world.Screen.WindowHeight);
        bitmaps.Limit = Math.Max(64L << 20, 16L * size.Width * size.Height * 4);
        var scale = world.Screen.PixelsPerUnit;
        var groups = list.Groups;
        var blurFrom = FindBlur(groups);
        front.Resize(size, makeSurface);
        front.SetBackdrop(blurFrom > 0 ? DrawBlurred(groups[..blurFrom], size, groups[blurFrom].Blur * scale, patient) : null);
        front.Draw(groups[blurFrom..], scale, patient);
        bitmaps.EndPicture();
        return front.Damage.Parts;
    }

    /// <summary>The last picture was lost on its way to the screen: the next one counts as new everywhere.</summary>
    public void ShowAgain()
    {
        front.DrawAllAnew();
        drawnChange = -1;
    }

    /// <summary>The whole picture as it is now, sharp.</summary>
    public SKImage TakePicture()
    {
        do
            Draw(patient: true);
        while (!front.IsSettled);
        return Copy(Surface, Surface.Canvas.DeviceClipBounds);
    }

    /// <summary>The game's part of the last picture; none before there is one.</summary>
    internal Picture? CopyGame() => front.Surface == null ? null : CopyGame(front.Surface);

    /// <summary>The same part as one camera alone draws it now. The player sees nothing of that.</summary>
    internal Picture CopyGame(Camera camera)
    {
        list.Refresh();
        bitmaps.BeginPicture();
        using var layer = new Layer(bitmaps);
        layer.Resize(new SKSizeI(world.Screen.WindowWidth, world.Screen.WindowHeight), SKSurface.Create);
        layer.Draw(list.Groups.ToArray().Where(group => group.Camera == camera).ToArray(), world.Screen.PixelsPerUnit, patient: true);
        bitmaps.EndPicture();
        return CopyGame(layer.Surface!);
    }

    public void Dispose()
    {
        if (world.Painter == this)
            world.Painter = null;
        front.Dispose();
        behindBlur.Dispose();
        bitmaps.Dispose();
        blurred?.Dispose();
    }

    Picture CopyGame(SKSurface surface)
    {
        var (screen, shown) = (world.Screen, surface.Canvas.DeviceClipBounds);
        var (left, top) = ((shown.Width - screen.Width) / 2, (shown.Height - screen.Height) / 2);
        return Picture.FromImage(Copy(surface, SKRectI.Create(left, top, screen.Width, screen.Height)));
    }

    // No snapshot: two of a surface that hasn't changed are one, and whoever disposes of it takes it from the other.
    static SKImage Copy(SKSurface surface, SKRectI part)
    {
        using var copy = new SKBitmap(part.Width, part.Height, SKColorType.Bgra8888, SKAlphaType.Premul);
        surface.ReadPixels(copy.Info, copy.GetPixels(), copy.RowBytes, part.Left, part.Top);
        copy.SetImmutable();
        return SKImage.FromBitmap(copy);
    }

    static int FindBlur(ReadOnlySpan<DrawGroup> groups)
    {
        for (var i = groups.Length - 1; i > 0; i--)
        {
            if (groups[i].Blur > 0)
                return i;
        }

        return 0;
    }

    SKImage DrawBlurred(ReadOnlySpan<DrawGroup> groups, SKSizeI size, float strength, bool patient)
    {
        behindBlur.Resize(size, makeSurface);
        behindBlur.Draw(groups, world.Screen.PixelsPerUnit, patient);
        if (blurred != null && behindBlur.Damage.IsEmpty && blurredBy == strength)
            return blurred;

        blurred?.Dispose();
        blurredBy = strength;
        return blurred = Blur(behindBlur.Surface!, size, strength);
    }

    SKImage Blur(SKSurface sharp, SKSizeI size, float strength)
    {
        using var small = makeSurface(new SKImageInfo(
            Math.Max(1, size.Width / BlurReduction), Math.Max(1, size.Height / BlurReduction), SKColorType.Bgra8888, SKAlphaType.Premul));
        using var image = sharp.Snapshot();
        using var blur = SKImageFilter.CreateBlur(strength / BlurReduction, strength / BlurReduction, SKShaderTileMode.Clamp);
        using var paint = new SKPaint { ImageFilter = blur };
        small.Canvas.DrawImage(image, small.Canvas.DeviceClipBounds, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Nearest), paint);
        return small.Snapshot();
    }
}
