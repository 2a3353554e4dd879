using Core.JsonCore.Converters;
using Core.PlayerProfile;
using Newtonsoft.Json;

namespace Game.Expedition.Features;

/// <summary>Which production buildings the player has used: those need no arrow any more.</summary>
[JsonPolymorph(JsonPolymorphAttribute.TYPE)]
public sealed class ProductionBuildingTutorialRecord : ProfileRecord
{
    [JsonProperty("Completed")]
    private readonly List<int> _completed = [];

    public bool IsCompleted(int id) => _completed.Contains(id);

    /// <summary>False if it was known already.</summary>
    public bool MarkCompleted(int id)
    {
        if (IsCompleted(id))
        {
            return false;
        }

        _completed.Add(id);
        SetDirty();
        return true;
    }
}
