using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Kelvo.Engine.Hosts.Window;

/// <summary>Draws with the graphics card.</summary>
sealed unsafe class OpenGlSurface : WindowSurface
{
    const uint Rgba8 = 0x8058;
    const uint Renderer = 0x1F01;

    // The bitmaps of a large screen must stay on the card, or each picture brings them there anew.
    const long CardMemory = 512L << 20;

    readonly SDL_Window* window;
    readonly SDL_GLContextState* state;
    readonly GRContext context;
    GRBackendRenderTarget? target;
    SKSurface? screen;

    OpenGlSurface(SDL_Window* window, SDL_GLContextState* state, GRContext context)
    {
        this.window = window;
        this.state = state;
        this.context = context;
    }

    /// <summary>None where there is no OpenGL, or only one that the processor imitates: drawing without it is faster then.</summary>
    public static OpenGlSurface? TryMake(SDL_Window* window, bool acceptsImitation)
    {
        var state = SDL_GL_CreateContext(window);
        if (state == null)
            return null;

        if (acceptsImitation || !IsImitation())
        {
            // Asked for names of this kind, X11 answers with functions that do not exist, and the library calls them.
            using var functions = GRGlInterface.Create(name => name.StartsWith("egl", StringComparison.Ordinal) ? 0 : SDL_GL_GetProcAddress(name));
            if (functions != null && GRContext.CreateGl(functions) is { } context)
            {
                SDL_GL_SetSwapInterval(1);
                context.SetResourceCacheLimit(CardMemory);
                return new OpenGlSurface(window, state, context);
            }
        }

        SDL_GL_DestroyContext(state);
        return null;
    }

    public override SKSurface Make(SKImageInfo info) => SKSurface.Create(context, budgeted: false, info);

    public override void Show(SKSurface picture, ReadOnlySpan<SKRectI> changed)
    {
        int width, height;
        SDL_GetWindowSizeInPixels(window, &width, &height);
        if (target == null || target.Width != width || target.Height != height)
            MakeScreen(width, height);
        if (screen == null)
            return;

        // What the window held before is lost with each picture, so all of it is copied.
        screen.Canvas.Clear(SKColors.Black);
        picture.Draw(screen.Canvas, 0, 0, null);
        context.Flush();
        SDL_GL_SwapWindow(window);
    }

    public override void Dispose()
    {
        screen?.Dispose();
        target?.Dispose();
        context.Dispose();
        SDL_GL_DestroyContext(state);
    }

    static bool IsImitation()
    {
        var read = (delegate* unmanaged[Cdecl]<uint, byte*>)SDL_GL_GetProcAddress("glGetString");
        var name = read == null ? "" : new string((sbyte*)read(Renderer));
        return name == "" || name.Contains("llvmpipe") || name.Contains("softpipe") || name.Contains("SwiftShader") || name.Contains("GDI Generic");
    }

    void MakeScreen(int width, int height)
    {
        screen?.Dispose();
        target?.Dispose();
        target = new GRBackendRenderTarget(width, height, 0, 8, new GRGlFramebufferInfo(0, Rgba8));
        screen = SKSurface.Create(context, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
    }
}
