using Engine.Audio;

namespace Core.Audio;

public sealed partial class AudioController
{
    // Every piece of music keeps its source, so that it can be called back while it fades out.
    private readonly Dictionary<AudioAsset, AudioSource> _musicCache = [];
    private readonly HashSet<AudioSource> _leaving = [];
    private AudioSourceGroup _music = null!;

    /// <summary>Plays a piece of music. One that plays already goes on undisturbed.</summary>
    public async Flow PlayMusic(AudioAsset? asset, float volume = 1, CancellationToken token = default)
    {
        if (asset?.Clip is null)
        {
            return;
        }

        if (!_musicCache.TryGetValue(asset, out var source))
        {
            _musicCache[asset] = source = _music.Take();
        }

        var wasLeaving = _leaving.Remove(source);
        if (!source.IsPlaying)
        {
            await Play(source, asset, volume, token);
        }
        else if (wasLeaving)
        {
            await Fade(source, asset.Volume * volume, asset.FadeIn, token);
        }
    }

    public async Flow StopMusic(AudioAsset? asset, float volume = 1, CancellationToken token = default)
    {
        if (asset is not null && _musicCache.TryGetValue(asset, out var source) && _leaving.Add(source))
        {
            await Stop(source, asset, volume, token);
            if (!source.IsPlaying)
            {
                _leaving.Remove(source);
            }
        }
    }

    public void SetMusicMute(bool mute) => _music.Mute = mute;
}
