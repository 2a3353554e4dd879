using Core.Common.Components;
using Core.Items;
using Core.Purchasing.Runtime;
using Core.UI.Components;
using Engine.Assets;

namespace Bank;

/// <summary>What a tile shows and does.</summary>
public abstract class Bundle(BundleType type)
{
    protected Bundle(BankItem item)
        : this(item.Type)
    {
        BundleAsset = item.BundleAsset;
        Title = item.Title;
        Icon = item.Icon;
        Sale = item.Sale;
        Special = item.Special;
    }

    public BundleType Type { get; } = type;

    /// <summary>What a <see cref="BundleType.Custom"/> tile looks like.</summary>
    public AssetReference<ITemplate>? BundleAsset { get; }

    /// <summary>The localization key of the name.</summary>
    public string Title { get; protected init; } = "";

    public Icon? Icon { get; }

    public BankSale Sale { get; }

    /// <summary>Whether the tile stands out.</summary>
    public bool Special { get; }

    /// <summary>How much more there is for the money, in percent.</summary>
    public int Discount { get; protected init; }

    public Action? OnClick { get; set; }

    /// <summary>What the player gets.</summary>
    public virtual IReadOnlyList<IPack> Packs => [];
}

/// <summary>Costs money.</summary>
public sealed class BundleProduct : Bundle
{
    public BundleProduct(BankItem item, Product product)
        : base(item)
    {
        Product = product;
        Discount = product.Discount;
    }

    public Product Product { get; }

    public override IReadOnlyList<IPack> Packs => Product.Packs;
}

/// <summary>Costs other items.</summary>
public sealed class BundleConsumable(BankConsumableItem item) : Bundle(item)
{
    public ConsumablePack Price { get; } = item.Price;

    public override IReadOnlyList<IPack> Packs { get; } = item.Rewards;
}

/// <summary>Unfolds the shop.</summary>
public sealed class BundleMoar : Bundle
{
    public BundleMoar(IEnumerable<Bundle> hidden)
        : base(BundleType.Moar)
    {
        Title = "bank.more";
        Hidden = [.. hidden];
    }

    /// <summary>What is seen only then.</summary>
    public IReadOnlyList<Bundle> Hidden { get; }
}
