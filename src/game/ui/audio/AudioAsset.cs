/*
 * Holds a clip with its volume, pitch range and loop flag, read-only from outside; the defaults
 * are volume 1, pitch 1 and no loop.
 */
using Core.Common.Collections;
using Engine.Assets;
using Engine.Audio;

namespace Core.Audio;

/// <summary>A clip, and how it is to be played.</summary>
public sealed class AudioAsset : ConfigAsset
{
    private readonly SoundClip? _audioClip;
    private readonly float _volume = 1;
    private readonly RangeFloat _pitch = new(1, 1);
    private readonly bool _loop;

    public SoundClip? Clip => _audioClip;

    public float Volume => _volume;

    public RangeFloat Pitch => _pitch;

    public bool Loop => _loop;
}
