using Engine.Audio;

namespace Core.Audio;

public sealed partial class AudioController
{
    // The same sound twice in a moment is only louder, so it has to wait for this share of its length.
    private const float RestartShare = 0.3f;
    private const int RestartFrames = 2;

    private readonly Dictionary<AudioAsset, List<AudioSource>> _soundCache = [];
    private readonly Dictionary<AudioAsset, (double Time, long Frame)> _alive = [];
    private AudioSourceGroup _sounds = null!;

    /// <summary>Plays a sound once and ends when it is over. One that has only just begun isn't started again.</summary>
    public async Flow PlaySound(AudioAsset? asset, float volume = 1, CancellationToken token = default)
    {
        if (asset?.Clip is not { } clip || token.IsCancellationRequested || HasJustBegun(asset, clip))
        {
            return;
        }

        var start = (Clock.Current.Time, Clock.Current.Frame);
        _alive[asset] = start;
        var source = _sounds.Take();
        if (!_soundCache.TryGetValue(asset, out var playing))
        {
            _soundCache[asset] = playing = [];
        }

        playing.Add(source);
        await Play(source, asset, volume, token);
        await WaitForEnd(source, asset, clip, token);
        await Stop(source, asset, volume, token);

        if (_alive.GetValueOrDefault(asset) == start)
        {
            _alive.Remove(asset);
        }

        playing.Remove(source);
        _sounds.Return(source);
    }

    /// <summary>Ends every play of this sound at once.</summary>
    public void StopSound(AudioAsset? asset)
    {
        if (asset is not null)
        {
            _soundCache.GetValueOrDefault(asset)?.ForEach(Silence);
        }
    }

    public void SetSoundMute(bool mute) => _sounds.Mute = mute;

    // A clip that goes round ends after one round, too.
    private static Flow WaitForEnd(AudioSource source, AudioAsset asset, SoundClip clip, CancellationToken token)
    {
        var rest = (clip.Length - source.Position) / source.Pitch;
        var fadeOut = asset.FadeOut.HasFade ? asset.FadeOut.Duration : 0;
        var end = Clock.Current.RealTime + rest - fadeOut;
        return Flow.WaitUntil(
            () => !source.IsPlaying || Clock.Current.RealTime >= end || token.IsCancellationRequested);
    }

    private bool HasJustBegun(AudioAsset asset, SoundClip clip) =>
        _alive.TryGetValue(asset, out var last)
        && (Clock.Current.Time - last.Time < RestartShare * clip.Length || Clock.Current.Frame - last.Frame < RestartFrames);
}
