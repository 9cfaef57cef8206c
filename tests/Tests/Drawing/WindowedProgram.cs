/*
 * Opens a real window, lets a script inside the scene drive it, and prints what the display shows.
 * Run builds a canvas with a button, attaches Script to that button and hands control to the frame
 * loop. Script reads one pixel of the display's file on each step; once the expected colour is
 * there it prints it and pushes SDL events, a click for red and a close request for lime.
 * "finished" comes from the hook that runs before leaving, "closed" only after the loop has
 * returned.
 */
using Kelvo.Engine;
using Kelvo.Engine.Controls;
using Kelvo.Engine.Drawing;
using Kelvo.Engine.Files;
using Kelvo.Engine.Hosts.Window;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Kelvo.Tests.Drawing;

/// <summary>
/// Runs in a process of its own, on a virtual display: a red window that turns green when it is clicked and then
/// closes. Says on the way what the display shows.
/// </summary>
static class WindowedProgram
{
    public const string Command = "window";

    public static void Run(string drawing, string displayFile)
    {
        var host = new DesktopHost(Path.GetTempPath());
        using var window = new GameWindow(new WindowSettings("Test", (360, 640), Enum.Parse<WindowDrawing>(drawing)));
        var world = new World(host, new AssetFolder("none"));
        window.Show(world);
        var screen = new Node(world, "screen");
        screen.Add<Canvas>();
        var button = new Node(world, "button", screen);
        button.Placement.Stretch();
        var light = button.Add(new DrawnWorld.Patch { Colour = SKColors.Red, IsHitTestable = true });
        button.Add<Button>().Click.Add(() => light.Colour = SKColors.Lime);
        button.Add(new Script(displayFile));
        screen.MoveTo(world.Scenes.Active);
        world.Application.BeforeLeaving(() =>
        {
            Console.WriteLine("finished");
            return Task.CompletedTask;
        });

        new FrameLoop(world, host, window).Run();
        Console.WriteLine("closed");
    }

    sealed class Script(string displayFile) : Component
    {
        SKColor expected = SKColors.Red;

        protected override void OnStep()
        {
            // Another colour just ends this step and the next one reads again, so the script waits
            // for the picture however many frames it takes.
            if (ReadDisplay(displayFile) != expected)
                return;

            Console.WriteLine(expected);
            if (expected == SKColors.Red)
                Click();
            else
                Push(SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED);
            // After lime the script expects a colour whose alpha is 0. ReadDisplay sets alpha to
            // 255, so nothing matches again and closing is requested once.
            expected = expected == SKColors.Red ? SKColors.Lime : default;
        }

        static void Click()
        {
            Push(SDL_EventType.SDL_EVENT_MOUSE_MOTION);
            Push(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN);
            Push(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP);
        }

        static unsafe void Push(SDL_EventType type)
        {
            var happened = new SDL_Event { type = (uint)type };
            // The point is the middle of the 360 by 640 window. Motion and button events keep it
            // in different fields of SDL_Event; a close request needs none.
            if (type == SDL_EventType.SDL_EVENT_MOUSE_MOTION)
                (happened.motion.x, happened.motion.y) = (180, 320);
            else if (type != SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED)
                (happened.button.x, happened.button.y, happened.button.button) = (180, 320, 1);
            SDL_PushEvent(&happened);
        }

        /// <summary>
        /// The display keeps its picture in a file: a head, a table of colours, then rows of pixels. The pointer is drawn
        /// into its middle.
        /// </summary>
        static SKColor ReadDisplay(string file)
        {
            using var stream = new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
            using var reader = new BinaryReader(stream);
            var head = new uint[25];
            // The head is big-endian and BinaryReader reads little-endian, so the bytes of each
            // number are turned round.
            for (var i = 0; i < head.Length; i++)
                head[i] = System.Buffers.Binary.BinaryPrimitives.ReverseEndianness(reader.ReadUInt32());
            var (headSize, width, height, rowSize, colours) = (head[0], head[4], head[5], head[12], head[19]);
            // Dividing first keeps the offset on a whole row and pixel, a quarter down and a third
            // across, clear of the pointer. In a picture of 360 by 640 that is row 160 and byte
            // 480 within it.
            stream.Position = headSize + colours * 12 + height / 4 * rowSize + width / 3 * 4;
            return new SKColor(reader.ReadUInt32() | 0xFF000000);
        }
    }
}
