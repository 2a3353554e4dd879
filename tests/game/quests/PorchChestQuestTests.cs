/*
 * Plays the porch chest's quests in a running home fixture and checks that Quest05 and Quest06
 * still get done when the gift is taken early, late or before a restart. Uncover must come first,
 * because it removes the heap and makes the chest findable. TakeGift then collects the gift and
 * returns once the chest's timer runs. IsOver reads the result from the quest provider and the
 * manager.
 */
using Core.UI.StateView;
using Game.Expedition.Features;
using Game.Expedition.Features.Interaction;
using Game.Quests;
using Game.TamselECS;

/// <summary>The quest that asks for the gift on the porch, which comes again only after hours.</summary>
public sealed class PorchChestQuestTests() : HomeFixture("M_001ML_Quest05", "none")
{
    private const string Chest = "M_001ML_PorchChest";
    private const string Gift = "FreeGeneratorInlay/Gift/Paper";

    [Fact]
    public void Whoever_takes_the_gift_before_the_quest_asks_for_it_has_done_it()
    {
        HearPeopleOut();
        Host.Tap("Merge board");
        Uncover();
        Host.Tap("Page/Home");
        TakeGift();
        Assert.False(IsOver("M_001ML_Quest05"));
        PlayUntil(() => IsOver("M_001ML_Quest06"));
    }

    [Fact]
    public void A_game_in_which_the_quest_waits_for_a_gift_that_was_taken_before_goes_on()
    {
        HearPeopleOut();
        Uncover();
        PlayUntil(() => IsOver("M_001ML_Quest05"));
        Host.Until(() => Get<QuestManager>().Quests.Any(quest => quest is { Reference.AssetName: "M_001ML_Quest06", IsActivated: true }));
        var waiting = Get<EntityExternalProcessManager>();
        // Gives the chest's process a long new duration while Quest06 is already active, so the
        // restart loads a quest that waits for a gift already taken.
        waiting.Renew(waiting.Processes[Find(Chest)!.InstanceId], duration: 10_000);
        Host.Seconds(3);
        Restart();
        PlayUntil(() => IsOver("M_001ML_Quest06"));
    }

    [Fact]
    public void The_chest_looks_empty_also_when_the_player_opened_the_board_before_the_gift_had_arrived()
    {
        HearPeopleOut();
        Uncover();
        TakeGift();
        // Opens the board almost at once, while the gift is still on its way, and only later looks
        // at the chest's state.
        Host.Seconds(0.2);
        Host.Tap("Merge board");
        Host.Seconds(9);
        Assert.Equal("Empty", Find(Chest)!.SceneObject.Get<StateViewContainer>()!.State);
    }

    private static bool IsOver(string quest) =>
        Get<IQuestProvider>().Quests!.Any(settings => settings.Reference.AssetName == quest && Get<QuestManager>().IsQuestConcluded(settings.Reference));

    private void TakeGift()
    {
        Host.Until(() => Host.CanTap(Gift));
        Host.Seconds(0.3);
        Host.Tap(Gift);
        // A running timer is the proof that the tap took the gift.
        Host.Until(() => Get<FreeGeneratorManager>().GetTimeLeft(Find(Chest)!.InstanceId) > 1);
    }

    /// <summary>Clears the heap away.</summary>
    private void Uncover()
    {
        // Marks the heap's interaction as verified directly, so no cost has to be paid.
        Get<IEcsController>().GetEntity(Find("M_001ML_Heap")!.InstanceId).Add<InteractionVerified>();
        Host.Seconds(4);
        Assert.NotNull(Find(Chest));
    }
}
