/*
 * Keeps the passed tutorial keys as a set in the player's profile, where AddKey adds and HasKey
 * asks. Null and empty keys are never stored and never count as passed.
 */
using Core.JsonCore.Converters;
using Core.PlayerProfile;
using Newtonsoft.Json;

namespace Game.Tutorial;

/// <summary>The moments of the tutorials that the player has passed.</summary>
[JsonPolymorph(JsonPolymorphAttribute.TYPE)]
public sealed class GameTutorialRecord : ProfileRecord
{
    [JsonProperty("TutorialKeys")]
    private readonly HashSet<string> _tutorialKeys = [];

    public IReadOnlySet<string> TutorialKeys => _tutorialKeys;

    public bool HasKey(string? key) => !string.IsNullOrEmpty(key) && _tutorialKeys.Contains(key);

    public void AddKey(string? key)
    {
        // Add returns false for a key already there, so repeating a key doesn't mark the record as
        // changed.
        if (!string.IsNullOrEmpty(key) && _tutorialKeys.Add(key))
        {
            SetDirty();
        }
    }
}
