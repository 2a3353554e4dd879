namespace Core.Audio;

/// <summary>Plays music and sounds, as far as the player wants to hear them.</summary>
public interface IAudioManager
{
    /// <summary>The player's switch for music.</summary>
    bool Music { get; set; }

    /// <summary>The player's switch for sounds.</summary>
    bool Sound { get; set; }

    bool Mute { get; set; }

    /// <summary>Adds a config that stays through all game states, and loads what it lists.</summary>
    Flow Register(string key, AudioConfig config, CancellationToken token = default);

    void Unregister(string key);

    /// <summary>Takes up the configs of a game state.</summary>
    Flow LoadConfigs(IEnumerable<object> keys, CancellationToken token = default);

    /// <summary>Loads what the present configs list, and lets go of the rest.</summary>
    Flow LoadAssets(CancellationToken token = default);

    /// <summary>Plays all music of the present configs; what plays already goes on.</summary>
    void PlayMusic();

    /// <summary>Fades out the music that no present config lists.</summary>
    void StopMusic();

    void PlayMusic(AudioReference? reference, CancellationToken token = default);

    void StopMusic(AudioReference? reference, CancellationToken token = default);

    /// <summary>Plays a sound once; no reference, no sound.</summary>
    void PlaySound(AudioReference? reference, CancellationToken token = default);

    void StopSound(AudioReference? reference, CancellationToken token = default);
}
