/*
 * Describes a workshop in an entity's config: its kind, what it makes, what it merely shows, and
 * the settings for cutting the wait short.
 */
using Core.Items;
using Engine.Assets;
using Game.Crafting.Configs;
using Game.Expedition.Configs;
using Game.TamselECS;

namespace Game.Expedition.Features.Interaction.Components;

public enum CraftStationType
{
    Default = 0,
    Lootbox = 1,
}

/// <summary>A workshop.</summary>
public sealed class CraftStation : IComponent, ILootItemsProvider
{
    [Needed]
    private readonly SpeedUpSettings _speedUpSettings = null!;

    public CraftStationType Type { get; init; }

    public IReadOnlyList<CraftRecipe> Recipes { get; init; } = [];

    /// <summary>Shown, but not to be made here.</summary>
    public IReadOnlyList<CraftRecipe> LockedRecipes { get; init; } = [];

    public SpeedUpSettings SpeedUpSettings => _speedUpSettings;

    /// <summary>
    /// Goes through Recipes alone, so a product that just a locked recipe yields isn't named.
    /// </summary>
    public IEnumerable<ItemReference> GetAllItems() => Recipes.Select(recipe => recipe.Product.Reference);
}
