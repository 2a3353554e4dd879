/*
 * Checks that the quest manager carries on when quests or their steps go wrong, and that a shown
 * card can be worked on while another quest is still busy. It also defines the quest steps that
 * throw, cancel or count, which stories name by "$type". For each, the config points to its model
 * through ModelType, and the model's Execute holds the behaviour. The counting step's static
 * counter is how a test sees which steps have run.
 */
using Core.Common;
using Core.Events;
using Engine.Assets;
using Engine.Flows;
using Engine.Scenes;
using Game.Expedition.Blueprints;
using Game.Expedition.Features.Interaction;
using Game.Quests;
using Game.Quests.UI;
using Game.Requirements;

public sealed class QuestManagerTests : LocationFixture
{
    private const string Task = """ "task": { "$type": "TutorialTaskConfig", "name": "ui.ok", "icon": "items/coin" } """;

    [Fact]
    public void A_quest_that_is_broken_keeps_no_other_from_the_player()
    {
        using var game = Play();
        // Announces the errors of the three broken quests beforehand: the lost reference, the
        // failing step and the unknown location.
        game.ExpectError("There is no asset");
        game.ExpectError("A step that fails");
        game.ExpectError("LocationCompleteTaskModel");
        Story.Add("Nowhere", """
            "task": { "$type": "LocationCompleteTaskConfig", "location": "P_009XX", "name": "ui.ok", "icon": "items/coin" }
            """);
        var stuck = Story.Add("Stuck", $$"""{{Task}}, "activationSteps": [{ "$type": "FailingStepConfig" }]""");
        var whole = Story.Add("Whole", Task);
        Story.Add(new QuestReference("lost"));
        var listener = new BatchListener();
        ContainerContext.Instance.Inject(listener);
        Get<QuestManager>().SetDirty();
        game.Seconds(1);

        Assert.True(Get<QuestManager>().IsQuestConcluded(whole));
        // Stuck gets through its initiation, but its activation step throws, so it stays there
        // while Whole runs to its end.
        Assert.True(Get<QuestManager>().IsQuestInitiated(stuck));
        Assert.False(Get<QuestManager>().IsQuestActivated(stuck));
        // The event that closes the round of activations must come even though one of them failed.
        Assert.True(listener.HasHeard);
    }

    [Fact]
    public void What_a_step_breaks_off_counts_as_done_and_the_steps_before_it_are_not_repeated()
    {
        CountingStepModel.Count = 0;
        using var game = Play();
        var quest = Story.Add("Steps", $$"""
            {{Task}}, "conclusionSteps": [{ "$type": "CountingStepConfig" }, { "$type": "CancelledStepConfig" }, { "$type": "CountingStepConfig" }]
            """);
        Get<QuestManager>().SetDirty();
        game.Seconds(1);

        Assert.True(Get<QuestManager>().IsQuestConcluded(quest));
        // One count before the cancelled step and one after it. A count of 1 would mean that the
        // cancellation ended the list, 3 that the first step ran again.
        Assert.Equal(2, CountingStepModel.Count);
    }

    [Fact]
    public void What_a_card_asks_for_can_be_done_though_others_still_have_their_turn()
    {
        using var game = Play();
        var wreck = AssetStore.Current.LoadNow<EntityConfig>("Expeditions/P_001PE/Blueprints/P_001PE_Wreck")!.GetComponent<InteractionRequirement>();
        // Keeps its activation going for 100 seconds, far longer than the test lasts, so the next
        // quest arrives while this one has its turn.
        Story.Add("Long", $$"""
            {{Task}}, "activationSteps": [
              { "$type": "RunScenarioDataStepConfig", "scenarioSteps": [{ "$type": "WaitScenarioStepData", "seconds": 100, "blockInput": false }] }
            ]
            """);
        Get<QuestManager>().SetDirty();
        game.Seconds(1);
        // The wreck is out of reach until the quest that asks for it is there.
        Assert.False(Get<RequirementChecker>().Check(wreck.Requirements));

        Story.Add(AssetStore.Current.LoadNow<QuestConfig>("Expeditions/P_001PE/Quests/P_001PE_Quest03")!.Reference);
        Get<QuestManager>().SetDirty();
        game.Seconds(1);
        Assert.Equal(2, LoadedScenes.Current.FindAll<QuestWidget>().Count());
        // The requirement is met as soon as the second card shows, without waiting for Long.
        Assert.True(Get<RequirementChecker>().Check(wreck.Requirements));
    }

    private sealed class BatchListener
    {
        public bool HasHeard { get; private set; }

        [EventHandler(QuestEvent.LAST_ACTIVATED)]
        private void Hear() => HasHeard = true;
    }
}

public sealed class FailingStepConfig : QuestStepConfig
{
    public override Type ModelType => typeof(FailingStepModel);
}

public sealed class FailingStepModel(FailingStepConfig config, QuestStepRecord record)
    : QuestStepModel<FailingStepConfig, QuestStepRecord>(config, record)
{
    /// <summary>
    /// Throws before there is a Flow to return, so the caller meets the exception itself and not a
    /// failed flow.
    /// </summary>
    public override Flow Execute(CancellationToken cancellation) => throw new InvalidOperationException("A step that fails");
}

public sealed class CancelledStepConfig : QuestStepConfig
{
    public override Type ModelType => typeof(CancelledStepModel);
}

public sealed class CancelledStepModel(CancelledStepConfig config, QuestStepRecord record)
    : QuestStepModel<CancelledStepConfig, QuestStepRecord>(config, record)
{
    /// <summary>
    /// Returns a flow that is already cancelled, although nobody asked for it through the token.
    /// </summary>
    public override Flow Execute(CancellationToken cancellation) => Flow.FromCanceled();
}

public sealed class CountingStepConfig : QuestStepConfig
{
    public override Type ModelType => typeof(CountingStepModel);
}

public sealed class CountingStepModel(CountingStepConfig config, QuestStepRecord record)
    : QuestStepModel<CountingStepConfig, QuestStepRecord>(config, record)
{
    /// <summary>
    /// Shared by all models and kept between games in one test run, so a test sets it to zero
    /// before it counts.
    /// </summary>
    public static int Count { get; set; }

    public override Flow Execute(CancellationToken cancellation)
    {
        Count++;
        return Flow.Completed;
    }
}
