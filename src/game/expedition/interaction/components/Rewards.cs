using Core.Items;
using Game.Items;
using Game.TamselECS;

namespace Game.Expedition.Features.Interaction;

/// <summary>Says everything that something could give. Whoever looks for an item finds it by that.</summary>
public interface ILootItemsProvider
{
    IEnumerable<ItemReference> GetAllItems();
}

/// <summary>Says the most that something could give.</summary>
public interface ILootDumper
{
    IEnumerable<ConsumablePack> GetLootDump();
}

/// <summary>Gives something. Each call is a roll of its own.</summary>
public interface ILootComponent : IComponent
{
    IEnumerable<IPack> ResolveLoot();

    bool Contains(ItemReference item);
}

public sealed class InteractionReward : ILootComponent, ILootItemsProvider, ILootDumper
{
    public IReadOnlyList<Loot> Loot { get; init; } = [];

    public IEnumerable<IPack> ResolveLoot() => Loot.Resolve();

    public bool Contains(ItemReference item) => Loot.Any(loot => item.Equals(loot.Reference));

    public IEnumerable<ItemReference> GetAllItems() => Loot.Select(loot => loot.Reference).OfType<ItemReference>();

    public IEnumerable<ConsumablePack> GetLootDump() => Loot.Select(loot => loot.Pack).OfType<ConsumablePack>();
}

/// <summary>A reward from tables: one of several things, something with a chance, and so on.</summary>
public sealed class InteractionComplexReward : ILootComponent, ILootItemsProvider, ILootDumper
{
    private readonly List<ILootContainer> _loot = [];

    public IEnumerable<IPack> ResolveLoot() => _loot.Resolve();

    public bool Contains(ItemReference item) => _loot.Contains(item);

    public IEnumerable<ItemReference> GetAllItems() => _loot.GetAllItems();

    public IEnumerable<ConsumablePack> GetLootDump() => _loot.GetLootDump();
}
