using Core.Common;
using Core.GameState;
using Core.Items;
using Core.PlayerProfile;
using Engine.Assets;
using Game.Expedition.Advisor;
using Game.Merge;
using Game.Meta;
using Game.Tutorial;
using Game.UI.Transition;

/// <summary>The lesson about the first barrel, which begins on the board.</summary>
public sealed class BarrelLessonTests : MapFixture
{
    public BarrelLessonTests()
    {
        Enter("ssss", "ssZs", "ssss");
        _ = Get<IGameStateManager>().Enter<MetaState, DefaultTransition>();
        Host.Until(() => ContainerContext.Instance.Container?.Find<IMergeContext>() is MetaStateContext);
        Host.Seconds(2);
        Get<TutorialManager>().Register(AssetStore.Current.LoadNow<TutorialConfig>("Expeditions/M_001ML/Tutorials/All"));
        Get<TutorialManager>().Launch(produce: false);
        Get<ItemManager>().Apply(new Transaction(new ConsumablePack(Item("Lootbox"), 1), "test"));
        Get<Core.Events.EventDispatcher>().Dispatch(new GameTutorialEvent(GameTutorialEvent.HARD_ACTIVATE_BUTTON, "HUD MergeButton"));
        Host.Frames(2);
    }

    private static bool IsPassed => Get<IProfileManager>().Get<GameTutorialRecord>().HasKey(GameTutorialCommonMarks.LootboxSoftHint);

    [Fact]
    public void Who_follows_the_hands_gets_a_pot_out_of_the_barrel()
    {
        Host.Tap("Merge board");
        Host.Seconds(1.5);
        Host.Tap(Host.PointOf(Host.Find("TutorialUiHand (1)")));
        Host.Seconds(1.5);
        Assert.False(Get<AdvisorController>().IsActive<TutorialUiHandModel>());
        var barrel = Get<IMergeContext>().Record.Board.Values.Single(item => item.Reference.Equals(Item("Lootbox")));
        var place = Host.PointOf(Get<MergeBoardManager>().GetItemCell(barrel)!.SceneObject);
        for (var taps = 0; taps < 2; taps++)
        {
            Assert.False(IsPassed);
            Host.Tap(place);
            Host.Seconds(0.5);
        }

        Assert.True(IsPassed);
        Assert.Equal(1, Get<ItemManager>().Get<ConsumablePack>(Item("Pots2")).Amount);
    }

    [Fact]
    public void Who_leaves_the_board_instead_is_free()
    {
        Host.Tap("Merge board");
        Host.Seconds(1.5);
        Host.Tap("Page/Home");
        Host.Seconds(1.5);
        Assert.True(IsPassed);
        Assert.False(Get<AdvisorController>().IsActive<TutorialUiHandModel>());
        Assert.False(Get<TutorialManager>().IsActive(AssetStore.Current!.LoadNow<TutorialStepConfig>("Expeditions/M_001ML/Tutorials/Barrel")!.Reference));
    }

    private static ItemReference Item(string name) => AssetStore.Current!.LoadNow<Item>("Common/Items/" + name)!.Reference;
}
