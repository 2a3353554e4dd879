using Core.Common.Scopes;
using Core.Items;
using Game.Crafting.Configs;
using Game.Expedition.Blueprints;
using Game.Expedition.Entities;
using Game.Expedition.Features.Interaction;
using Game.Expedition.Features.Interaction.Components;
using Game.Expedition.Search.Model;
using Game.Expedition.Search.Strategy;
using Game.Merge;
using Game.Merge.Extensions;
using Game.Meta.Buildings;

namespace Game.Search.Strategy;

/// <summary>Finds objects of the map that give an item, or another one of its chain.</summary>
public sealed class SearchItemOnMapStrategy : SearchEntityStrategy<ItemReferenceSearchModel>
{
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

    protected override bool Filter(IEntity entity) => GetYield(entity.EntityConfig).Any(_items.Contains);

    /// <summary>All that objects of this kind can give.</summary>
    private static IEnumerable<ItemReference> GetYield(EntityConfig blueprint)
    {
        var loot = blueprint.GetAny<ILootItemsProvider>()?.GetAllItems() ?? [];
        var named = blueprint.TryGetComponent<SearchItems>(out var search) ? search.Items : [];
        IEnumerable<CraftRecipe> recipes = blueprint.TryGetComponent<CraftStation>(out var station) ? station.Recipes : [];
        IEnumerable<IPack?> packs =
        [
            .. recipes.Select(recipe => recipe.Product),
            .. blueprint.TryGetComponent<HarvestableGenerator>(out var harvest) ? harvest.Items : [],
            .. blueprint.TryGetComponent<ResourceExchanger>(out var exchanger) ? exchanger.Result : [],
            .. blueprint.TryGetComponent<ProductionBuilding>(out var production) ? production.ExtraProducts.Prepend(production.MainProduct) : [],
        ];
        IEnumerable<ItemReference?> items =
        [
            .. loot,
            .. named,
            .. packs.Select(pack => pack?.Reference),
            blueprint.TryGetComponent<ResourceGenerator>(out var generator) ? generator.Item : null,
        ];
        return items.OfType<ItemReference>();
    }
}
