using Core.Items;
using Core.PlayerProfile;
using Newtonsoft.Json;

namespace Game.Crafting;

/// <summary>What a workshop makes or has made. It yields what it was begun with, whatever the recipe says later.</summary>
public sealed class EntityCraftItem : ProfileRecord
{
    [JsonProperty("RecipeId")]
    private string _recipeId = "";

    [JsonProperty("Product", Required = Required.AllowNull)]
    private ConsumablePack _product = null!;

    [JsonProperty("Duration")]
    private long _duration;

    public string RecipeId => _recipeId;

    public ConsumablePack Product => _product;

    /// <summary>In seconds.</summary>
    public long Duration => _duration;

    public static EntityCraftItem Create(string recipeId, ConsumablePack product, long duration) =>
        new() { _recipeId = recipeId, _product = product, _duration = duration };
}
