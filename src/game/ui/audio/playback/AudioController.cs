using Core.Common.Components;
using Engine.Audio;

namespace Core.Audio;

/// <summary>
/// Plays music and sounds, for the <see cref="AudioManager"/> alone. Put it on an object of its own in the first scene; it
/// outlives all others.
/// </summary>
public sealed partial class AudioController : ComponentSingleton<AudioController>
{
    // The newest fade of each source: two at once would tear at its volume.
    private readonly Dictionary<AudioSource, object> _fades = [];

    protected override void Initialize()
    {
        _music = new AudioSourceGroup(SceneObject);
        _sounds = new AudioSourceGroup(SceneObject);
    }

    /// <summary>Starts a clip from its beginning and ends when it is faded in.</summary>
    private async Flow Play(AudioSource source, AudioAsset asset, float volume, CancellationToken token)
    {
        _fades.Remove(source);
        source.Clip = asset.Clip;
        source.Loop = asset.Loop;
        source.Pitch = asset.Pitch is { From: 0, To: 0 } ? 1 : asset.Pitch.Random();
        source.Volume = asset.Volume * volume * (asset.FadeIn.HasFade ? asset.FadeIn.Range.From : 1);
        source.Play();
        if (asset.FadeIn.HasFade)
        {
            await Fade(source, asset.Volume * volume, asset.FadeIn, token);
        }
    }

    /// <summary>Fades a clip out and ends it, unless another fade of the same source begins meanwhile.</summary>
    private async Flow Stop(AudioSource source, AudioAsset asset, float volume, CancellationToken token)
    {
        if (!asset.FadeOut.HasFade || await Fade(source, asset.Volume * volume, asset.FadeOut, token))
        {
            Silence(source);
            source.Loop = false;
        }
    }

    private static void Silence(AudioSource source)
    {
        source.Stop();
        source.Clip = null;
    }

    /// <summary>
    /// Moves the volume from where it is to the end of the fade's range. A cancelled fade jumps there. False when another
    /// fade took over.
    /// </summary>
    private async Flow<bool> Fade(AudioSource source, float volume, FadeSettings settings, CancellationToken token)
    {
        var fade = new object();
        _fades[source] = fade;
        var from = source.Volume;
        var to = settings.Range.To * volume;
        for (var time = 0f; time < settings.Duration && !token.IsCancellationRequested;)
        {
            time += Clock.Current.Delta;
            source.Volume = float.Lerp(from, to, settings.ShareAt(time));
            await Flow.NextFrame();
            if (_fades.GetValueOrDefault(source) != fade)
            {
                return false;
            }
        }

        source.Volume = to;
        return true;
    }
}
