/*
 * Checks the text of the reports about the merge board. The tracker and the provider are created
 * by a container built upon the game's own, in which a recorder takes the place of the receiver.
 * Tests call them directly with pieces from the board and compare the recorded lines or
 * parameters, including their order.
 */
using Core.Common;
using Core.Items;
using Engine.Injection;
using Game.Merge;
using Game.Merge.Analytics;
using Game.Merge.Data;

public sealed class MergeAnalyticsTests : HomeBoardFixture
{
    private readonly RecordingKTS _recorder = new();
    private readonly Container _container;
    private readonly MergeBoardTracker _tracker;

    public MergeAnalyticsTests()
    {
        // The recorder is registered before the tracker is created, so that the tracker receives
        // it, while its other dependencies come from the game's container.
        _container = new Container(ContainerContext.Instance.Container);
        _container.AddInstance(_recorder);
        _tracker = _container.Create<MergeBoardTracker>();
    }

    /// <summary>
    /// A null payload leaves the field out altogether instead of writing it empty. The piece needs
    /// no lock here, because the tracker reports what it is told.
    /// </summary>
    [Fact]
    public void An_unlocked_item_names_its_payment_only_if_there_was_one()
    {
        Board(". a3");
        _tracker.UnlockLockItem(At(1, 0)!, "merge", payload: null);
        _tracker.UnlockLockItem(At(1, 0)!, "paid", "abc");
        Assert.Equal(
            [
                $"locked_item_unlock item={Item("a3")} item_name=Pots3 source=merge object_x=1 object_y=0",
                $"locked_item_unlock item={Item("a3")} item_name=Pots3 source=paid object_x=1 object_y=0 payload=abc",
            ],
            _recorder.Lines);
    }

    [Theory]
    [InlineData(MergeHintType.MergeItems, "merge")]
    [InlineData(MergeHintType.HomeButton, "expedition")]
    [InlineData(MergeHintType.Nope, "incorrect_type")]
    public void Hints_are_reported_by_their_old_names(MergeHintType type, string name)
    {
        _tracker.HintDisplayedEvent(type);
        Assert.Equal([$"help_merge_board_displayed type={name}"], _recorder.Lines);
    }

    /// <summary>
    /// Each call writes two lines. Without a payment the second is speedup_free, with coins it is
    /// speedup_coins, and both lines then carry the transaction's id. The time and cost of the skip
    /// vary (10 for 0, then 50 for 5), while the recipe's totals stay at 60 and 5.
    /// </summary>
    [Fact]
    public void Skipping_time_reports_what_it_cost_and_what_it_could_have_cost()
    {
        Board();
        var recipe = Config.Factories[0].Recipes[1];
        var factory = Put("Factory", 0, 0);
        _tracker.SpeedUp(factory, recipe.Reference, 10, recipe.SpeedUpSettings, 0, payment: null);
        _tracker.SpeedUp(factory, recipe.Reference, 50, recipe.SpeedUpSettings, 5, new Transaction("paid", new ConsumablePack(Coin, -5), ""));
        Assert.Equal(
            [
                "factory_speedup factory_name=Factory recipe_id=HoneyPot",
                $"speedup_free object_id={factory.Id} object_type=Factory object_name=HoneyPot timer_duration=10 total_duration=60 timer_cost=0 total_cost=5",
                "factory_speedup factory_name=Factory recipe_id=HoneyPot payload=paid",
                $"speedup_coins object_id={factory.Id} object_type=Factory object_name=HoneyPot timer_duration=50 total_duration=60 timer_cost=5 total_cost=5 payload=paid",
            ],
            _recorder.Lines);
    }

    [Theory]
    [InlineData("location_unlock", "")]
    [InlineData("location_pause", " max_free_inventory_slots=7")]
    [InlineData("location_finish", " max_free_inventory_slots=7 lootboxes_items_on_finish=6 lootboxes_on_finish=1 free_inventory_slots=6")]
    public void Reports_about_locations_tell_what_is_left_on_the_board(string report, string expected)
    {
        Board("a3 @a7");
        Put("Lootbox", 0, 3, new LootboxItemComponent(1, 6));
        // Storing a3 leaves 6 of the 7 slots free, and the lootbox still holds its 6 pieces. The
        // report's name decides which of these figures are added.
        Drag(0, 0, 1, 0);
        var parameters = new OrderedDictionary<string, object?>();
        _container.Create<MergeLocationAnalyticsProvider>().Append(report, parameters);
        Assert.Equal(expected, RecordingKTS.Describe(parameters));
    }
}
