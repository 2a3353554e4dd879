using Core.Items;

namespace Game.Crafting.Events;

/// <summary>The player wants to know where an ingredient comes from.</summary>
public sealed class CraftingIngredientSearchEvent(ItemReference item) : Event(SEARCH)
{
    public const string SEARCH = "CraftingIngredientSearchEvent.SEARCH";

    public ItemReference Item { get; } = item;
}
