/*
 * Holds the setup back until the stored consent is Accepted. Setup loops over Show, which asks
 * with one or two buttons and writes Accepted to the profile only for the last one. Any other
 * answer leaves the state alone, so the question comes again. Profile and localization have to be
 * set up first, as the loop reads the one and the question needs the other.
 */
using Core.Localization;
using Core.PlayerProfile;
using Core.Setup;
using Engine.Platform;

namespace Core.GDPR;

/// <summary>Asks for the player's consent at the first start. Until they accept, the game and all that reports about it wait.</summary>
[Setup(Grant = [SetupID.GDPR], Dependency = [SetupID.Localization, SetupID.Profile])]
public sealed class GDPRManager : ISetupable
{
    private const int Dismissed = -1;

    [Inject]
    private IProfileManager ProfileManager { get; set; } = null!;

    [Inject]
    private ILocalizationManager LocalizationManager { get; set; } = null!;

    [Inject(Optional = true)]
    private GDPRConfig? Config { get; set; }

    private GDPRProfile Profile => ProfileManager.Get<GDPRProfile>();

    private string LegalUrl => Config?.LegalUrl ?? "";

    public async Flow<bool> Setup()
    {
        while (Profile.State != GDPRAcceptState.Accepted)
        {
            await Show();

            // Lets the player leave the game in place of an answer.
            await Flow.NextFrame();
        }

        return true;
    }

    private async Flow Show()
    {
        // Accepting stays the last button, since the answer is compared with buttons.Length - 1: 0
        // without an address, 1 with one.
        string[] buttons = LegalUrl == "" ? ["accept.terms.ok"] : ["accept.terms.view", "accept.terms.ok"];
        var answer = await SystemServices.Current.Ask(
            LocalizationManager.Localize("accept.terms.title"),
            LocalizationManager.Localize("accept.terms.message"),
            Array.ConvertAll(buttons, key => LocalizationManager.Localize(key)));

        // Without this case a dismissal would end in the last branch and open the address, even an
        // empty one.
        if (answer == Dismissed)
        {
            Log.Info("[GDPR] dismiss");
        }
        else if (answer == buttons.Length - 1)
        {
            Log.Info("[GDPR] accept");
            Profile.State = GDPRAcceptState.Accepted;
        }
        else
        {
            Log.Info("[GDPR] show terms of service");
            SystemServices.Current.OpenAddress(LegalUrl);
        }
    }
}
