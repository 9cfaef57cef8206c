using System.Numerics;
using Kelvo.Engine;
using Kelvo.Engine.Drawing;
using Kelvo.Engine.Files;
using Kelvo.Engine.Hosts;
using SkiaSharp;

namespace Kelvo.Tests.Drawing;

/// <summary>A small world of coloured patches, one canvas unit for each pixel, and its picture.</summary>
sealed class DrawnWorld : IDisposable
{
    readonly FramePainter painter;

    public DrawnWorld()
    {
        World.Screen.Resize((int)Screen.NarrowestCanvas, (int)Screen.CanvasHeight);
        painter = new FramePainter(World);
    }

    public World World { get; } = new(new HeadlessHost("unused"), new AssetFolder("none"));

    public FramePainter Painter => painter;

    /// <summary>A root object with a canvas.</summary>
    public Node AddScreen(string name = "screen")
    {
        var root = new Node(World, name);
        root.Add<Canvas>();
        root.MoveTo(World.Scenes.Active);
        return root;
    }

    /// <param name="x">From the middle of the parent, as is <paramref name="y"/>.</param>
    public Patch AddPatch(Node parent, SKColor colour, float x = 0, float y = 0, float width = 100, float height = 100)
    {
        var node = new Node(World, colour.ToString(), parent) { Placement = { Size = new Vector2(width, height), AnchoredPosition = new Vector2(x, y) } };
        return node.Add(new Patch { Colour = colour });
    }

    /// <summary>The colour at a point, from the middle of the screen, y upwards.</summary>
    public SKColor ColourAt(float x, float y)
    {
        using var picture = painter.TakePicture();
        using var pixels = picture.PeekPixels();
        var place = World.Screen.ToWindow(new Vector2(x, y));
        return pixels.GetPixelColor((int)place.X, (int)place.Y);
    }

    public void Dispose()
    {
        painter.Dispose();
        World.Dispose();
    }

    public sealed class Patch : Visual
    {
        SKColor colour;

        public SKColor Colour { get => colour; set => RepaintIfNew(ref colour, value); }

        public int Paintings { get; private set; }

        protected override void Paint(SKCanvas canvas, SKSize size)
        {
            Paintings++;
            using var paint = new SKPaint { Color = colour };
            canvas.DrawRect(SKRect.Create(size), paint);
        }
    }
}
