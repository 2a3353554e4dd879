using Core.JsonCore.Converters;
using Core.PlayerProfile;
using Newtonsoft.Json;

namespace Game.Tutorial;

/// <summary>Which moments of the tutorials the player has passed. A key once saved stays.</summary>
[JsonPolymorph(JsonPolymorphAttribute.TYPE)]
public sealed class GameTutorialRecord : ProfileRecord
{
    [JsonProperty("TutorialKeys")]
    private readonly HashSet<string> _tutorialKeys = [];

    public IReadOnlyCollection<string> TutorialKeys => _tutorialKeys;

    public bool HasKey(string? key) => !string.IsNullOrEmpty(key) && _tutorialKeys.Contains(key);

    public void AddKey(string? key)
    {
        if (!string.IsNullOrEmpty(key) && _tutorialKeys.Add(key))
        {
            SetDirty();
        }
    }
}
