using Game.Processes;
using Newtonsoft.Json;

namespace Game.Expedition.Entities;

/// <summary>Work on an object of the map that takes its time.</summary>
public sealed class EntityProcessItem : ProcessItemBase<int>
{
    [JsonProperty("BusyEntities")]
    private readonly List<int> _busyEntities = [];

    [JsonProperty("IsCooldown")]
    private bool _isCooldown;

    /// <summary>Whether nobody works: the object only rests.</summary>
    public bool IsCooldown => _isCooldown;

    /// <summary>Who works on it.</summary>
    public IReadOnlyList<int> BusyEntities => _busyEntities;

    public void AddBusyEntities(IReadOnlyList<int> ids)
    {
        _busyEntities.AddRange(ids);
        SetDirty();
    }

    internal void MarkAsCooldown() => Set(ref _isCooldown, true);
}
