/*
 * Registers the quest services with the container, among them listeners such as QuestLauncher and
 * PassedUnlocks that act on events.
 */
using Game.Common;
using Game.Quests.UI;

namespace Game.Quests;

public sealed class QuestInstaller : Installer
{
    public override void Install()
    {
        // Not marked eager itself, but QuestLauncher, which is, has it injected.
        Container.Add<QuestManager>();
        Container.Add<QuestLauncher>().Eager();
        Container.Add<PassedUnlocks>().Eager();
        Container.Add<EndOfExpeditions>().Eager();
        Container.Add<Deliveries>();
        Container.Add<QuestRequirementsResolver>().Eager();
        Container.Add<QuestFactory>();
        Container.Add<QuestChecker>().Eager();
        Container.Add<QuestTracker>().Eager();
        Container.Add<QuestWidgetController>().Eager();
        Container.Add<QuestSearch>();
    }
}
