using Core.Common.Addressable;
using Core.Common.Collections;
using Core.Common.Components;
using Core.Items;
using Core.Localization;
using Engine.Assets;
using Engine.Drawing;
using Game.Quests;
using Newtonsoft.Json;

namespace Game.Crafting.Configs;

/// <summary>What a workshop makes out of what.</summary>
public sealed class CraftRecipe : AddressableConfigAsset<CraftRecipeReference>
{
    [Needed]
    private readonly string _id = "";
    [LocalizationKey]
    private readonly string _name = "";
    private readonly Picture? _sprite;
    private readonly List<ConsumablePack> _cost = [];
    [Needed]
    private readonly ConsumablePack _product = null!;
    [RangeLimit(0)]
    private readonly long _duration;
    private readonly QuestReference? _quest;

    public string Id => _id;

    public string Name => _name;

    public Picture? Sprite => _sprite;

    public IReadOnlyList<ConsumablePack> Cost => _cost;

    public ConsumablePack Product => _product;

    /// <summary>In seconds.</summary>
    public long Duration => _duration;

    /// <summary>The only one who wants the product, if there is nothing else to do with it.</summary>
    public QuestReference? Quest => _quest;
}

[JsonConverter(typeof(JsonConverterAssetReference<CraftRecipeReference, CraftRecipe>))]
public sealed class CraftRecipeReference(string guid) : AssetReference<CraftRecipe>(guid);
