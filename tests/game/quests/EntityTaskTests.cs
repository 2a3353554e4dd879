/*
 * Checks how quest tasks about things on the map count, finish and ask for items. A test defines
 * things with Thing, lays out the map with Enter, one letter per cell, and starts a quest with Add
 * or Begin. It then tells of a use with Tell, removes things or taps them, and compares the count,
 * the completion and the missing items. The tasks find their things by the tag "Meant".
 */
using Core.Items;
using Game.Merge;
using Game.Quests;
using Game.Tags;

public sealed class EntityTaskTests : MapFixture
{
    [Fact]
    public void Tasks_about_things_of_the_map_count_those_that_are_left()
    {
        Thing('A', """ "behaviour": { "$type": "DummyBehaviour" } """, tags: "\"Meant\"");
        Enter("ssssss", "sAZAAs", "ssssss");
        var (wanted, unwanted) = (Add("EntityExistTaskConfig", 4), Add("EntityNotExistTaskConfig", 3));
        // Three things are there. The first task counts those, 3 of 4; the other counts how many
        // of its 3 are gone, which is none yet.
        Assert.Equal((3, 0), (wanted.CurrentCount, unwanted.CurrentCount));
        Map.RemoveEntity(At(1, 1)!);
        Assert.Equal((2, 1), (wanted.CurrentCount, unwanted.CurrentCount));
    }

    [Fact]
    public void Where_some_may_stay_it_doesn_t_matter_which_go_and_when()
    {
        Thing('A', """ "behaviour": { "$type": "DummyBehaviour" } """, tags: "\"Meant\"");
        Enter("ssssss", "sAZAAA", "ssssss");
        // One of four goes before the task begins, and it counts all the same.
        Map.RemoveEntity(At(5, 1)!);
        var task = Add("EntityNotExistTaskConfig", 2, """, "mayStay": 2""");
        // With three left, of which two may stay, one of the two wanted has gone. The next removal
        // leaves two and completes the task.
        Assert.Equal((1, false), (task.CurrentCount, ((IQuestTaskModel)task).Record.Complete));
        Map.RemoveEntity(At(3, 1)!);
        Assert.Equal((2, true), (task.CurrentCount, ((IQuestTaskModel)task).Record.Complete));
    }

    [Fact]
    public void A_task_counts_what_has_gone_when_the_player_has_seen_it_go()
    {
        Thing('A', """ "behaviour": { "$type": "DummyBehaviour" } """, tags: "\"Meant\"");
        Enter("ssssss", "sAZAAs", "ssssss");
        var task = Add("EntityDestroyedTaskConfig", 2);
        var (first, second) = (At(1, 1)!, At(3, 1)!);
        // Being used isn't enough: the count stays at 0 until the things leave the map.
        Tell(first);
        Tell(second);
        Assert.Equal(0, task.CurrentCount);
        Map.RemoveEntity(first);
        Assert.Equal(1, task.CurrentCount);
        Assert.False(((IQuestTaskModel)task).Record.Complete);
        Map.RemoveEntity(second);
        Assert.True(((IQuestTaskModel)task).Record.Complete);
    }

    [Fact]
    public void A_task_is_done_when_the_last_thing_goes_that_had_been_used_before_it_came()
    {
        Thing('A', """ "behaviour": { "$type": "DummyBehaviour" } """, tags: "\"Meant\"");
        Enter("ssss", "sAZs", "ssss");
        var last = At(1, 1)!;
        // The use is told before the task exists, so the task can't rely on hearing of it; the
        // removal alone has to complete it.
        Tell(last);
        var task = (IQuestTaskModel)Add("EntityDestroyedTaskConfig", 1);
        Assert.False(task.Record.Complete);
        Map.RemoveEntity(last);
        Assert.True(task.Record.Complete);
    }

