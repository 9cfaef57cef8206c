using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Kelvo.Engine.Hosts.Window;

/// <summary>
/// What is seen where a window has just grown and no picture has come yet. With X11 that is whatever lay there, mostly
/// white, unless the window has a colour of its own. Other systems have none but what is drawn.
/// </summary>
static unsafe partial class WindowBackground
{
    const nuint BackgroundPixel = 1 << 1;
    const nuint BitGravity = 1 << 4;
    const int UpperLeftCorner = 1;

    public static void Set(SDL_Window* window, SKColor colour)
    {
        var properties = SDL_GetWindowProperties(window);
        var display = SDL_GetPointerProperty(properties, SDL_PROP_WINDOW_X11_DISPLAY_POINTER, 0);
        if (display == 0)
            return;

        // The last picture stays where it is instead of being wiped away with every change of the size.
        var attributes = new Attributes { BackgroundPixel = (uint)colour, BitGravity = UpperLeftCorner };
        var number = (nuint)SDL_GetNumberProperty(properties, SDL_PROP_WINDOW_X11_WINDOW_NUMBER, 0);
        ChangeAttributes(display, number, BackgroundPixel | BitGravity, &attributes);
    }

    [LibraryImport("libX11.so.6", EntryPoint = "XChangeWindowAttributes")]
    private static partial int ChangeAttributes(nint display, nuint window, nuint which, Attributes* attributes);

    /// <summary>The first of them; the others are not asked for.</summary>
    [StructLayout(LayoutKind.Sequential)]
    struct Attributes
    {
        public nuint BackgroundPixmap;
        public nuint BackgroundPixel;
        public nuint BorderPixmap;
        public nuint BorderPixel;
        public int BitGravity;
    }
}
