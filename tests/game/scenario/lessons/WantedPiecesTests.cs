using Game.Expedition.Advisor;

/// <summary>A quest waits for pieces that a house would like, too.</summary>
public sealed class WantedPiecesTests() : HomeFixture("M_001ML_Quest04", "UpgradeBuildingSoftTutorial")
{
    [Fact]
    public void No_arrow_leads_to_a_better_kitchen_while_the_order_board_wants_the_honey_pot()
    {
        HearPeopleOut();
        Give("1 Pots4", "1 Bakes4");
        Host.Seconds(5);
        Assert.False(Get<AdvisorController>().IsActive<MapArrowModel>());
    }
}
