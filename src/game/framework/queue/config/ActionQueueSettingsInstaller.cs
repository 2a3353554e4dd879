/*
 * Adds the queue's config to the container by its asset path.
 */
using Core.Common;

namespace Core.ActionQueue;

public sealed class ActionQueueSettingsInstaller : Installer
{
    public override void Install() => Container.AddConfig<ActionQueueConfig>("Common/Configs/ActionQueueConfig");
}
