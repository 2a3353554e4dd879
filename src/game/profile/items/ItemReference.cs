using Core.Common.Components;
using Newtonsoft.Json;

namespace Core.Items;

[JsonConverter(typeof(JsonConverterAssetReference<ItemReference, Item>))]
public sealed class ItemReference(string guid) : AssetReference<Item>(guid)
{
    public static readonly ItemReference None = new("");
}
