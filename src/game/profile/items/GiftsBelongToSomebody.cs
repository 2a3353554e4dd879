using Engine.Assets;

namespace Core.Items;

/// <summary>A new player gets nothing at all if one of the first gifts is no item of theirs.</summary>
public sealed class GiftsBelongToSomebody : IContentRule
{
    public void Check(ContentCheck content)
    {
        var owned = content.Find<AbstractItemConfig>().SelectMany(found => found.Value.Items).ToHashSet();
        foreach (var (config, place) in content.Find<ItemConfig>())
        {
            foreach (var gift in config.InitialItems.Where(gift => !owned.Contains(gift.Reference)))
            {
                content.Fail(place, $"_initialItems gives {gift.Reference.AssetName}, which no list of items has");
            }
        }
    }
}
