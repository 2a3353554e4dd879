using Engine.Scenes;

namespace Engine.Audio;

/// <summary>
/// Plays one clip at a time. How far it has come follows the clock, so that a game without a sound device, or in a
/// test, goes exactly the same way in silence.
/// </summary>
public sealed class AudioSource : Component
{
    private Voice? _voice;
    private SoundClip? _clip;
    private float _volume = 1;
    private float _pitch = 1;
    private bool _loop;
    private bool _mute;
    private bool _started;
    private double _startedAt;
    private double _startPosition;

    /// <summary>What it plays. Another clip ends the one before.</summary>
    public SoundClip? Clip
    {
        get => _clip;
        set
        {
            if (_clip != value)
            {
                Stop();
                _clip = value;
            }
        }
    }

    /// <summary>Loudness from 0 to 1.</summary>
    public float Volume
    {
        get => _volume;
        set
        {
            _volume = Math.Clamp(value, 0, 1);
            TellVoice();
        }
    }

    /// <summary>How fast and how high it plays; 1 is the clip's own pitch.</summary>
    public float Pitch
    {
        get => _pitch;
        set
        {
            Rebase();
            _pitch = Math.Max(0.01f, value);
            TellVoice();
        }
    }

    /// <summary>Whether the clip begins again at its end.</summary>
    public bool Loop
    {
        get => _loop;
        set
        {
            Rebase();
            _loop = value;
            TellVoice();
        }
    }

    /// <summary>Plays on, but can't be heard.</summary>
    public bool Mute
    {
        get => _mute;
        set
        {
            _mute = value;
            TellVoice();
        }
    }

    /// <summary>True from <see cref="Play"/> to the clip's end or <see cref="Stop"/>.</summary>
    public bool IsPlaying => _started && (_loop || RawPosition < _clip!.Length);

    /// <summary>Seconds into the clip; 0 when nothing plays.</summary>
    public float Position => !IsPlaying ? 0 : (float)(_loop ? RawPosition % _clip!.Length : RawPosition);

    private double RawPosition => _startPosition + ((Clock.Current.RealTime - _startedAt) * _pitch);

    /// <summary>Plays the clip from its beginning.</summary>
    public void Play()
    {
        Stop();
        if (_clip is null || !IsActiveAndEnabled)
        {
            return;
        }

        _started = true;
        _startPosition = 0;
        _startedAt = Clock.Current.RealTime;
        if (Mixer.Current is { } mixer)
        {
            _clip.Prepare();
            _voice = new Voice(_clip);
            TellVoice();
            mixer.Add(_voice);
        }
    }

    /// <summary>Ends the sound, within a few milliseconds, so that it doesn't click.</summary>
    public void Stop()
    {
        _started = false;
        _voice?.Stop();
        _voice = null;
    }

    /// <inheritdoc/>
    protected override void OnDisable() => Stop();

    private void Rebase()
    {
        if (_started)
        {
            _startPosition = IsPlaying ? Position : _clip!.Length;
            _startedAt = Clock.Current.RealTime;
        }
    }

    private void TellVoice() => _voice?.Set(_mute ? 0 : _volume, _pitch, _loop);
}
