/*
 * Tells listeners of a step in a factory's crafting, named by one of the type constants, and of
 * the recipe concerned, which may be null and needs a check.
 */
using Game.Merge.Configs;

namespace Game.Merge.Events;

public sealed class MergeFactoryEvent(string type, MergeFactoryRecipeReference? recipe) : Event(type)
{
    public const string CRAFT_COMPLETED = "MergeFactoryEvent.CRAFT_COMPLETED";
    public const string CRAFT_STARTED = "MergeFactoryEvent.CRAFT_STARTED";
    public const string INGREDIENT_ADDED = "MergeFactoryEvent.INGREDIENT_ADDED";
    public const string SPED_UP = "MergeFactoryEvent.SPED_UP";
    public const string READY = "MergeFactoryEvent.READY";

    public MergeFactoryRecipeReference? Recipe { get; } = recipe;
}
