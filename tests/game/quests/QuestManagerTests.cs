using Core.Common;
using Core.Events;
using Engine.Flows;
using Game.Quests;

public sealed class QuestManagerTests : LocationFixture
{
    private const string Task = """ "task": { "$type": "TutorialTaskConfig", "name": "ui.ok", "icon": "items/coin" } """;

    [Fact]
    public void A_quest_that_is_broken_keeps_no_other_from_the_player()
    {
        using var game = Play();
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
        Assert.True(Get<QuestManager>().IsQuestInitiated(stuck));
        Assert.False(Get<QuestManager>().IsQuestActivated(stuck));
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
        Assert.Equal(2, CountingStepModel.Count);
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
    public override Flow Execute(CancellationToken cancellation) => throw new InvalidOperationException("A step that fails");
}

public sealed class CancelledStepConfig : QuestStepConfig
{
    public override Type ModelType => typeof(CancelledStepModel);
}

public sealed class CancelledStepModel(CancelledStepConfig config, QuestStepRecord record)
    : QuestStepModel<CancelledStepConfig, QuestStepRecord>(config, record)
{
    public override Flow Execute(CancellationToken cancellation) => Flow.FromCanceled();
}

public sealed class CountingStepConfig : QuestStepConfig
{
    public override Type ModelType => typeof(CountingStepModel);
}

public sealed class CountingStepModel(CountingStepConfig config, QuestStepRecord record)
    : QuestStepModel<CountingStepConfig, QuestStepRecord>(config, record)
{
    public static int Count { get; set; }

    public override Flow Execute(CancellationToken cancellation)
    {
        Count++;
        return Flow.Completed;
    }
}
