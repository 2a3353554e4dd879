using Core.Build;
using Game.Location.Extensions;

namespace Core.Purchasing.Runtime;

/// <summary>
/// The same game may be sold under several names, and each has products of its own in the store. Their ids differ only in
/// the name of the application.
/// </summary>
public sealed class PurchasingConfig : ScriptableSingleton<PurchasingConfig>
{
    private readonly string _defaultAppId = "";
    private readonly List<StoreSpecific> _data = [];

    public static string GetStoreSpecificID(Product product) =>
        Instance?.GetStoreSpecificID(product, BuildConstants.ApplicationID) ?? product.ID;

    /// <summary>What the store calls a product for this application.</summary>
    public string GetStoreSpecificID(Product product, string application) =>
        _data.FindLast(entry => entry.AppID == application) is { } entry && _defaultAppId.Length > 0
            ? product.ID.Replace(_defaultAppId, entry.InAppPrefix)
            : product.ID;

    public sealed class StoreSpecific
    {
        private readonly string _appID = "";
        private readonly string _inAppPrefix = "";

        public string AppID => _appID;

        /// <summary>Stands in ids where others have the usual application.</summary>
        public string InAppPrefix => _inAppPrefix;
    }
}
