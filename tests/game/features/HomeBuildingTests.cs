using System.Numerics;
using Core.Events;
using Core.GameState;
using Core.Items;
using Driver;
using Engine.Assets;
using Engine.Drawing;
using Game.Expedition;
using Game.Expedition.Entities;
using Game.Meta;
using Game.Quests;
using Game.UI.Transition;

/// <summary>The buildings of the real home, with the story as far as each needs it.</summary>
public sealed class HomeBuildingTests : LocationFixture
{
    [Fact]
    public void The_order_board_and_the_big_lamp_stand_again_when_the_story_wants_it()
    {
        using var game = Play();
        _ = Get<IGameStateManager>().Enter<MetaState, DefaultTransition>();
        game.Seconds(4);
        var pieces = "1 Pots4, 1 Garden3, 1 Pots5, 1 Bakes5, 1 Garden5".Split(", ").Select(ConsumablePack.Parse);
        Assert.True(Get<ItemManager>().Apply(new Transaction(pieces, "test")));
        game.Seconds(3);

        Tap(game, "M_001ML_Orders_01");
        Assert.Null(game.TryFind("UpgradeBuildingWindow"));
        Reach("M_001ML_Quest04", QuestStatus.Initiated);
        Improve(game, "M_001ML_Orders_01");
        Assert.NotNull(Find("M_001ML_Orders_02"));

        Reach("M_001ML_Quest10", QuestStatus.Concluded);
        Get<EventDispatcher>().Dispatch(new QuestEvent(QuestEvent.CONCLUDED));
        game.Seconds(5);
        Assert.Null(Find("M_001ML_Zone_2"));

        Reach("M_001ML_Quest14", QuestStatus.Initiated);
        Improve(game, "M_001ML_Light_01");
        game.Tap("Continue");
        game.Seconds(2);
        var oil = Oil();
        Tap(game, "M_001ML_Light_02");
        Tap(game, "M_001ML_Light_02");
        Assert.Equal(oil + 10, Oil());
    }

    private static int Oil() => Get<ItemManager>().Get<ConsumablePack>(Get<Game.Items.ItemConfig>().MetaEnergy).Amount;

    private static void Reach(string quest, QuestStatus status) => Get<IQuestProvider>().Profile
        .Get(new QuestReference(AssetStore.Current.Catalogue.Find("Expeditions/M_001ML/Quests/" + quest)!.Guid)).Status = status;

    private static IEntity? Find(string blueprint) =>
        Get<IExpeditionContext>().Model!.Map!.Entities.SingleOrDefault(entity => entity.EntityConfig.Id == blueprint);

    private static void Improve(HeadlessHost game, string blueprint)
    {
        Tap(game, blueprint);
        game.Tap("Main/Upgrade");
        game.Seconds(5);
    }

    private static void Tap(HeadlessHost game, string blueprint)
    {
        var place = Find(blueprint)!.WorldPosition;
        game.Tap(Vector2.Transform(new Vector2(place.X, place.Y + 0.8f), Camera.Main!.View.ToPixels));
        game.Seconds(1);
    }
}
