/*
 * Gathers the wanted item and the stages of its chain, then runs the base search, where Filter
 * accepts entities with a loot provider that can give one of them.
 */
using Core.Common.Scopes;
using Core.Items;
using Game.Expedition.Entities;
using Game.Expedition.Features.Interaction;
using Game.Expedition.Search.Model;
using Game.Expedition.Search.Strategy;
using Game.Merge;
using Game.Merge.Extensions;

namespace Game.Search.Strategy;

/// <summary>Finds objects of the map that give an item, or another one of its chain.</summary>
public sealed class SearchItemOnMapStrategy : SearchEntityStrategy<ItemReferenceSearchModel>
{
    /// <summary>
    /// Belongs to the scope opened in Search and disposed when it returns, so Filter may rely on it
    /// only during base.Search.
    /// </summary>
    private HashSet<ItemReference> _items = null!;

    [Inject]
    private IMergeContext Context { get; set; } = null!;

    public override bool Search()
    {
        using var scope = HashSetScope<ItemReference>.Create(out _items);
        _items.Add(Model.Item);
        if (Context.Config.GetChain(Model.Item) is { } chain)
        {
            _items.UnionWith(chain.Stages.Select(stage => stage.Item));
        }

        return base.Search();
    }

    protected override bool Filter(IEntity entity) =>
        entity.EntityConfig.Components.Values.OfType<ILootItemsProvider>().Any(giver => giver.GetAllItems().Any(_items.Contains));
}
