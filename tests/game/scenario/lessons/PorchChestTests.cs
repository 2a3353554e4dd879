/*
 * Checks that the hand at the porch chest comes, survives a restart and gives way once the chest
 * is opened, whoever or whatever interferes. The tests first wait for the hand, so that the chest
 * is there, and some then restart without rest to act before the hand returns. Passing the lesson
 * must leave nothing behind on the screen.
 */
using System.Numerics;
using Core.Events;
using Engine.Drawing;
using Game.Expedition;
using Game.Expedition.Advisor;
using Game.Expedition.Entities.EntityComponents;
using Game.Expedition.MapTooltips;
using Game.Location.Actions;

/// <summary>The lesson about the chest on the porch, which gives something for nothing.</summary>
public sealed class PorchChestTests() : HomeFixture("M_001ML_Quest05", PorchChest)
{
    private const string PorchChest = "CollectFreeChestTutorial";

    [Fact]
    public void A_hand_leads_to_the_chest_also_after_a_new_start()
    {
        WaitForHand();
        Restart();
        Host.Seconds(2);
        Assert.True(Get<AdvisorController>().IsActive<TutorialUiHandModel>());
        // A single act has to be enough, as the hand leaves the player just one thing to do.
        Player.Act();
        Assert.True(IsPassed(PorchChest));
        Assert.Empty(Leftovers.Find());
    }

    [Fact]
    public void The_chest_can_be_tapped_where_the_stalls_bubble_would_lie_over_it()
    {
        WaitForHand();
        var chest = Find("M_001ML_PorchChest")!.SceneObject.Get<StageComponent>()!.WorldBounds;
        // Picks a point a quarter across and two fifths up from the lower bound, then turns it
        // into pixels. A chest at (2, 1) with size (4, 5) is tapped at (3, 3).
        Host.Tap(Vector2.Transform(chest.Min + (chest.Size * new Vector2(0.25f, 0.4f)), Camera.Main!.View.ToPixels));
        Host.Seconds(1);
        Assert.True(IsPassed(PorchChest));
    }

    [Fact]
    public void Who_taps_a_chest_that_opens_slowly_before_the_hand_comes_is_free()
    {
        WaitForHand();
        Host.Seconds(2.5);
        Restart(rest: 0);
        Host.Until(() => Host.CanTap("Merge board"));
        var chest = Find("M_001ML_PorchChest")!.SceneObject;
        // Makes collecting take a while, so the lesson would come due when the chest is tapped but
        // not yet gone.
        chest.Add(new CollectReaction { Action = new Delay { Duration = 2 } });
        Host.Tap(Host.PointOf(chest));
        Host.Seconds(5);
        Assert.True(IsPassed(PorchChest));
        Assert.Empty(Leftovers.Find());
    }

    [Fact]
    public void A_bubble_that_the_player_has_opened_is_gone_before_the_hand_comes()
    {
        WaitForHand();
        Host.Seconds(2.5);
        Restart(rest: 0);
        Host.Seconds(0.3);
        Get<EventDispatcher>().Dispatch(new TapEvent(TapEvent.ENTITY, Find("M_001ML_Wheat")!));
        // Makes sure the bubble was really open. Without this, the last assertion would also hold
        // if no bubble had ever appeared.
        Host.Until(() => Get<MapTooltipController>().ActiveTarget is not null);
        Host.Until(() => Get<AdvisorController>().IsActive<TutorialUiHandModel>());
        Assert.Null(Get<MapTooltipController>().ActiveTarget);
    }

    /// <summary>The player would open the chest before that, if they went on.</summary>
    private void WaitForHand()
    {
        PlayUntil(() => Find("M_001ML_PorchChest") is not null);
        Host.Until(() => Get<AdvisorController>().IsActive<TutorialUiHandModel>());
    }
}
