using Core.Common.Collections;
using Engine.Audio;

namespace Core.Audio;

/// <summary>Audio sources that are muted together. There are as many as ever played at the same time.</summary>
internal sealed class AudioSourceGroup(SceneObject owner)
{
    private readonly List<AudioSource> _sources = [];
    private readonly Pool<AudioSource> _idle = new();
    private bool _mute;

    public bool Mute
    {
        set
        {
            _mute = value;
            _sources.ForEach(source => source.Mute = value);
        }
    }

    public AudioSource Take()
    {
        if (_idle.Fetch() is { } idle)
        {
            return idle;
        }

        var source = owner.Add<AudioSource>();
        source.Mute = _mute;
        _sources.Add(source);
        return source;
    }

    public void Return(AudioSource source) => _idle.Store(source);
}
