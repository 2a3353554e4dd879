using Core.Items;
using Core.Localization;
using Engine.Drawing;

namespace Bank;

/// <summary>What can stand on a tile of the shop.</summary>
public abstract class BankItem
{
    [LocalizationKey]
    private readonly string _title = "";
    private readonly Picture? _rewardIcon;

    public string ID { get; private init; } = "";

    public BundleType Type { get; private init; }

    public string Title => _title;

    public Picture? Icon { get; private init; }

    public BankSale Sale { get; private init; }

    /// <summary>Whether the tile stands out.</summary>
    public bool Special { get; private init; }

    /// <summary>What the player sees when they have bought it; the same picture unless another one is given.</summary>
    public Picture? RewardIcon => _rewardIcon ?? Icon;
}

/// <summary>Sells a product for money.</summary>
public sealed class BankProductItem : BankItem
{
    public string ProductID { get; private init; } = "";
}

/// <summary>Sells items for other items.</summary>
public sealed class BankConsumableItem : BankItem
{
    public ConsumablePack Price { get; private init; } = new(ItemReference.None);

    public IReadOnlyList<IPack> Rewards { get; private init; } = [];
}

/// <summary>Kinds of tiles.</summary>
public enum BundleType
{
    /// <summary>A large one, with several things.</summary>
    Bundle,

    /// <summary>A small one.</summary>
    Pack,

    /// <summary>Unfolds the shop.</summary>
    Moar,
}

/// <summary>The badges of a tile.</summary>
[Flags]
public enum BankSale
{
    None = 0,
    Best = 1,
    Popular = 2,

    /// <summary>Tells how much more there is for the money.</summary>
    Sale = 4,
}
