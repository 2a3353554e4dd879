using Core.Common;
using Core.Interface.Facebook;
using Core.PlayerProfile;
using Core.Setup;

namespace Core.Facebook;

/// <summary>
/// Starts the social service's SDK, which counts by itself how often the game is opened. Without one for the platform its
/// setup fails, which nothing else needs.
/// </summary>
[Setup(Grant = [SetupID.Facebook], Dependency = [SetupID.Profile, SetupID.GDPR])]
public sealed class FacebookManager : IFacebookManager, ISetupable
{
    public bool Available { get; private set; }

    [Inject]
    private IProfileManager ProfileManager { get; set; } = null!;

    [Inject(Optional = true)]
    private IFacebookSdk? Sdk { get; set; }

    public async Flow<bool> Setup()
    {
        if (Sdk is null)
        {
            Log.Warning($"[FacebookManager] Not implemented for current platform: {Device.Platform}");
            return false;
        }

        // The SDK answers on any thread; the wait brings the answer back to the frame.
        var answer = new TaskCompletionSource();
        Sdk.Initialize(
            () => answer.TrySetResult(),
            isVisible => _ = RunOnMainThread(() => Clock.Current.Scale = isVisible ? 1 : 0));
        await answer.Task;
        if (!Sdk.IsInitialized)
        {
            Log.Error("[FacebookManager] unable to initialize Facebook");
            return false;
        }

        Available = true;
        Sdk.ActivateApp();
        FacebookProperties.Instance.UserID = ProfileManager.UserID;
        return true;
    }

    /// <summary>Does nothing: nobody reads such events there.</summary>
    public void Track(string @event, IReadOnlyDictionary<string, object>? parameters = null)
    {
    }

    /// <summary>Does nothing, for the same reason.</summary>
    public void TrackPurchase(float price, string currency, string productID, string transactionID)
    {
    }
}

public sealed class FacebookInstaller : Installer
{
    public override void Install() => Container.AddSetupable<FacebookManager>();
}
