namespace Core.Interface.Facebook;

/// <summary>An outside service that connects players.</summary>
public interface IFacebookManager
{
    void Track(string @event, IReadOnlyDictionary<string, object>? parameters = null);

    void TrackPurchase(float price, string currency, string productID, string transactionID);
}
