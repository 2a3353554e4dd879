using Engine.Assets;

namespace Core.Audio;

/// <summary>What a game state, or the whole game, wants to have at hand. All its music plays together.</summary>
public sealed class AudioConfig : ConfigAsset
{
    private readonly List<AudioReference> _musics = [];
    private readonly List<AudioReference> _sounds = [];

    public IReadOnlyList<AudioReference> Musics => _musics;

    public IReadOnlyList<AudioReference> Sounds => _sounds;

    public IEnumerable<AudioReference> Assets => _musics.Concat(_sounds);

    /// <summary>Whether it stays through all game states.</summary>
    public bool Global { get; set; }

    /// <summary>Whether it is in use now.</summary>
    public bool Active { get; set; }
}
