using Game.Expedition.Advisor;

/// <summary>Somebody who made their first toast before a hand could show them how, and can make the kitchen better by now.</summary>
public sealed class LateToastTests() : HomeFixture("M_001ML_Quest11", "UpgradeBuildingSoftTutorial", WayOffBoard, Workshop)
{
    private const string WayOffBoard = "FarmContent14Tutorial";
    private const string Workshop = "FarmContent15Tutorial";

    [Fact]
    public void They_are_taught_it_no_more()
    {
        HearPeopleOut();
        Give("1 Pots4", "1 Bakes4", "2 Bakes2");
        Host.Until(() => Get<AdvisorController>().IsActive<MapArrowModel>());
        Host.Tap("Merge board");
        Host.Seconds(2);
        Assert.Empty(Leftovers.Find());
        Assert.True(IsPassed(WayOffBoard) && IsPassed(Workshop));
    }
}
