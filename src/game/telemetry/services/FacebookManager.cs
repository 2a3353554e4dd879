using Core.Interface.Facebook;
using Core.Setup;

namespace Core.Facebook;

/// <summary>Computers have no such service: its setup fails, which nothing else needs, and events go nowhere.</summary>
[Setup(Grant = [SetupID.Facebook], Dependency = [SetupID.Profile, SetupID.GDPR])]
public sealed class FacebookManager : IFacebookManager, ISetupable
{
    public Flow<bool> Setup() => Flow.FromResult(false);

    public void Track(string @event, IReadOnlyDictionary<string, object>? parameters = null)
    {
    }

    public void TrackPurchase(float price, string currency, string productID, string transactionID)
    {
    }
}

public sealed class FacebookInstaller : Installer
{
    public override void Install() => Container.AddSetupable<FacebookManager>(As.Interfaces);
}
