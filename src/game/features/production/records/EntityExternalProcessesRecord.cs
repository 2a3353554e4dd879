using Core.JsonCore.Converters;
using Game.Expedition.Entities;
using Game.Processes;
using Newtonsoft.Json;

namespace Game.Expedition.Features;

/// <summary>What things of the map make by themselves, by the numbers of these things.</summary>
[JsonPolymorph(JsonPolymorphAttribute.TYPE)]
public sealed class EntityExternalProcessesRecord : ProcessRecord<int, EntityExternalProcessItem>, IEntityMemory
{
    [JsonProperty("Processes"), JsonConverter(typeof(JsonConverterIntDictionary<EntityExternalProcessItem>))]
    private readonly Dictionary<int, EntityExternalProcessItem> _processes = [];

    public IEnumerable<int> Entities => _processes.Keys;

    protected internal override Dictionary<int, EntityExternalProcessItem> Items => _processes;

    public void Forget(int id) => RemoveProcess(id);
}

public sealed class EntityExternalProcessItem : ProcessItemBase<int>
{
    [JsonProperty("Taken")]
    private bool _isTaken;

    /// <summary>Whether the player has ever taken what the thing makes.</summary>
    public bool IsTaken
    {
        get => _isTaken;
        set => Set(ref _isTaken, value);
    }
}
