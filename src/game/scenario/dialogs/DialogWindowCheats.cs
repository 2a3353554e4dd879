/*
 * Once the profile has loaded, puts a button into the cheat list that loads a dialog from the
 * admin assets and hands it to the dialog manager.
 */
using Core.Admin.Cheat;
using Core.PlayerProfile;
using Engine.Assets;

namespace Dialogs;

/// <summary>Shows a dialog on which to try looks and motions.</summary>
public sealed class DialogWindowCheats : ICheatProvider
{
    private const string TestDialog = "Test_Dialog";

    private readonly List<CheatItem> _cheats = [];

    public IEnumerable<CheatList> Cheats => [new("Dialogs", _cheats)];

    [Inject]
    private DialogManager DialogManager { get; set; } = null!;

    [EventHandler(ProfileEventSignal.LOADED)]
    private void AddCheats() => _cheats.Add(new CheatItem.GroupV(new CheatItem.Button(TestDialog, () => ShowTest().SafeForget())));

    private async Flow ShowTest()
    {
        // A load that gives null ends here, and no dialog is shown.
        if (await AssetStore.Current.Load<Dialog>("Admin/Dialogs/" + TestDialog) is { } dialog)
        {
            DialogManager.Show(dialog);
        }
    }
}
