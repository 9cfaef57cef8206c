using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Kelvo.Engine.Drawing;
using Kelvo.Engine.Drawing.Pictures;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Kelvo.Engine.Hosts.Window;

/// <summary>The one window of the program.</summary>
public sealed unsafe class GameWindow : IDisposable
{
    const int IconSize = 128;
    const float DotsAtNormalScale = 96;

    // A hair below 9:21, which whole pixels can't always keep. In a narrower window the stages would end below its edge.
    const float NarrowestShape = .427f;

    // With this number the library marks what it sends while the player holds the window.
    const int IsHeld = 1;

    readonly WindowSettings settings;
    readonly SDL_Window* window;
    readonly GCHandle self;
    WindowSurface surface;
    FramePainter? painter;
    World? world;

    // Hidden until there is something to see in it.
    bool isShown;

    /// <exception cref="PlatformNotSupportedException">This machine can show no window; the message says why.</exception>
    public GameWindow(WindowSettings settings)
    {
        this.settings = settings;
        LargeBlocks.GiveBackAtOnce();

        // With it, window managers that look at each press first make two of a very short click.
        SDL_SetHint("SDL_VIDEO_X11_XINPUT2"u8, "0"u8);
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO))
            throw new PlatformNotSupportedException($"There is no screen to draw on: {SDL_GetError()}");

        // Whoever closes the window can be asked. Without this the system seems to end the program in the same moment.
        SDL_SetHint(SDL_HINT_QUIT_ON_LAST_WINDOW_CLOSE, "0");

        // A press that brings the window to the front is meant for what it hits.
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1");

        // These would otherwise show pictures from memory through an OpenGL of their own: slow, and with X11 all black.
        if (SDL_GetCurrentVideoDriver() is "x11" or "offscreen" or "windows")
            SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0");
        var (width, height) = settings.Size ?? SizeForScreen();
        window = Open(width, height, SDL_WindowFlags.SDL_WINDOW_OPENGL);
        surface = (window == null || settings.Drawing == WindowDrawing.Software
            ? null
            : OpenGlSurface.TryMake(window, acceptsImitation: settings.Drawing == WindowDrawing.OpenGl))!;
        if (surface == null)
        {
            // A window that was made for OpenGL cannot be drawn on without it.
            SDL_DestroyWindow(window);
            window = Open(width, height, 0);
            if (window == null)
                throw new PlatformNotSupportedException($"The window cannot be opened: {SDL_GetError()}");
            surface = new SoftwareSurface(window);
        }

        WindowBackground.Set(window, settings.Background);
        SDL_SetWindowMinimumSize(window, 270, 480);
        SDL_SetWindowAspectRatio(window, NarrowestShape, 0);
        SDL_StartTextInput(window);
        self = GCHandle.Alloc(this);
        SDL_AddEventWatch(&DrawWhileResized, GCHandle.ToIntPtr(self));
        if (OperatingSystem.IsWindows())
            WindowsSession.Follow(window, GCHandle.ToIntPtr(self));
    }

    public SKSizeI Size
    {
        get
        {
            int width, height;
            SDL_GetWindowSizeInPixels(window, &width, &height);
            return new SKSizeI(width, height);
        }
    }

    /// <summary>Goes on with the game while the player holds the window by its frame: some systems stop the program's own loop then.</summary>
    internal Action? WhileHeld { get; set; }

    /// <summary>Finishes the game, where the system waits for no longer than this takes.</summary>
    internal Action? WhenSessionEnds { get; set; }

    bool IsFullScreen => (SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) != 0;

    bool IsMinimised => (SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_MINIMIZED) != 0;

    /// <summary>Draws this world from now on.</summary>
    public void Show(World shown)
    {
        world = shown;
        painter = new FramePainter(shown, surface.Make);
        var size = Size;
        shown.Screen.Resize(size.Width, size.Height);
        MeasureDots(shown.Screen);
    }

    public void SetIcon(Picture picture)
    {
        using var bitmap = new SKBitmap(new SKImageInfo(IconSize, IconSize, SKColorType.Bgra8888, SKAlphaType.Unpremul));
        using (var painted = SKSurface.Create(new SKImageInfo(IconSize, IconSize)))
        {
            picture.Draw(painted.Canvas, SKRect.Create(IconSize, IconSize));
            painted.ReadPixels(bitmap.Info, bitmap.GetPixels(), bitmap.RowBytes, 0, 0);
        }

        var icon = SDL_CreateSurfaceFrom(IconSize, IconSize, SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888, bitmap.GetPixels(), bitmap.RowBytes);
        SDL_SetWindowIcon(window, icon);
        SDL_DestroySurface(icon);
    }

    /// <summary>Tells the player something in a box of the system, for when the game itself can't.</summary>
    public static void Tell(string title, string message)
    {
        if (!SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, MessageLines.Wrap(message), null))
            Console.Error.WriteLine(message);
    }

    /// <summary>Brings the window to the front, also from the task bar.</summary>
    public void Raise()
    {
        if (IsMinimised)
            SDL_RestoreWindow(window);
        SDL_RaiseWindow(window);
    }

    /// <summary>What has happened since the last call. F11 is used up here.</summary>
    internal void ReadEvents(DesktopHost host)
    {
        SDL_Event happened;
        while (SDL_PollEvent(&happened))
        {
            if (happened.Type == SDL_EventType.SDL_EVENT_WINDOW_DISPLAY_SCALE_CHANGED && world != null)
                MeasureDots(world.Screen);

            var read = EventReader.Read(happened, window, SDL_GetWindowPixelDensity(window));
            if (read is KeyPressed { Key: Key.F11, IsRepeat: false })
                SDL_SetWindowFullscreen(window, !IsFullScreen);
            else if (read != null)
                host.Events.Add(read);
        }
    }

    /// <summary>Draws what has changed; a still screen costs nothing.</summary>
    public void Draw()
    {
        if (painter is not { NeedsPicture: true } || IsMinimised)
            return;

        var changed = painter.Draw();
        if (!changed.IsEmpty)
            surface.Show(painter.Surface, changed);
        if (!isShown)
            SDL_ShowWindow(window);
        isShown = true;
    }

    public void Dispose()
    {
        SDL_RemoveEventWatch(&DrawWhileResized, GCHandle.ToIntPtr(self));
        self.Free();
        painter?.Dispose();
        surface.Dispose();
        SDL_DestroyWindow(window);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
    }

    void MeasureDots(Screen screen) => screen.DotsPerInch = DotsAtNormalScale * SDL_GetWindowDisplayScale(window);

    SDL_Window* Open(int width, int height, SDL_WindowFlags drawing) => SDL_CreateWindow(
        settings.Title, width, height,
        SDL_WindowFlags.SDL_WINDOW_HIDDEN | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY | drawing);

    /// <summary>Upright, and as high as fits comfortably between the system's bars.</summary>
    static (int Width, int Height) SizeForScreen()
    {
        SDL_Rect free;
        if (!SDL_GetDisplayUsableBounds(SDL_GetPrimaryDisplay(), &free) || free.h < 100)
            return (576, 1024);

        var height = Math.Min(free.h * .92f, free.w * .92f * Screen.CanvasHeight / Screen.NarrowestCanvas);
        return ((int)(height * Screen.NarrowestCanvas / Screen.CanvasHeight), (int)height);
    }

    // While a player drags the window's edge, some systems stop the program's own loop and only call this.
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static SDLBool DrawWhileResized(nint handle, SDL_Event* happened)
    {
        if (happened->Type == SDL_EventType.SDL_EVENT_WINDOW_EXPOSED && GCHandle.FromIntPtr(handle).Target is GameWindow { world: { } shown } window)
        {
            var size = window.Size;
            if (size.Width != shown.Screen.WindowWidth || size.Height != shown.Screen.WindowHeight)
            {
                shown.Screen.Resize(size.Width, size.Height);
                shown.MarkChanged();
            }

            window.painter!.ShowAgain();
            if (happened->window.data1 == IsHeld)
                window.WhileHeld?.Invoke();
            window.Draw();
        }

        return true;
    }
}
