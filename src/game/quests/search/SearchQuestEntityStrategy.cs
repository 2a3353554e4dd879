/*
 * Narrows the entity search to those whose config is the very instance in the search model, not
 * merely an equal one.
 */
using Game.Expedition.Entities;
using Game.Expedition.Search.Model;
using Game.Expedition.Search.Strategy;

namespace Game.Search.Strategy;

/// <summary>Finds objects of one blueprint.</summary>
public sealed class SearchQuestEntityStrategy : SearchEntityStrategy<EntitySearchModel>
{
    protected override bool Filter(IEntity entity) => ReferenceEquals(entity.EntityConfig, Model.EntityConfig);
}
