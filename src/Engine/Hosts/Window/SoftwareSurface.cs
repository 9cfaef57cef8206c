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
        {
            var parts = new SDL_Rect[changed.Length];
            for (var i = 0; i < parts.Length; i++)
                parts[i] = new SDL_Rect { x = changed[i].Left, y = changed[i].Top, w = changed[i].Width, h = changed[i].Height };
            fixed (SDL_Rect* first = parts)
            {
                for (var i = 0; i < parts.Length; i++)
                {
                    var place = first[i];
                    SDL_BlitSurface(source, first + i, target, &place);
                }

                SDL_UpdateWindowSurfaceRects(window, first, parts.Length);
            }
        }

        SDL_DestroySurface(source);
    }

    public override void Dispose() => SDL_DestroyWindowSurface(window);
}
