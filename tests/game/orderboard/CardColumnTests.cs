using Core.Items;
using Engine.Scenes;
using Game.Merge.UI;
using Game.OrderBoard.UI;
using Game.Quests;

/// <summary>The cards of quests and orders beside the merge board.</summary>
public sealed class CardColumnTests : OrderFixture
{
    [Theory]
    [InlineData(1600, 900)]
    [InlineData(1024, 768)]
    [InlineData(900, 1400)]
    public void Two_quests_and_three_orders_have_room_and_the_last_can_be_given(int width, int height)
    {
        Host.Resize(width, height);
        Ask("First");
        Ask("Second");
        Give("1 Pots4", "1 Bakes4");
        Host.Tap("Merge board");
        Host.Seconds(1);
        Assert.Equal(2, LoadedScenes.Current.FindAll<MergeQuestWidget>().Count(static card => card.IsActiveAndEnabled));
        Assert.InRange(Host.Find("Tasks/Content").Rect.Size.Y, 0, Host.Find("Tasks").Rect.Size.Y);

        var order = Orders[2];
        var card = LoadedScenes.Current.FindAll<MergeScreenOrderCardView>().Single(card => card.Model.OrderRecord == order);
        Host.Tap(Host.PointOf(card.Transform.Find("Button")!.SceneObject));
        Host.Seconds(1);
        Assert.DoesNotContain(order, Orders);
    }

    private static void Ask(string quest)
    {
        var wanted = ConsumablePack.Parse("1 Pots3").Reference.Guid;
        Story.Add(quest, $$"""
            "task": { "$type": "ItemAddedTaskConfig", "reference": "{{wanted}}", "count": 1, "name": "ui.ok", "icon": "items/coin" }
            """);
        Get<QuestManager>().SetDirty();
    }
}
