using Core.Localization;
using Engine.Assets;

namespace Core.Purchasing.Store;

/// <summary>What the store is to sell, by its own names.</summary>
public sealed class StoreCatalogue : ConfigAsset
{
    private readonly List<CatalogueProduct> _products = [];

    public IEnumerable<CatalogueProduct> Products => _products.Where(product => product.ID.Length > 0);
}

public sealed class CatalogueProduct
{
    private readonly string _id = "";
    private readonly ProductType _type;
    [LocalizationKey]
    private readonly string _name = "";
    private readonly decimal _usd;

    public string ID => _id;

    public ProductType Type => _type;

    /// <summary>The localization key of what the player reads when they pay.</summary>
    public string Name => _name;

    public decimal USD => _usd;
}
