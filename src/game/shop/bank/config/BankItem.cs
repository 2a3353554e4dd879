using Core.Common.Components;
using Core.Items;
using Core.Localization;
using Core.UI.Components;
using Engine.Assets;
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

    /// <summary>The template of a <see cref="BundleType.Custom"/> tile.</summary>
    public AssetReference<ITemplate>? BundleAsset { get; private init; }

    public string Title => _title;

    public Icon? Icon { get; private init; }

    public BankSale Sale { get; private init; }

    /// <summary>Whether the tile stands out.</summary>
    public bool Special { get; private init; }

    /// <summary>What the player sees when they have bought it; the same picture unless another one is given.</summary>
    public Picture? RewardIcon => _rewardIcon ?? Icon?.Picture;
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

    /// <summary>One that was drawn for its item alone. It stands among the large ones.</summary>
    Custom,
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

    /// <summary>Says the same in words, and leaves no room for others.</summary>
    Moar = 8,
}
