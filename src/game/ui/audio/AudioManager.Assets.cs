/*
 * Keeps track of which audio configs are in use and which assets are loaded for them. Register and
 * LoadConfigs add configs and mark them active, and Clear switches off those that aren't global. A
 * config that is switched off stays in _configs until LoadAssets removes it. StopMusic therefore
 * has to run before LoadAssets, because it finds the music to end through the inactive configs and
 * the loaded assets.
 */
using Engine.Assets;
using Engine.Audio;

namespace Core.Audio;

public sealed partial class AudioManager
{
    private readonly Dictionary<object, AudioConfig> _configs = [];
    private readonly Dictionary<AudioReference, AudioAsset> _assets = [];

    // Which configs list an asset. One that no config lists was asked for by name, and stays.
    private readonly Dictionary<AudioReference, HashSet<AudioConfig>> _usages = [];

    /// <summary>
    /// Loads synchronously, so the returned flow is already complete. When the key is known, the
    /// first config stays registered, and the given one only has its assets loaded.
    /// </summary>
    public Flow Register(string key, AudioConfig config, CancellationToken token = default)
    {
        if (!_configs.ContainsKey(key))
        {
            config.Global = true;
            Add(key, config);
        }

        LoadAll(config.Assets);
        return Flow.Completed;
    }

    public void Unregister(string key)
    {
        if (_configs.TryGetValue(key, out var config))
        {
            // Only marks the config; the next LoadAssets removes it and the assets nobody else
            // uses.
            config.Active = false;
        }
    }

    public Flow LoadConfigs(IEnumerable<object> keys, CancellationToken token = default) =>
        Flow.WhenAll(keys.Select(key => LoadConfig(key, token)));

    public Flow LoadAssets(CancellationToken token = default)
    {
        // Goes by the Active flags, so an asset shared with an active config survives. If an
        // inactive config lists x and y and an active one lists y, only x is dropped. The array is
        // a copy, because the loop removes entries from the dictionary it walks.
        foreach (var reference in _usages.Keys.Where(reference => !IsUsed(reference)).ToArray())
        {
            _assets.Remove(reference);
            _usages.Remove(reference);
        }

        foreach (var (key, config) in _configs.Where(static entry => !entry.Value.Active).ToArray())
        {
            _configs.Remove(key);
            foreach (var reference in config.Assets)
            {
                // The entry may be gone already, removed by the loop above.
                _usages.GetValueOrDefault(reference)?.Remove(config);
            }
        }

        LoadAll(_configs.Values.SelectMany(static config => config.Assets));
        return Flow.Completed;
    }

    public void PlayMusic()
    {
        foreach (var reference in MusicOf(active: true))
        {
            PlayMusic(reference);
        }
    }

    public void StopMusic()
    {
        foreach (var reference in MusicOf(active: false))
        {
            // An inactive config may share a piece with an active one, and that piece has to go
            // on.
            if (!IsUsed(reference))
            {
                StopMusic(reference);
            }
        }
    }

    /// <summary>The game state ends. Its music goes on until the next one has said what it wants.</summary>
    public void Clear()
    {
        foreach (var config in _configs.Values)
        {
            // A global config keeps its flag as it is, so one that was unregistered doesn't come
            // back.
            config.Active &= config.Global;
        }
    }

    private async Flow LoadConfig(object key, CancellationToken token)
    {
        if (_configs.TryGetValue(key, out var known))
        {
            // Still known from before, so it is switched on again without another load.
            known.Active = true;
        }
        else if (await AssetStore.Current.Load<AudioConfig>(key, token) is { } config)
        {
            Add(key, config);
        }
    }

    private void Add(object key, AudioConfig config)
    {
        _configs[key] = config;
        config.Active = true;
        foreach (var reference in config.Assets)
        {
            if (!_usages.TryGetValue(reference, out var users))
            {
                _usages[reference] = users = [];
            }

            users.Add(config);
        }
    }

    private void LoadAll(IEnumerable<AudioReference> references)
    {
        foreach (var reference in references)
        {
            var asset = LoadAudio(reference);
            if (Mixer.Current is not null)
            {
                asset?.Clip?.Prepare();
            }
        }
    }

    private AudioAsset? LoadAudio(AudioReference? reference)
    {
        if (reference is not { IsKeyValid: true })
        {
            return null;
        }

        // A failed load isn't remembered, so the next request tries again.
        if (!_assets.TryGetValue(reference, out var asset) && AssetStore.Current.LoadNow<AudioAsset>(reference) is { } loaded)
        {
            _assets[reference] = asset = loaded;
        }

        return asset;
    }

    /// <summary>
    /// Never loads: stopping something that isn't loaded needs no asset.
    /// </summary>
    private AudioAsset? FindLoaded(AudioReference? reference) =>
        reference is null ? null : _assets.GetValueOrDefault(reference);

    /// <summary>
    /// False for a reference that no config lists, too.
    /// </summary>
    private bool IsUsed(AudioReference reference) =>
        _usages.GetValueOrDefault(reference)?.Any(static config => config.Active) == true;

    /// <summary>
    /// Copied to an array, so that callers don't walk _configs while they play or stop. Music that
    /// two configs list comes twice.
    /// </summary>
    private IEnumerable<AudioReference> MusicOf(bool active) =>
        _configs.Values.Where(config => config.Active == active).SelectMany(static config => config.Musics).ToArray();
}
