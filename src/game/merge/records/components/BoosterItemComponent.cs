using Core.JsonCore;
using Game.Boosters;
using Newtonsoft.Json;

namespace Game.Merge.Data;

/// <summary>The item is a tool: dragged onto another item, it changes that one.</summary>
[SavedAs("Game.Merge.Data.BoosterItemComponent")]
public sealed class BoosterItemComponent(BoosterType boosterType) : IMergeRecordComponent
{
    [JsonProperty("Type")]
    private readonly BoosterType _boosterType = boosterType;

    [JsonConstructor]
    private BoosterItemComponent()
        : this(BoosterType.Invalid)
    {
    }

    public BoosterType BoosterType => _boosterType;
}