    [Fact]
    public void A_quest_can_use_several_things_in_a_row_while_the_first_are_still_on_their_way_out()
    {
        Thing(
            'A',
            """ "behaviour": { "$type": "Obstacle" }, "components": [{ "$type": "DestroyReaction", "action": { "$type": "Delay", "duration": 1 } }] """,
            tags: "\"Meant\"");
        // Four things for three steps. The delay of one second keeps a used thing on the map while
        // the next step chooses, and a step that chose it again would leave more than one at the
        // end.
        Enter("ssssss", "sAZAAs", "sAssss");
        const string Use = """{ "$type": "ForceEntityInteractionStepConfig", "tagSelector": "Meant" }""";
        var quest = Story.Add("Using", $$"""
            "task": { "$type": "TutorialTaskConfig", "name": "ui.ok", "icon": "items/coin", "hidden": true }, "conclusionSteps": [{{Use}}, {{Use}}, {{Use}}]
            """);
        Get<QuestManager>().SetDirty();
        Host.Until(() => Get<QuestManager>().IsQuestConcluded(quest));
        // Gives the last delay time to run out before the rest is counted.
        Host.Seconds(2);
        Assert.Single(Map.GetEntities(ITagSelector.Parse("Meant"), isReachable: false));
    }

    [Fact]
    public void Nobody_is_asked_for_more_than_is_left()
    {
        Thing('A', """ "behaviour": { "$type": "DummyBehaviour" } """, tags: "\"Meant\"");
        Enter("sssss", "sAZAs", "sssss");
        // Three are wanted but two exist, so the task has to be complete when both have gone.
        var task = (IQuestTaskModel)Add("EntityDestroyedTaskConfig", 3);
        Clear(1);
        Assert.False(task.Record.Complete);
        Clear(3);
        Assert.True(task.Record.Complete);

        void Clear(int x)
        {
            var thing = At(x, 1)!;
            // The thing is told of while it still stands, and then removed.
            Tell(thing);
            Map.RemoveEntity(thing);
        }
    }

    /// <summary>
    /// With no thing left and none to come, the task is done from the beginning. B has no tag
    /// itself but can be upgraded to A, so the task has to wait for it.
    /// </summary>
    [Theory]
    [InlineData('s', true)]
    [InlineData('B', false)]
    public void What_has_gone_before_is_done_and_what_is_still_to_come_is_not(char thing, bool isDone)
    {
        Thing('A', """ "behaviour": { "$type": "DummyBehaviour" } """, tags: "\"Meant\"");
        Thing('B', """ "behaviour": { "$type": "DummyBehaviour" } """, """{ "$type": "Upgradable", "nextEntity": "Test/Views/A" }""");
        Enter("ssss", $"s{thing}Zs", "ssss");
        var quest = Begin("EntityDestroyedTaskConfig", 1);
        Assert.Equal(isDone, Get<QuestManager>().IsQuestCompleted(quest));
    }

    /// <summary>
    /// Each of the two things costs one piece, so 3 times is cut down to 2. For 0 or less there is
    /// no pack at all, not one with amount 0.
    /// </summary>
    [Theory]
    [InlineData(-1)]
    [InlineData(0)]
    [InlineData(1, 1)]
    [InlineData(2, 2)]
    [InlineData(3, 2)]
    public void Pieces_are_asked_for_as_many_things_as_there_are_and_never_for_the_next_stage_of_what_is_wanted(int times, params int[] pieces)
    {
        Thing('A', """ "behaviour": { "$type": "Building" } """, """{ "$type": "InteractionCost", "packs": ["1 Driftwood1"] }""");
        Enter("sssss", "sAZAs", "sssss");
        Assert.Equal(pieces, Get<Deliveries>().GetMissing([At(1, 1)!, At(3, 1)!], times).Select(pack => pack.Amount));
    }

