using Core.Items;
using Core.PlayerProfile;
using Newtonsoft.Json;

namespace Game.Expedition.Entities;

/// <summary>What the player has given for an object that wants several pieces.</summary>
public sealed class EntityInteractionRecord : ProfileRecord
{
    [JsonProperty("CollectedItems")]
    private readonly List<ItemReference> _collectedItems = [];

    /// <summary>In the order in which they were given; one may be there more than once.</summary>
    public IReadOnlyList<ItemReference> CollectedItems => _collectedItems;

    public void AddItem(ItemReference reference)
    {
        _collectedItems.Add(reference);
        SetDirty();
    }
}
