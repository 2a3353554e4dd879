namespace Engine.Audio;

/// <summary>One clip on its way to the loudspeakers. The game sets it, the mixer's thread plays it.</summary>
internal sealed class Voice(SoundClip clip)
{
    // Volume follows within a few milliseconds instead of jumping, since jumps click.
    private const float VolumeStep = 1 / (0.004f * SoundClip.Rate);
    private const float Silence = 0.0005f;

    private double _place;
    private float _heard = -1;
    private volatile float _volume;
    private volatile float _pitch = 1;
    private volatile bool _loop;
    private volatile bool _stopped;

    public void Set(float volume, float pitch, bool loop)
    {
        _volume = volume;
        _pitch = pitch;
        _loop = loop;
    }

    public void Stop() => _stopped = true;

    /// <summary>Adds its next samples to the mix; false once it has ended.</summary>
    public bool AddTo(Span<float> mix)
    {
        if (clip.Samples is not { } samples)
        {
            return !_stopped;
        }

        var frames = samples.Length / 2;
        var volume = _stopped ? 0 : _volume;
        if (_heard < 0)
        {
            _heard = volume;
        }

        for (var i = 0; i < mix.Length; i += 2)
        {
            if (_place >= frames)
            {
                if (!_loop || frames == 0)
                {
                    return false;
                }

                _place %= frames;
            }

            _heard += (volume - _heard) * VolumeStep;
            var frame = (int)_place;
            var next = frame + 1 < frames ? frame + 1 : _loop ? 0 : frame;
            var part = (float)(_place - frame);
            var level = _heard / short.MaxValue;
            mix[i] += level * float.Lerp(samples[frame * 2], samples[next * 2], part);
            mix[i + 1] += level * float.Lerp(samples[(frame * 2) + 1], samples[(next * 2) + 1], part);
            _place += _pitch;
        }

        return !_stopped || _heard > Silence;
    }
}
