using Core.Common.Collections;
using Engine.Assets;
using Engine.Audio;

namespace Core.Audio;

/// <summary>A clip, and how it is to be played.</summary>
public sealed class AudioAsset : ConfigAsset
{
    private readonly SoundClip? _audioClip;
    [RangeLimit(0, 1)]
    private readonly float _volume = 1;

    [RangeLimit(0.5f, 1.5f)]
    private readonly RangeFloat _pitch = new(1, 1);

    private readonly bool _loop;
    private readonly FadeSettings _fadeIn;
    private readonly FadeSettings _fadeOut;

    public SoundClip? Clip => _audioClip;

    public float Volume => _volume;

    /// <summary>Each play picks a pitch in this range.</summary>
    public RangeFloat Pitch => _pitch;

    public bool Loop => _loop;

    public FadeSettings FadeIn => _fadeIn.Or(0, 1);

    public FadeSettings FadeOut => _fadeOut.Or(1, 0);
}
