using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine.Audio;

/// <summary>
/// The loudspeakers. Open them once, when the program starts, and dispose them at its end. Where there are none the game
/// plays on in silence.
/// </summary>
public sealed unsafe class AudioDevice : IDisposable
{
    private static readonly float[] s_buffer = new float[4096];

    private readonly SDL_AudioStream* _stream;

    /// <summary>Opens the device that the player has chosen in the system.</summary>
    public AudioDevice()
    {
        var form = new SDL_AudioSpec { format = SDL_AudioFormat.SDL_AUDIO_F32LE, channels = 2, freq = SoundClip.Rate };
        _stream = SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO)
            ? SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &form, &Feed, IntPtr.Zero)
            : null;
        if (_stream == null)
        {
            Log.Info($"There is no sound device, so the game is silent: {SDL_GetError()}");
            return;
        }

        Mixer.Current = new Mixer();
        SDL_ResumeAudioStreamDevice(_stream);
    }

    /// <summary>Silences the game while nobody looks at it, and lets it go on where it was.</summary>
    public void SetPaused(bool paused)
    {
        if (_stream != null)
        {
            _ = paused ? SDL_PauseAudioStreamDevice(_stream) : SDL_ResumeAudioStreamDevice(_stream);
        }
    }

    /// <inheritdoc/>
    public void Dispose()
    {
        if (_stream != null)
        {
            SDL_DestroyAudioStream(_stream);
            Mixer.Current = null;
        }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Feed(IntPtr user, SDL_AudioStream* stream, int needed, int total)
    {
        for (var missing = needed / sizeof(float); missing > 0; missing -= s_buffer.Length)
        {
            var part = s_buffer.AsSpan(0, Math.Min(s_buffer.Length, (missing + 1) / 2 * 2));
            Mixer.Current?.Mix(part);
            fixed (float* samples = part)
            {
                SDL_PutAudioStreamData(stream, (IntPtr)samples, part.Length * sizeof(float));
            }
        }
    }
}
