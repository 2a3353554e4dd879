using Core.Items;
using Game.Expedition.Blueprints;
using Game.Search;
using Game.Tags;

namespace Game.Expedition.Search.Model;

public sealed class TagSelectorSearchModel(ITagSelector tagSelector) : SearchModel
{
    public ITagSelector TagSelector { get; } = tagSelector;
}

/// <summary>An item that somebody needs.</summary>
public sealed class ItemReferenceSearchModel(ItemReference item, bool self) : SearchModel
{
    public ItemReference Item { get; } = item;

    /// <summary>Whether one that lies on the board already is an answer, too.</summary>
    public bool Self { get; } = self;
}

public sealed class EntitySearchModel(EntityConfig entityConfig) : SearchModel
{
    public EntityConfig EntityConfig { get; } = entityConfig;
}

public sealed class RecipeSearchModel(string recipeId) : SearchModel
{
    public string RecipeId { get; } = recipeId;
}
