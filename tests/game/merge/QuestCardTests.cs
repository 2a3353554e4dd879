using Core.Events;
using Engine.Scenes;
using Game.Merge.Events;
using Game.Merge.UI;
using Game.Quests;

public sealed class QuestCardTests : BoardFixture
{
    [Fact]
    public void A_quest_that_comes_while_another_takes_its_leave_gets_its_card()
    {
        Want("a2", 1, "First");
        Get<EventDispatcher>().Dispatch(new MergeQuestWidgetEvent(MergeQuestWidgetEvent.QUESTS_CHANGED));
        Host.Seconds(1);
        Assert.Equal(["First"], Cards);

        Get<QuestManager>().Quests.Single().Task!.Complete();
        Want("a3", 1, "Second");
        Assert.Equal(["First"], Cards);
        Host.Seconds(3);
        Assert.Equal(["Second"], Cards);
    }

    private static IEnumerable<string> Cards => LoadedScenes.Current.FindAll<MergeQuestWidget>()
        .Where(card => card.IsActiveAndEnabled).Select(card => card.Model!.Reference.AssetName);
}
