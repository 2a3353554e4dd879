using Core.Items;
using Engine.Assets;
using PlayerItemConfig = Core.Items.ItemConfig;

namespace Game.Items;

/// <summary>The player's items, and those among them that the game knows by name.</summary>
public sealed class ItemConfig : PlayerItemConfig
{
    [Needed]
    private readonly ItemReference _coin = ItemReference.None;
    [Needed]
    private readonly ItemReference _energy = ItemReference.None;
    [Needed]
    private readonly ItemReference _experience = ItemReference.None;
    [Needed]
    private readonly ItemReference _metaEnergy = ItemReference.None;

    public ItemReference Coin => _coin;

    /// <summary>Spent on the board.</summary>
    public ItemReference Energy => _energy;

    public ItemReference Experience => _experience;

    /// <summary>Spent on the map.</summary>
    public ItemReference MetaEnergy => _metaEnergy;
}
