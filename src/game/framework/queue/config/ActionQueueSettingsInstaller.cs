using Engine.Assets;

namespace Core.ActionQueue;

public sealed class ActionQueueSettingsInstaller : Installer
{
    private readonly ActionQueueConfig? _actionQueueConfig =
        AssetStore.Current.LoadNow<ActionQueueConfig>("Common/Configs/ActionQueueConfig");

    public override void Install()
    {
        if (_actionQueueConfig is not null)
        {
            Container.AddInstance(_actionQueueConfig, As.Self).UnlessBound();
        }
    }
}
