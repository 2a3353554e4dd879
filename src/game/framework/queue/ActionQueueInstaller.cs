/*
 * Registers the queue under its interfaces, and its config repository for the queue alone.
 */
namespace Core.ActionQueue;

public sealed class ActionQueueInstaller : Installer
{
    public override void Install()
    {
        Container.Add<ActionQueueConfigRepository>().OnlyFor<ActionQueue>();
        Container.Add<ActionQueue>(As.Interfaces).Eager();
    }
}
