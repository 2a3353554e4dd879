using Core.Events;
using Game.Expedition;
using Game.Expedition.Advisor;
using Game.Expedition.MapTooltips;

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

    [Fact]
    public void A_bubble_that_the_player_has_opened_is_gone_before_the_hand_comes()
    {
        PlayUntil(() => Get<AdvisorController>().IsActive<TutorialUiHandModel>());
        Host.Seconds(2.5);
        Restart(rest: 0);
        Host.Seconds(0.3);
        Get<EventDispatcher>().Dispatch(new TapEvent(TapEvent.ENTITY, Find("M_001ML_Wheat")!));
        Host.Until(() => Get<MapTooltipController>().ActiveTarget is not null);
        Host.Until(() => Get<AdvisorController>().IsActive<TutorialUiHandModel>());
        Assert.Null(Get<MapTooltipController>().ActiveTarget);
    }
}
