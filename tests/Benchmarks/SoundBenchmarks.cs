/*
 * Measures the sound manager three ways: how long it takes to set up, how much memory it holds
 * once everything is decoded, and the delay between a press and the first audible sample.
 * TimedDevice stands in for the speakers: its own thread renders from the mixer and stores the
 * time of the first sample that is not zero. Press clears that time, raises pointer events on the
 * host and steps the world until the time is set. Music has to be stopped before the presses, or
 * it would be heard instead of the button.
 */
using System.Diagnostics;
using System.Numerics;
using Kelvo.Engine;
using Kelvo.Engine.Drawing;
using Kelvo.Engine.Files;
using Kelvo.Engine.Hosts;
using Kelvo.Engine.Sound;
using Kelvo.Game;

namespace Kelvo.Benchmarks;

/// <summary>What the sounds take from the start and from the memory, and how soon a press is heard.</summary>
static class SoundBenchmarks
{
    const int Presses = 60;
    const double FrameMilliseconds = 1000.0 / Clock.StepsPerSecond;

    public static void Run()
    {
        var folder = Directory.CreateTempSubdirectory("kelvo-benchmark-").FullName;
        Measure.Run("Finding all sounds", 20, () => MakeGame(folder));

        // A forced collection here and below leaves only what is still held, so garbage from the
        // set-ups measured before does not count.
        var before = GC.GetTotalMemory(forceFullCollection: true);
        using var device = new TimedDevice();
        var (host, world) = MakeGame(folder, device);
        KELVO_SAVE_MANAGER.init();
        SOUND_MANAGER.get().play_sting(SOUND_STYLE.MUSIC_ID.CASH_BUILDER_STING, SOUND_STYLE.MUSIC_ID.CASH_BUILDER_BED);
        // Decodes until the mixer has nothing left, so that the memory is read at its fullest.
        device.DecodeAll();
        Measure.Within("Memory of all sounds while music plays", (GC.GetTotalMemory(forceFullCollection: true) - before) / 1e6, 40, "MB");

        SOUND_MANAGER.get().stop_music();
        // Sorted, so that delays[30] of the 60 is the median and a few slow presses do not decide
        // the result.
        var delays = Enumerable.Range(0, Presses).Select(i => Press(host, world, device, i)).Order().ToArray();
        Measure.Within("From a press to its first sample", delays[Presses / 2], 30, "ms");

        world.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    static (HeadlessHost Host, World World) MakeGame(string folder, SoundOutput? device = null)
    {
        var host = new HeadlessHost(folder) { Speakers = device };
        var world = GameWorld.Make(host, AssetFolder.OfProgram());
        // The manager is set before init, which is called on whatever get returns.
        SOUND_MANAGER.set_sound_manager(new KELVO_SOUND_MANAGER());
        SOUND_MANAGER.get().init();
        return (host, world);
    }

    /// <summary>Presses a button somewhere between two frames, while the game runs in real time.</summary>
    static double Press(HeadlessHost host, World world, TimedDevice device, int number)
    {
        var node = new Node(world, "button");
        node.MoveTo(world.Scenes.Active);
        node.Add<Canvas>();
        node.Add(new Box { IsHitTestable = true });
        node.Add<BASE_BUTTON>();
        // Ten frames let the new button settle before it is pressed.
        for (var frame = 0; frame < 10; frame++)
            WaitAndStep(0);

        // Spreads the presses evenly over a frame: number 0 comes at its start, number 30 of 60
        // half a frame later.
        var pressedAfter = FrameMilliseconds * number / Presses;
        Wait(pressedAfter);
        var pressed = Stopwatch.GetTimestamp();
        // Zero means that nothing has been heard yet; it is cleared before the events are raised,
        // so an earlier sound cannot count.
        device.HeardAt = 0;
        var middle = world.Screen.ToWindow(Vector2.Zero);
        host.Raise(new PointerPressed(middle));
        host.Raise(new PointerReleased(middle));
        // Waits only for the rest of the frame, so the press does not lengthen it.
        WaitAndStep(pressedAfter);
        while (device.HeardAt == 0)
            WaitAndStep(0);

        node.Destroy();
        return Stopwatch.GetElapsedTime(pressed, device.HeardAt).TotalMilliseconds;

        void WaitAndStep(double alreadyWaited)
        {
            Wait(FrameMilliseconds - alreadyWaited);
            world.Step();
        }
    }

    static void Wait(double milliseconds)
    {
        var start = Stopwatch.GetTimestamp();
        // Sleep(0) gives up the processor without a fixed pause, so the wait ends closer to its
        // time than a sleep in milliseconds would.
        while (Stopwatch.GetElapsedTime(start).TotalMilliseconds < milliseconds)
            Thread.Sleep(0);
    }

    /// <summary>Takes 10 ms at a time, as the speakers do, and remembers when there was something to hear.</summary>
    sealed class TimedDevice : SoundOutput
    {
        /// <summary>
        /// A hundredth of a second for two channels.
        /// </summary>
        readonly float[] frames = new float[Mixer.Rate / 100 * 2];
        Mixer? mixer;
        volatile bool isClosed;
        long heardAt;

        /// <summary>
        /// Written by the playing thread and by the game's thread, hence Interlocked.
        /// </summary>
        public long HeardAt { get => Interlocked.Read(ref heardAt); set => Interlocked.Exchange(ref heardAt, value); }

        public override void Start(Mixer from)
        {
            mixer = from;
            new Thread(Play) { IsBackground = true }.Start();
        }

        public void DecodeAll()
        {
            while (mixer!.Decode())
            {
            }
        }

        public override void Dispose() => isClosed = true;

        void Play()
        {
            while (!isClosed)
            {
                mixer!.Render(frames);
                if (HeardAt == 0 && Array.Exists(frames, sample => sample != 0))
                    HeardAt = Stopwatch.GetTimestamp();
                Wait(10);
            }
        }
    }
}
