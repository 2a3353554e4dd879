/*
 * Prepares sounds, music and three audio configs as written content, then starts the game with an
 * audio controller in the persistent scene. Tests play assets on the controller, or references
 * through the audio manager, and look at the sources on the controller's object. Clips have
 * lengths but no samples, so time alone decides when they end.
 */
using Core.Audio;
using Engine.Assets;
using Engine.Audio;
using Engine.Injection;
using Engine.Scenes;

/// <summary>The audio service with a few clips of known length, whose sources a test can look at.</summary>
public abstract class AudioFixture : PlayFixture
{
    protected AudioFixture()
    {
        // Bell, Low and Soft name the same clip, and Heard compares clips only, so a test that
        // plays two of them together can't tell them apart by it.
        Write("Audio", """
            [
              { "$type": "AudioAsset", "$name": "Bell", "audioClip": "one_second" },
              { "$type": "AudioAsset", "$name": "Tick", "audioClip": "a_moment" },
              { "$type": "AudioAsset", "$name": "Low", "audioClip": "one_second", "pitch": [0.5, 0.5] },
              { "$type": "AudioAsset", "$name": "Soft", "audioClip": "one_second", "volume": 0.8, "fadeIn": { "duration": 0.5 } },
              { "$type": "AudioAsset", "$name": "Waltz", "audioClip": "one_minute", "loop": true, "fadeIn": { "range": [0, 1], "duration": 1 }, "fadeOut": { "range": [1, 0], "duration": 1 } },
              { "$type": "AudioAsset", "$name": "March", "audioClip": "two_minutes", "loop": true }
            ]
            """);
        // Home and Garden share their music and Sea has another, which gives a change of state
        // with and without a change of music.
        Write("Home", """{ "$type": "AudioConfig", "musics": ["Audio/Waltz"], "sounds": ["Audio/Bell"] }""");
        Write("Garden", """{ "$type": "AudioConfig", "musics": ["Audio/Waltz"] }""");
        Write("Sea", """{ "$type": "AudioConfig", "musics": ["Audio/March"] }""");
        OpenContent();
        AssetStore.Current.AddKind("sounds", ["a_moment", "one_second", "one_minute", "two_minutes"], static name => new SoundClip(
            name switch { "a_moment" => 0.05f, "one_second" => 1, "one_minute" => 60, _ => 120 }, static () => []));
        // The controller is in place before Start, so that the audio setup can find it.
        Controller = new SceneObject("Audio").Add<AudioController>();
        LoadedScenes.Current.Persistent.Add(Controller.SceneObject);
        Start();
    }

    protected AudioController Controller { get; }

    protected IAudioManager Audio => Container.Get<IAudioManager>();

    /// <summary>
    /// Sources that have stopped are included, which lets tests count how many were made.
    /// </summary>
    protected IEnumerable<AudioSource> Sources => Controller.SceneObject.Components.OfType<AudioSource>();

    protected static AudioAsset Asset(string name) => AssetStore.Current.LoadNow<AudioAsset>("Audio/" + name)!;

    /// <summary>
    /// The guid comes from the catalogue, so the asset itself isn't loaded here; an unknown name
    /// fails at once.
    /// </summary>
    protected static AudioReference Reference(string name) =>
        new(AssetStore.Current.Catalogue.Find("Audio/" + name)!.Guid);

    /// <summary>The source on which an asset is heard now; none when it isn't.</summary>
    protected AudioSource? Heard(string name) =>
        Sources.SingleOrDefault(source => source.IsPlaying && source.Clip == Asset(name).Clip);

    /// <summary>
    /// Rounds without an extra frame: 0.25 seconds are exactly 15 frames.
    /// </summary>
    protected void Seconds(double seconds) => Frames((int)Math.Round(seconds * 60));

    protected override void Install(Container container) => container.Install<AudioInstaller>();
}
