using Core.Items;

namespace Game.OrderBoard.Configs;

/// <summary>Something that may be ordered, and what it is worth in the energy of the home.</summary>
public sealed class ItemMetaEnergyCostConfig(ItemReference item, float cost)
{
    public ItemReference Item => item;

    public float Cost => cost;
}
