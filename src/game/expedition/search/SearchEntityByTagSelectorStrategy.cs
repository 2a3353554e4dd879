using Game.Expedition.Entities;
using Game.Expedition.Search.Model;

namespace Game.Expedition.Search.Strategy;

/// <summary>Finds objects of the map by their tags.</summary>
public sealed class SearchEntityByTagSelectorStrategy : SearchEntityStrategy<TagSelectorSearchModel>
{
    protected override bool Filter(IEntity entity) => Model.TagSelector.Match(entity.Tags);
}
