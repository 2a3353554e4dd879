using Core.Items;
using Engine.Assets;
using Newtonsoft.Json;

namespace Core.Purchasing.Runtime;

/// <summary>All that is sold for money.</summary>
public sealed class ProductConfig : ConfigAsset
{
    private readonly ItemReference _currency = ItemReference.None;
    private readonly ProductConfiguration _configuration = new();

    /// <summary>What products are valued in.</summary>
    public ItemReference Currency => _currency;

    public ProductConfiguration Configuration => _configuration;
}

public sealed class ProductConfiguration
{
    [JsonProperty("Products")]
    private readonly List<Product> _products = [];

    public IReadOnlyList<Product> Products => _products;

    public Product? Get(string id) => _products.Find(product => product.ID == id);

    /// <summary>The product that the store knows by this name.</summary>
    public Product? GetStoreSpecific(string storeID) => _products.Find(product => product.StoreSpecificID == storeID);
}
