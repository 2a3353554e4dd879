/*
 * Registers the two configs and the managers that have them injected, and adds the cheats for the
 * dialog window only when Constants.Admin is set.
 */
using Core.Common;
using Game.Characters;

namespace Dialogs;

public sealed class DialogInstaller : Installer
{
    public override void Install()
    {
        Container.AddConfig<DialogConfig>("Common/Configs/DialogConfig");
        Container.AddConfig<CharacterDatabase>("Common/Configs/CharacterDatabase");
        Container.Add<CharacterManager>().Eager();
        Container.Add<DialogManager>().Eager();
        if (Constants.Admin)
        {
            Container.Add<DialogWindowCheats>(As.Interfaces).Eager();
        }
    }
}
