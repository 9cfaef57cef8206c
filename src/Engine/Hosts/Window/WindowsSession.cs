using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Runtime.Versioning;
using SDL;
using static SDL.SDL3;

namespace Kelvo.Engine.Hosts.Window;

/// <summary>Windows tells nobody but the window that the session ends, and ends the program as soon as the window has answered.</summary>
[SupportedOSPlatform("windows")]
static unsafe partial class WindowsSession
{
    const uint SessionEnds = 0x16;

    /// <param name="handle">Of the <see cref="GameWindow"/> that is to be told.</param>
    public static void Follow(SDL_Window* window, nint handle)
    {
        var number = SDL_GetPointerProperty(SDL_GetWindowProperties(window), SDL_PROP_WINDOW_WIN32_HWND_POINTER, 0);
        SetWindowSubclass(number, &Answer, 0, handle);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvStdcall)])]
    static nint Answer(nint number, uint message, nint isCertain, nint details, nuint id, nint handle)
    {
        if (message == SessionEnds && isCertain != 0)
            (GCHandle.FromIntPtr(handle).Target as GameWindow)?.WhenSessionEnds?.Invoke();
        return DefSubclassProc(number, message, isCertain, details);
    }

    [LibraryImport("comctl32")]
    private static partial int SetWindowSubclass(nint number, delegate* unmanaged[Stdcall]<nint, uint, nint, nint, nuint, nint, nint> answer, nuint id, nint handle);

    [LibraryImport("comctl32")]
    private static partial nint DefSubclassProc(nint number, uint message, nint first, nint second);
}