    [Fact]
    public void What_one_thing_has_got_is_not_there_for_the_other_one()
    {
        Thing(
            'A',
            """ "behaviour": { "$type": "DummyBehaviour" } """,
            """{ "$type": "InteractionCost", "packs": ["1 Driftwood2", "1 Driftwood3"] }""",
            tags: "\"Meant\"");
        Enter("sssss", "sAZAs", "sssss");
        var task = (IQuestTaskModel)Add("EntityDestroyedTaskConfig", 1);
        // The first thing now lacks Driftwood3 and the second Driftwood2. Put together nothing
        // would be missing, but pieces can't move between things, so finishing one still takes one
        // piece.
        Record.GetEntityInteractionRecord(At(1, 1)!.InstanceId).AddItem(ConsumablePack.Parse("1 Driftwood2").Reference);
        Record.GetEntityInteractionRecord(At(3, 1)!.InstanceId).AddItem(ConsumablePack.Parse("1 Driftwood3").Reference);
        // A piece that is there already stays in the list with amount 0.
        Assert.Equal([0, 1], Get<Deliveries>().GetMissing((IQuestObjectiveEntity)task).Select(pack => pack.Amount));
        Assert.Equal([task], Get<MergeBoardManager>().GetFilteredQuests());
    }

    [Theory]
    [InlineData("")]
    [InlineData(""", { "$type": "InteractionTime", "duration": 60 }""")]
    public void What_is_paid_for_isn_t_asked_for_again_while_somebody_works_on_it(string time)
    {
        // The character stands at the far end of the row from the thing, which requires this
        // character for the work.
        Thing('K', """ "behaviour": { "$type": "Character" }, "passable": "All", "group": "Characters", "figure": "map/characters/keeper", "skeleton": "figures/people" """);
        Thing(
            'A',
            """ "behaviour": { "$type": "Obstacle", "obstacleType": "Tree" }, "components": [{ "$type": "NavigationRequirement" }], "picture": "map/objects/driftwood" """,
            """{ "$type": "InteractionCost", "packs": ["1 Driftwood2"] }, { "$type": "CharacterRequirement", "characters": ["Test/Blueprints/K"] }""" + time,
            tags: "\"Meant\"");
        Enter("wwwwwwwwww", "wKZsssssAw", "wwwwwwwwww");
        Get<ItemManager>().Apply(new Transaction(ConsumablePack.Parse("1 Driftwood2"), "test"));
        var task = (IQuestTaskModel)Add("EntityDestroyedTaskConfig", 1);
        // The player owns the piece already, but it is still needed as long as it isn't paid.
        Assert.Single(Get<QuestManager>().GetNeededItems(task));
        Tap(8, 1);
        Host.Seconds(0.6);
        Tap(8, 1);
        Host.Seconds(0.5);
        // The thing still stands, with or without a working time, so the task is open; yet nothing
        // may be asked for and the quest no longer shows among the filtered ones.
        Assert.NotNull(At(8, 1));
        Assert.Empty(Get<QuestManager>().GetNeededItems(task));
        Assert.Empty(Get<MergeBoardManager>().GetFilteredQuests());
    }

    /// <summary>
    /// The text in more is put right behind the last member of the task, so it has to begin with a
    /// comma.
    /// </summary>
    private IQuestObjectiveCount Add(string task, int count, string more = "") =>
        (IQuestObjectiveCount)Get<QuestManager>().GetQuest(Begin(task, count, more))!.Task!;

    private QuestReference Begin(string task, int count, string more = "")
    {
        // The quest gets the name of its task type, so the test that adds two tasks uses two
        // types.
        var quest = Story.Add(task, $$"""
            "task": { "$type": "{{task}}", "selector": "Meant", "count": {{count}}, "name": "ui.ok", "icon": "items/coin"{{more}} }
            """);
        // Makes the manager look at its quests again; the second that follows gives the new one
        // time to begin.
        Get<QuestManager>().SetDirty();
        Host.Seconds(1);
        return quest;
    }
}
