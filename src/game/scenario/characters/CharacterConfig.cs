using Core.Localization;
using Engine.Assets;
using Engine.Drawing;

namespace Game.Characters;

/// <summary>Somebody of the story, with a portrait for each mood.</summary>
public sealed class CharacterConfig : ConfigAsset
{
    /// <summary>The key of somebody's name is this and their id.</summary>
    public const string TextsOfNames = "character.";

    [Needed]
    [LocalizationKey(TextsOfNames)]
    private readonly string _id = "";
    [Needed]
    private readonly List<CharacterState> _states = [];

    public string ID => _id;

    public IReadOnlyList<CharacterState> States => _states;
}

public sealed class CharacterState
{
    private readonly string _key = "";
    private readonly Picture _asset = null!;

    public string Key => _key;

    public Picture Asset => _asset;
}

/// <summary>Everybody. Who is first stands in for those who are missing.</summary>
public sealed class CharacterDatabase : ConfigAsset
{
    [Needed]
    private readonly List<CharacterConfig> _characters = [];

    public IReadOnlyList<CharacterConfig> Characters => _characters;
}
