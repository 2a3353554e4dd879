/*
 * Saves the player's level, which starts at 1.
 */
using Core.JsonCore.Converters;
using Core.PlayerProfile;
using Newtonsoft.Json;

namespace Game.Profile;

[JsonPolymorph(JsonPolymorphAttribute.TYPE)]
public sealed class PlayerRecord : ProfileRecord
{
    [JsonProperty("Level")]
    private int _level = 1;

    public int Level
    {
        // The setter stores a 0 as it is, but it reads as 1.
        get => Math.Max(1, _level);
        set => Set(ref _level, value);
    }
}
