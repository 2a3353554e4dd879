using Core.Items;
using Engine.Assets;
using Game.Expedition.Advisor;

/// <summary>The way from the flour on the board to the first toast.</summary>
public sealed class FirstToastTests() : HomeFixture("M_001ML_Quest02", WayOffBoard)
{
    private const string WayOffBoard = "FarmContent14Tutorial";
    private const string Workshop = "FarmContent15Tutorial";

    [Fact]
    public void Hands_lead_off_the_board_and_to_the_toast()
    {
        PlayUntil(() => IsPassed(WayOffBoard));
        Assert.Equal("MergeBoardBack", PointedAt());
        PlayUntil(() => IsPassed(Workshop));
        Host.Seconds(1);
        Assert.Empty(Leftovers.Find());
    }

    [Fact]
    public void Who_ends_the_game_in_each_step_goes_on_there()
    {
        var steps = new HashSet<string>();
        while (!IsPassed(Workshop))
        {
            PlayUntil(() => IsPassed(Workshop) || (StepOf(Workshop) is { } step && steps.Add(step)));
            Restart();
            Host.Seconds(1);
        }

        Assert.Equal(4, steps.Count);
        Host.Seconds(1);
        Assert.Empty(Leftovers.Find());
    }

    [Fact]
    public void Who_has_no_flour_left_is_free_to_make_more()
    {
        PlayUntil(() => IsPassed(WayOffBoard));
        var flour = AssetStore.Current.LoadNow<Item>("Common/Items/Bakes2")!.Reference;
        Get<ItemManager>().Apply(new Transaction(Get<ItemManager>().Get<ConsumablePack>(flour).Negate(), "test"));
        Player.Act();
        Assert.Empty(Leftovers.Find());
        PlayUntil(() => IsPassed(Workshop));
    }

    [Fact]
    public void Who_comes_back_just_before_the_toast_is_ready_can_take_it()
    {
        PlayUntil(() => StepOf(Workshop) == "Step3");
        Restart();
        Host.Until(() => Get<AdvisorController>().IsActive<MapArrowModel>());
        Host.Clock.Advance(TimeSpan.FromHours(1).TotalSeconds);
        PlayUntil(() => IsPassed(Workshop), deeds: 10);
        Assert.Empty(Leftovers.Find());
    }

    [Theory]
    [MemberData(nameof(UnrulyPlayerTests.Seeds), MemberType = typeof(UnrulyPlayerTests))]
    public void Nobody_gets_stuck_who_does_something_else(int seed)
    {
        MisbehaveUntil(() => IsPassed(Workshop), new Random(seed));
        Host.Seconds(5);
        Assert.Empty(Leftovers.Find());
    }

    private static string? PointedAt() => Get<AdvisorController>().GetLifecycle<TutorialUiHandModel>()?.Anchor;
}
