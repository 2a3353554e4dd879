using Core.Items;
using Engine.Assets;
using Game.Expedition.Advisor;
using Game.Merge;
using Game.Profile;
using Game.Quests;
using Game.UI;

/// <summary>The lesson in which the player builds the first barrel. It begins on the board, with all that a barrel costs.</summary>
public sealed class BarrelWorkshopTests : HomeFixture
{
    private const string Lesson = "LootboxProductionTutorial";

    public BarrelWorkshopTests()
        : base("M_001ML_Quest10", Lesson)
    {
        // Until the workshop is out of the fog, and the player has seen that.
        Get<PlayerController>().ProvideLevel(5);
        var quest = AssetStore.Current.LoadNow<QuestConfig>("Expeditions/M_001ML/Quests/M_001ML_Quest10")!.Reference;
        PlayUntil(() =>
            Get<PlayerController>().PlayerRecord.Level == 5
            && Get<QuestManager>().IsQuestActivated(quest)
            && Get<Attention>() is { IsFree: true, IsAwaited: false });
        Give("1 Pots3", "1 Garden2");
        Host.Tap("Merge board");
        Host.Seconds(1.5);
    }

    private static int Barrels =>
        Get<ItemManager>().Get<ConsumablePack>(AssetStore.Current.LoadNow<Item>("Common/Items/Lootbox")!.Reference).Amount;

    [Fact]
    public void Hands_lead_from_the_board_to_a_barrel()
    {
        PlayUntil(() => IsPassed(Lesson));
        Assert.Equal(1, Barrels);
        Assert.Empty(Leftovers.Find());
    }

    [Fact]
    public void The_arrow_over_the_workshop_stays_in_sight_when_the_window_becomes_narrow()
    {
        // All of the island is in this window, so the workshop can't come to the middle.
        Host.Resize(2400, 675);
        PlayUntil(() => Get<AdvisorController>().IsActive<MapArrowModel>());
        Host.Seconds(1);
        foreach (var width in new[] { 1200, 640 })
        {
            Host.Resize(width, 800);
            Host.Seconds(0.5);
            Assert.InRange(Host.PointOf(Host.Find("MapArrow")).X / width, 0.2f, 0.8f);
        }
    }

    [Fact]
    public void Who_ends_the_game_in_each_step_gets_one_barrel()
    {
        var steps = new HashSet<string>();
        while (!IsPassed(Lesson))
        {
            PlayUntil(() => IsPassed(Lesson) || (StepOf(Lesson) is { } step && steps.Add(step)));

            // Until the step is saved.
            Host.Seconds(2.5);
            Restart();
        }

        Assert.Equal(5, steps.Count);
        Assert.Equal(1, Barrels);
        Assert.Empty(Leftovers.Find());
    }

    [Theory]
    [InlineData("Step1")]
    [InlineData("Step2")]
    public void Who_throws_away_the_only_pot_after_a_start_is_led_to_no_workshop_until_there_is_another_one(string step)
    {
        PlayUntil(() => StepOf(Lesson) == step);
        Host.Seconds(2.5);
        Restart(rest: 0);
        OpenBoard();
        Take("Pots3");
        Host.Tap("Page/Home");
        Host.Seconds(3);
        Assert.Empty(Leftovers.Find());
        Give("1 Pots3");
        PlayUntil(() => IsPassed(Lesson));
        Assert.Equal(1, Barrels);
    }

    [Fact]
    public void Who_opens_the_board_right_after_a_start_takes_the_barrel_when_they_come_back()
    {
        PlayUntil(() => StepOf(Lesson) == "Step4");
        Host.Seconds(2.5);
        Restart(rest: 0);
        OpenBoard();
        Assert.Empty(Leftovers.Find());
        Host.Tap("Page/Home");
        Host.Until(() => Get<AdvisorController>().IsActive<TutorialUiHandModel>());

        // While the hand is there, they can't go back.
        Host.Tap("Merge board");
        Host.Seconds(2);
        Assert.False(Get<IMergeContext>().IsBoardOpen);
        PlayUntil(() => IsPassed(Lesson));
        Assert.Equal(1, Barrels);
        Assert.Empty(Leftovers.Find());
    }

    [Fact]
    public void Who_closes_the_window_just_before_a_hand_would_show_how_sees_none()
    {
        PlayUntil(() => StepOf(Lesson) == "Step4");
        Host.Until(() => Get<AdvisorController>().IsActive<TutorialUiHandModel>());
        Host.Tap("Buttons/Main");
        Host.Until(() => Barrels == 1);

        // The window takes its time to close.
        Host.Seconds(2.8);
        Host.Tap("LootboxBuildingPopup/Body/Close");
        Host.Seconds(1);
        Assert.True(IsPassed(Lesson));
        Assert.Empty(Leftovers.Find());
    }

    [Theory]
    [MemberData(nameof(UnrulyPlayerTests.Seeds), MemberType = typeof(UnrulyPlayerTests))]
    public void Nobody_gets_stuck_who_does_something_else(int seed)
    {
        MisbehaveUntil(() => Barrels > 0 && StepOf(Lesson) is null, new Random(seed));

        // With a new level, the yard may come out of its fog.
        Host.Until(() => !Leftovers.Find().Any());
    }
}
