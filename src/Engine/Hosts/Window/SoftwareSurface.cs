using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Kelvo.Engine.Hosts.Window;

/// <summary>Draws in ordinary memory and copies what changed to the window.</summary>
sealed unsafe class SoftwareSurface(SDL_Window* window) : WindowSurface
{
    public override SKSurface Make(SKImageInfo info) => SKSurface.Create(info);

    public override void Show(SKSurface picture, ReadOnlySpan<SKRectI> changed)
    {
        using var pixels = picture.PeekPixels();
        var source = SDL_CreateSurfaceFrom(pixels.Width, pixels.Height, SDL_PixelFormat.SDL_PIXELFORMAT_XRGB8888, pixels.GetPixels(), pixels.RowBytes);
        var target = SDL_GetWindowSurface(window);
        if (source != null && target != null)
            Copy(source, target, changed);
        SDL_DestroySurface(source);
    }

    public override void Dispose() => SDL_DestroyWindowSurface(window);

    void Copy(SDL_Surface* source, SDL_Surface* target, ReadOnlySpan<SKRectI> changed)
    {
        // The window may have shrunk since the picture was drawn, and X11 ends a program that draws beyond its edge.
        var whole = SKRectI.Create(target->w, target->h);
        var places = stackalloc SDL_Rect[changed.Length];
        var count = 0;
        foreach (var part in changed)
        {
            var seen = SKRectI.Intersect(part, whole);
            if (seen.IsEmpty)
                continue;

            var place = new SDL_Rect { x = seen.Left, y = seen.Top, w = seen.Width, h = seen.Height };
            places[count++] = place;
            SDL_BlitSurface(source, &place, target, &place);
        }

        if (count > 0)
            SDL_UpdateWindowSurfaceRects(window, places, count);
    }
}
