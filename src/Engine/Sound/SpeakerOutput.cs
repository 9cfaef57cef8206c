using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Kelvo.Engine.Hosts;
using SDL;
using static SDL.SDL3;

namespace Kelvo.Engine.Sound;

/// <summary>The machine's speakers. When the player plugs in others, the sound moves there by itself.</summary>
public sealed unsafe class SpeakerOutput : SoundOutput
{
    /// <summary>Frames that the device takes at once: 10 ms.</summary>
    const int Block = Mixer.Rate / 100;

    readonly float[] frames = new float[Block * 2];
    readonly CancellationTokenSource closing = new();
    SDL_AudioStream* stream;
    GCHandle self;
    Mixer? mixer;
    Thread? decoding;

    SpeakerOutput()
    {
    }

    /// <summary>None on a machine without speakers; the log then says why.</summary>
    public static SpeakerOutput? TryOpen(Host host)
    {
        SDL_SetHint(SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, Block.ToString());
        if (SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
        {
            var output = new SpeakerOutput();
            output.self = GCHandle.Alloc(output);
            var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = Mixer.Rate };
            output.stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Fill, GCHandle.ToIntPtr(output.self));
            if (output.stream != null)
                return output;

            output.self.Free();
        }

        host.WriteLog(LogLevel.Warning, $"There are no speakers: {SDL_GetError()}; the game is silent");
        return null;
    }

    public override void Start(Mixer from)
    {
        mixer = from;
        decoding = new Thread(Decode) { IsBackground = true, Name = "Sound decoding", Priority = ThreadPriority.BelowNormal };
        decoding.Start();
        SDL_ResumeAudioStreamDevice(stream);
    }

    public override void Dispose()
    {
        if (stream == null)
            return;

        // Whatever still sounds fades out; ending the stream waits for a call of Fill that is under way.
        closing.Cancel();
        mixer?.HasWork.Set();
        mixer?.IsPaused = true;
        SDL_Delay(30);
        SDL_DestroyAudioStream(stream);
        stream = null;
        self.Free();

        // No thread may work on while the process takes itself apart, neither this one nor the library's own.
        decoding?.Join();
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    void Decode()
    {
        while (!closing.IsCancellationRequested)
        {
            // Half of what is decoded ahead lasts longer than this.
            if (!mixer!.Decode())
                mixer.HasWork.WaitOne(200);
        }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Fill(nint self, SDL_AudioStream* stream, int additionalBytes, int totalBytes)
    {
        var output = (SpeakerOutput)GCHandle.FromIntPtr(self).Target!;
        for (; additionalBytes > 0; additionalBytes -= output.frames.Length * sizeof(float))
        {
            output.mixer!.Render(output.frames);
            fixed (float* frames = output.frames)
                SDL_PutAudioStreamData(stream, (nint)frames, output.frames.Length * sizeof(float));
        }
    }
}
