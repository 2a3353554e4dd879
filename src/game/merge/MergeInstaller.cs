/*
 * Fills the container of the location's scene with the trackers, controllers and managers of the
 * merge board. They reach one another by injection, as MergeBoardManager does with
 * BoostersController, so a class left out here is missed wherever it is injected. Entries with
 * Eager include classes that work by answering events, such as MergeStorageTracker.
 */
using Game.Analytics;
using Game.Boosters;
using Game.Boosters.Analytics;
using Game.Inventory;
using Game.Journal;
using Game.Merge.Analytics;
using Game.Merge.MergeHints;
using Game.Merge.UI;
using Game.UI;

namespace Game.Merge;

/// <summary>Binds everything that a location's merge board needs, for the scene of that location.</summary>
public sealed class MergeInstaller : Installer
{
    public override void Install()
    {
        Container.Add<MergeTutorialInputLocker>();
        Container.Add<MergeLocationAnalyticsProvider>();
        Container.Add<ItemsJournalTracker>();
        Container.Add<MergeStorageTracker>().Eager();
        Container.Add<MergeScreenTracker>();
        Container.Add<MergeBoardTracker>().Eager();
        Container.Add<LootboxController>();
        Container.Add<BoostersTracker>();
        Container.Add<BoostersController>();
        Container.Add<MergeInventoryMediator>().Eager();
        Container.Add<MergeHintSearch>();
        Container.Add<MergeBoardHintManager>().Eager();
        Container.Add<MergeBoardManager>().Eager();
        Container.Add<MergeQuestHintManager>().Eager();
        Container.Add<MergeQuestGoals>();
        Container.Add<MergeItemInfoManager>().Eager();
        Container.Add<MergeCellContentViewFactory>();
        Container.Add<MergeScreenMediator>();
        // It registers itself with FlyItemsSystem while its dependencies are injected, so it must
        // exist before the first item flies.
        Container.Add<MergeUIFlyManager>().Eager();
    }
}
