using Core.Common.Collections;
using Engine.Assets;
using Game.Tags;

namespace Game.Quests.Tasks;

/// <summary>A task about how many objects of a kind stand on the map.</summary>
public abstract class EntityTaskConfig : QuestTaskConfig, ILocationEntityTask
{
    [Needed]
    private readonly ITagSelector _selector = null!;
    private readonly ITagSelector? _searchSelector;
    [RangeLimit(1)]
    private readonly int _count;

    public ITagSelector Selector => _selector;

    /// <summary>Where to look instead, such as for what becomes them.</summary>
    public ITagSelector? SearchSelector => _searchSelector;

    /// <summary>How many there are to be, or how many there are at first if all are to go.</summary>
    public int Count => _count;
}
