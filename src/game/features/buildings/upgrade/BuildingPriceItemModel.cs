using Core.Items;
using Core.UI;

namespace Game.Buildings.UI;

/// <summary>One place for a thing that a building costs.</summary>
/// <param name="useClicked">The player gives it.</param>
/// <param name="buyClicked">The player wants to buy what is missing of it, for this much.</param>
/// <param name="searchClicked">The player wants to know where it comes from.</param>
public sealed class BuildingPriceItemModel(
    Action<BuildingItemData> useClicked, Action<BuildingItemData, ConsumablePack> buyClicked, Action<BuildingItemData> searchClicked)
    : UIModel(Address)
{
    public const string Address = "Assets/GameAssets/Module/BuildingUpgrade/BuildingPriceItem";

    /// <summary>Coins for a single one.</summary>
    private ConsumablePack? _price;

    /// <summary>None when the building doesn't cost that many things.</summary>
    public BuildingItemData? BuildingItemData
    {
        get;
        set => (field, _price) = (value, value?.Price);
    }

    public bool IsVisible => BuildingItemData is not null;

    public bool IsFull => Missing == 0;

    /// <summary>Whether the player still has to get some of it.</summary>
    public bool IsLacking => BuildingItemData is { IsCollected: false } && !IsFull;

    public int PriceValue => (_price?.Amount ?? 0) * Missing;

    /// <summary>Coins for all that is missing.</summary>
    public ConsumablePack? GetPrice => IsFull ? null : new ConsumablePack(_price!.Reference, PriceValue);

    private int Missing => BuildingItemData is { } item ? Math.Max(0, item.Required.Amount - item.Current.Amount) : 0;

    public void OnUseClick()
    {
        if (BuildingItemData is { } item)
        {
            useClicked(item);
        }
    }

    public void OnBuyClick()
    {
        if (BuildingItemData is { } item && GetPrice is { } price)
        {
            buyClicked(item, price);
        }
    }

    public void OnSearchClicked()
    {
        if (BuildingItemData is { } item)
        {
            searchClicked(item);
        }
    }
}

/// <summary>One dot for each building that the player can leaf through.</summary>
public sealed class DotItemModel
{
    /// <summary>Whether its building is the one that is shown.</summary>
    public bool IsActive { get; set; }
}
