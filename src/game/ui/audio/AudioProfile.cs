/*
 * Keeps the player's switches for music and sound, both on until something else is stored or set;
 * changes pass through the base record's Set.
 */
using Core.JsonCore.Converters;
using Core.PlayerProfile;
using Newtonsoft.Json;

namespace Core.Audio;

/// <summary>What the player wants to hear.</summary>
[JsonPolymorph(JsonPolymorphAttribute.TYPE)]
public sealed class AudioProfile : ProfileRecord
{
    [JsonProperty("Music")]
    private bool _music = true;

    [JsonProperty("Sound")]
    private bool _sound = true;

    public bool Music
    {
        get => _music;
        set => Set(ref _music, value);
    }

    public bool Sound
    {
        get => _sound;
        set => Set(ref _sound, value);
    }

    /// <summary>
    /// An assignment yields the assigned value, so AudioManager can store it and keep it in one
    /// expression.
    /// </summary>
    public bool SetMusic(bool value) => Music = value;

    public bool SetSound(bool value) => Sound = value;
}
