/*
 * Holds one factory recipe and judges whether a set of items suits it.
 * MergeFactoryConfig.GetRecipe joins IsMatch, which only turns down surpluses, with Needs, which
 * turns down items foreign to the recipe, so a partly filled factory can already lead to one.
 * IsCompleteMatch is stricter and wants the exact amounts. Other data names a recipe through
 * MergeFactoryRecipeReference, by guid.
 */
using Core.Common.Addressable;
using Core.Common.Collections;
using Core.Common.Components;
using Core.Items;
using Core.Localization;
using Engine.Assets;
using Engine.Drawing;
using Game.Expedition.Configs;
using Newtonsoft.Json;

namespace Game.Merge.Configs;

public sealed class MergeFactoryRecipe : AddressableConfigAsset<MergeFactoryRecipeReference>
{
    [LocalizationKey]
    private readonly string _name = "";
    private readonly Picture? _sprite;
    [Needed]
    private readonly List<ConsumablePack> _ingredients = [];
    [Needed]
    private readonly ItemReference _result = ItemReference.None;
    [RangeLimit(0)]
    private readonly long _duration;
    private readonly SpeedUpSettings _speedUpSettings = new();

    public string Name => _name;

    public Picture? Sprite => _sprite;

    public IReadOnlyList<ConsumablePack> Ingredients => _ingredients;

    public ItemReference Result => _result;

    /// <summary>Seconds.</summary>
    public long Duration => _duration;

    public SpeedUpSettings SpeedUpSettings => _speedUpSettings;

    public bool Needs(ItemReference item) => _ingredients.Exists(pack => pack.Reference.Equals(item));

    /// <summary>Whether there aren't too many of any ingredient yet. Items that it doesn't need don't matter.</summary>
    public bool IsMatch(IReadOnlyDictionary<ItemReference, int> includeItems)
    {
        foreach (var (item, count) in includeItems)
        {
            // With 2 of an item needed, a count of 1 or 2 passes and 3 fails. An item that no
            // ingredient names finds no pack and is skipped.
            if (_ingredients.Find(pack => pack.Reference.Equals(item)) is { } pack && pack.Amount < count)
            {
                return false;
            }
        }

        // Too few isn't a mismatch, so an empty dictionary gets here as well and matches.
        return true;
    }

    /// <summary>Whether every ingredient is there in its exact number.</summary>
    public bool IsCompleteMatch(IReadOnlyDictionary<ItemReference, int> ingredients) =>
        _ingredients.TrueForAll(pack => ingredients.GetValueOrDefault(pack.Reference) == pack.Amount);
}

[JsonConverter(typeof(JsonConverterAssetReference<MergeFactoryRecipeReference, MergeFactoryRecipe>))]
public sealed class MergeFactoryRecipeReference(string guid) : AssetReference<MergeFactoryRecipe>(guid);
