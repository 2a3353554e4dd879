/*
 * Tells listeners which recipe and product a craft is about; CraftingManager sends STARTED once
 * the process has been started.
 */
using Core.Items;

namespace Game.Crafting.Events;

public sealed class CraftEvent(string type, string recipeId, IPack product) : Event(type)
{
    public const string STARTED = "CraftEvent.STARTED";

    /// <summary>The player has taken the product.</summary>
    public const string COMPLETED = "CraftEvent.COMPLETED";

    public string RecipeId { get; } = recipeId;

    public IPack Product { get; } = product;
}
