/*
 * Checks what moves the count of each kind of daily task. A deed either applies a transaction to
 * the player's items or dispatches an event directly, without playing it on the board; the models
 * on the list hear of it and change their records. Other tests cover the limit of a count, lists
 * that were replaced, tasks bound to islands and the mark on the button.
 */
using Core.Events;
using Core.Items;
using Engine.Injection;
using Game.Crafting.Events;
using Game.DailyTasks;
using Game.DailyTasks.Config;
using Game.DailyTasks.DailyTasks;
using Game.DailyTasks.Records;
using Game.Expedition.Entities;
using Game.Merge.Data;
using Game.Merge.Events;

/// <summary>What the player does counts on the list, and only there.</summary>
public sealed class DailyTaskCountTests : DailyTasksFixture
{
    /// <summary>
    /// Kept by name because attribute arguments must be constants and cannot hold actions. Nothing
    /// runs until a test calls the entry.
    /// </summary>
    private static readonly Dictionary<string, Action> s_deeds = new()
    {
        ["spend 12 energy"] = () => Apply("test", "-12 Energy"),
        ["get 12 energy"] = () => Apply("test", "12 Energy"),
        ["spend 5 coins and 3 oil"] = () => Apply("test", "-5 Coin", "-3 MetaEnergy"),
        ["merge twigs"] = () => Merge("Driftwood2"),
        ["merge to the end"] = () => Merge("Garden7"),
        ["build 2 barrels"] = () => Tell(new CraftEvent(CraftEvent.COMPLETED, "", ConsumablePack.Parse("2 Lootbox"))),
        ["cook 30 energy"] = () => Tell(new CraftEvent(CraftEvent.COMPLETED, "", ConsumablePack.Parse("30 Energy"))),
        ["exchange oil for clay"] = () => Apply("resource_exchange", "-2 MetaEnergy", "4 Pots1"),
        ["take from the stall"] = () => Apply("production", "5 Pots2", "3 Coin"),
        ["take from a chest"] = () => Apply("reward_chest", "5 Pots2"),
    };

    /// <summary>
    /// Spending counts as a positive amount and gains do not count for it. For CollectMetaItems the
    /// source decides: the stall's 5 Pots2 and 3 coins make 8, while the same pots from a chest
    /// make 0. In the exchange only the 4 gained count, not the 2 paid.
    /// </summary>
    [Theory]
    [InlineData("SpendEnergy", "spend 12 energy", 12)]
    [InlineData("SpendEnergy", "get 12 energy", 0)]
    [InlineData("SpendCoins", "spend 5 coins and 3 oil", 5)]
    [InlineData("SpendMetaEnergy", "spend 5 coins and 3 oil", 3)]
    [InlineData("MergeAnyItems", "merge twigs", 1)]
    [InlineData("MergeMaxLevelItem", "merge twigs", 0)]
    [InlineData("MergeMaxLevelItem", "merge to the end", 1)]
    [InlineData("CreateLootbox", "build 2 barrels", 2)]
    [InlineData("CreateLootbox", "cook 30 energy", 0)]
    [InlineData("ProduceEnergy", "cook 30 energy", 30)]
    [InlineData("CollectMetaItems", "exchange oil for clay", 4)]
    [InlineData("CollectMetaItems", "take from the stall", 8)]
    [InlineData("CollectMetaItems", "take from a chest", 0)]
    public void Each_task_counts_its_own_deeds(string task, string deed, int progress)
    {
        // Stocks up before the task exists, so that the deeds can be paid for and this gain is not
        // counted. The total of 40 lies above the largest expected progress, 30, so no count is
        // cut short.
        Apply("test", "50 Coin", "50 MetaEnergy");
        SetTasks((Enum.Parse<DailyTaskType>(task), 0, 40));
        s_deeds[deed]();
        Assert.Equal(progress, Tasks[0].Record.Current);
    }

    [Fact]
    public void What_is_done_counts_no_further_and_a_new_list_hears_no_more_of_the_old_one()
    {
        Apply("test", "90 Coin");
        SetTasks((DailyTaskType.SpendCoins, 0, 10));
        var old = Tasks[0];
        // 30 coins against a goal of 10: the count stops at 10, and spending 30 more leaves it
        // there.
        Apply("test", "-30 Coin");
        Apply("test", "-30 Coin");
        Assert.Equal((10, true), (old.Record.Current, old.IsReady));

        SetTasks((DailyTaskType.SpendCoins, 0, 50));
        // Back at 0 the old task would have room to count again, so its staying at 0 shows that it
        // no longer listens, while the new one takes all 30.
        old.Record.Current = 0;
        Apply("test", "-30 Coin");
        Assert.Equal((0, 30), (old.Record.Current, Tasks[0].Record.Current));
        // Made to look finished again, because closing an unfinished task would pay nothing
        // anyway. A task from a replaced list must not pay even when it is full.
        old.Record.Current = 10;
        var coins = Amount("Coin");
        old.Close();
        Assert.Equal(coins, Amount("Coin"));
    }

    [Fact]
    public void A_task_for_islands_counts_on_islands_only()
    {
        Controller.AddTask(new DailyTaskRecord(DailyTaskType.SpendEnergy, ConsumablePack.Parse("1 Coin"), 10, isExpeditionTask: true));
        // Spent at home, so it does not count; the same amount spent after travelling does.
        Apply("test", "-2 Energy");
        Assert.Equal(0, Tasks[0].Record.Current);
        Host.Tap("Travel");
        Host.Seconds(5);
        Apply("test", "-2 Energy");
        Assert.Equal(2, Tasks[0].Record.Current);
    }

    [Fact]
    public void What_is_cleared_away_counts()
    {
        var record = new DailyTaskRecord(DailyTaskType.DestroyEntity, ConsumablePack.Parse("1 Coin"), 10);
        var task = new DestroyEntityDailyTaskModel(record, Get<DailyTasksConfig>().DailyTaskConfigs[0]);
        // This task never goes through the controller, so it has to be injected here before it can
        // hear the event.
        Get<Container>().Inject(task);
        // The entity is the d in the fixture's map; the event alone is sent and nothing is really
        // removed.
        Tell(new EntityEvent(EntityEvent.REMOVED, Map.Entities.First(thing => thing.EntityConfig.Id == "d")));
        Assert.Equal(1, record.Current);
    }

    [Fact]
    public void The_button_tells_when_something_can_be_collected()
    {
        SetTasks((DailyTaskType.SpendCoins, 0, 5));
        Host.Seconds(0.2);
        Assert.Null(Host.TryFind("DailyTasks/Button/Dot"));
        Apply("test", "-5 Coin");
        Host.Seconds(0.2);
        Assert.NotNull(Host.TryFind("DailyTasks/Button/Dot"));
        // A fresh list with nothing finished has to take the dot away again.
        SetTasks((DailyTaskType.SpendCoins, 0, 5));
        Host.Seconds(0.2);
        Assert.Null(Host.TryFind("DailyTasks/Button/Dot"));
    }

    /// <summary>
    /// The assertion makes a refused transaction fail the test at once; otherwise a deed that never
    /// happened could pass where 0 is expected.
    /// </summary>
    private static void Apply(string source, params string[] packs) =>
        Assert.True(Get<ItemManager>().Apply(new Transaction(packs.Select(ConsumablePack.Parse), source)));

    private static void Tell(Event happened) => Get<EventDispatcher>().Dispatch(happened);

    private static void Merge(string result) =>
        Tell(new MergeItemEvent(MergeItemEvent.MERGED, new MergeItemRecord(ConsumablePack.Parse($"1 {result}").Reference, default)));
}
