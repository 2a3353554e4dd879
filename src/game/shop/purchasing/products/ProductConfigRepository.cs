/*
 * Passes each lookup on to the injected ProductConfig, so that callers needn't know how the asset
 * nests its products; an id that matches nothing gives null.
 */
using Core.Items;

namespace Core.Purchasing.Runtime;

public sealed class ProductConfigRepository
{
    [Inject]
    private ProductConfig Config { get; set; } = null!;

    public ProductConfiguration Configuration => Config.Configuration;

    public ItemReference Currency => Config.Currency;

    public IReadOnlyList<Product> Products => Configuration.Products;

    public Product? Get(string id) => Configuration.Get(id);

    public Product? GetStoreSpecific(string storeID) => Configuration.GetStoreSpecific(storeID);
}
