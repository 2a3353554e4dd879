using Core.Common.Components;
using Engine.Assets;
using Newtonsoft.Json;

namespace Core.Items;

[JsonConverter(typeof(JsonConverterItemReference))]
public sealed class ItemReference(string guid) : AssetReference<Item>(guid)
{
    public static readonly ItemReference None = new("");
}

/// <summary>
/// Refuses items that the game no longer has, and none at all: an order for one could never be filled, and on a board nobody
/// would see it.
/// </summary>
public sealed class JsonConverterItemReference : JsonConverterAssetReference<ItemReference, Item>
{
    protected override ItemReference Deserialize(string text) => AssetStore.Current.Catalogue.Find(text) is not null
        ? base.Deserialize(text)
        : throw new FormatException($"There is no item {text}.");
}
