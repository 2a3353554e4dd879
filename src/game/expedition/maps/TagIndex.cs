using Game.Expedition.Entities;

namespace Game.Expedition.Maps;

/// <summary>Knows what has which tag, so that whoever looks for something need not look at the whole map.</summary>
internal sealed class TagIndex
{
    // By number: what moves, and so goes and comes again, keeps its place among the others.
    private readonly Dictionary<string, SortedList<int, IEntity>> _entities = [];

    public void Add(IEntity entity)
    {
        foreach (var tag in entity.Tags)
        {
            With(tag)[entity.InstanceId] = entity;
        }
    }

    public void Remove(IEntity entity)
    {
        foreach (var tag in entity.Tags)
        {
            With(tag).Remove(entity.InstanceId);
        }
    }

    public void Clear() => _entities.Clear();

    /// <summary>What has at least one of these tags, by number.</summary>
    public IEnumerable<IEntity> Find(IReadOnlyList<string> tags) => tags is [var tag]
        ? With(tag).Values
        : tags.SelectMany(any => With(any).Values).Distinct().OrderBy(entity => entity.InstanceId);

    private SortedList<int, IEntity> With(string tag)
    {
        if (!_entities.TryGetValue(tag, out var entities))
        {
            _entities.Add(tag, entities = []);
        }

        return entities;
    }
}
