using Game.Expedition.Advisor;

/// <summary>The lesson about the chest on the porch, which gives something for nothing.</summary>
public sealed class PorchChestTests() : HomeFixture("M_001ML_Quest05", PorchChest)
{
    private const string PorchChest = "CollectFreeChestTutorial";

    [Fact]
    public void A_hand_leads_to_the_chest_also_after_a_new_start()
    {
        PlayUntil(() => Get<AdvisorController>().IsActive<TutorialUiHandModel>());
        Restart();
        Host.Seconds(2);
        Assert.True(Get<AdvisorController>().IsActive<TutorialUiHandModel>());
        Player.Act();
        Assert.True(IsPassed(PorchChest));
        Assert.Empty(Leftovers.Find());
    }
}
