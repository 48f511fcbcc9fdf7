using System;
using System.Diagnostics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>The loudspeakers of the machine. They follow when the player plugs in others.</summary>
sealed unsafe class AudioDevice : IDisposable
{
    static Mixer? source;

    [ThreadStatic]
    static float[]? piece;

    static long lastAsked;

    readonly SDL_AudioStream* stream;

    AudioDevice(SDL_AudioStream* stream) => this.stream = stream;

    /// <summary>False when the device has stopped asking for sound: unplugged, or taken by another program.</summary>
    public bool IsRunning => Stopwatch.GetElapsedTime(lastAsked).TotalSeconds < 0.5;

    /// <summary>Null on a machine that cannot be heard.</summary>
    public static AudioDevice? Open(Mixer mixer)
    {
        source = mixer;
        lastAsked = Stopwatch.GetTimestamp();
        if (OperatingSystem.IsLinux()) SilenceComplaints();
        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = Mixer.Rate };
        var stream = SDL_Init(SDL_InitFlags.SDL_INIT_AUDIO) ? SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Feed, 0) : null;
        if (stream == null)
        {
            Log.Info($"There is no sound device: {SDL_GetError()}");
            return null;
        }
        SDL_ResumeAudioStreamDevice(stream);
        return new AudioDevice(stream);
    }

    /// <summary>Without a sound card the system's library writes a page of errors onto the terminal.</summary>
    static void SilenceComplaints()
    {
        try
        {
            SetErrorHandler(&Ignore);
        }
        catch (Exception error) when (error is DllNotFoundException or EntryPointNotFoundException)
        {
            // Then it does not complain either.
        }
    }

    [DllImport("libasound.so.2", EntryPoint = "snd_lib_error_set_handler")]
    static extern int SetErrorHandler(delegate* unmanaged[Cdecl]<nint, int, nint, int, nint, void> handler);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Ignore(nint file, int line, nint function, int error, nint format)
    {
    }

    public void Pause(bool paused)
    {
        if (paused) SDL_PauseAudioStreamDevice(stream);
        else SDL_ResumeAudioStreamDevice(stream);
        lastAsked = Stopwatch.GetTimestamp();
    }

    public void Dispose() => SDL_DestroyAudioStream(stream);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Feed(nint user, SDL_AudioStream* stream, int missing, int total)
    {
        lastAsked = Stopwatch.GetTimestamp();
        piece ??= new float[1024];
        fixed (float* first = piece)
            for (; missing > 0; missing -= piece.Length * sizeof(float))
            {
                source!.Mix(piece);
                SDL_PutAudioStreamData(stream, (nint)first, piece.Length * sizeof(float));
            }
    }
}
