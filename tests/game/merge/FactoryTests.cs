/*
 * Takes a factory on the home board through its whole course: filling, crafting, giving out the
 * product, refusing items and skipping the time. The constructor lays the ingredients in the top
 * row and puts the factory at column 0, row 3, so each drag to that cell is a delivery. The third
 * fitting ingredient starts the work, game time finishes it and a later tap hands out the product.
 * Most tests begin with Fill, then move the clock and check the component, the board or the
 * events.
 */
using Core.Common;
using Core.GameState;
using Engine.Input;
using Engine.Scenes;
using Game.Merge.Data;
using Game.Merge.UI;
using Game.Meta;
using Game.Quests;
using Game.UI.Transition;

/// <summary>The kiln makes a4 of two a2 and one c2 within a minute, and a5 of two a3 and one a4.</summary>
public sealed class FactoryTests : HomeBoardFixture
{
    private readonly FactoryItemComponent _factory;

    public FactoryTests()
    {
        // Columns 0 to 2 hold exactly the recipe for a4. The a3, the second c2 and the a7 are
        // there to be refused.
        Board("a2 c2 a2 a3 c2 a7");
        _factory = Put("Factory", 0, 3).GetComponent<FactoryItemComponent>()!;
    }

    [Fact]
    public void It_works_as_soon_as_all_ingredients_are_in_and_gives_its_product_to_the_next_tap()
    {
        Drag(0, 0, 0, 3);
        Drag(1, 0, 0, 3);
        // One a2 and one c2 are in, but the recipe needs a second a2, so nothing has begun yet.
        Assert.False(_factory.IsBusy);
        Drag(2, 0, 0, 3);
        Assert.Equal((true, 60), (_factory.IsCrafting, _factory.TimeLeft));

        // Taps during the work must not give anything out; the product would appear at row 2, the
        // cell next to the factory.
        Tap(0, 3, times: 2);
        Assert.Null(At(0, 2));
        Host.Seconds(61);
        Tap(0, 3);
        Assert.Equal(Item("a4"), At(0, 2)!.Reference);
        Assert.False(_factory.IsBusy);
        // Called for its own check that the screen shows the same items as the record.
        Look();
    }

    [Fact]
    public void A_quest_for_its_product_asks_for_what_is_still_to_be_put_in()
    {
        Story.Add("Bake", """
            "task": { "$type": "MergeFactoryCraftTaskConfig", "recipe": "Merge/Recipes/HoneyPot", "count": 1, "name": "ui.ok", "icon": "items/coin" }
            """);
        Get<QuestManager>().SetDirty();
        Host.Seconds(0.1);
        Screen.Refresh();
        // The goals are the two a2 and the one c2 of the recipe. Each delivery lowers its goal, so
        // they go from 2 and 1 to 1 and 1 and end at 0 and 0.
        Assert.Equal([2, 1], Wanted());
        Drag(0, 0, 0, 3);
        Host.Seconds(0.1);
        Assert.Equal([1, 1], Wanted());
        Drag(1, 0, 0, 3);
        Drag(2, 0, 0, 3);
        Host.Seconds(0.1);
        Assert.Equal([0, 0], Wanted());
        // A c2 still lies at column 4, but with nothing left to deliver it must no longer be
        // marked.
        Assert.Empty(MarkedCells);

        static IEnumerable<int> Wanted() =>
            LoadedScenes.Current.FindAll<MergeQuestGoalItemView>().Where(goal => goal.IsActiveAndEnabled).Select(goal => goal.Model!.Total);
    }

    [Fact]
    public void Everyone_hears_how_the_work_goes()
    {
        Fill();
        Tap(0, 3);
        Host.Seconds(61);
        Tap(0, 3);
        // Selections are left out because they depend on the taps and not on the work. The amounts
        // follow the stock: a2 and c2 fall from 2 to 1, the last a2 from 1 to 0, and the a4 rises
        // from 0 to 1.
        Assert.Equal(
            [
                "MergeFactoryEvent.INGREDIENT_ADDED",
                "ItemEvent.CHANGE 2 -> 1",
                "MergeFactoryEvent.INGREDIENT_ADDED",
                "ItemEvent.CHANGE 2 -> 1",
                "MergeFactoryEvent.INGREDIENT_ADDED",
                "MergeFactoryEvent.CRAFT_STARTED",
                "ItemEvent.CHANGE 1 -> 0",
                "MergeFactoryEvent.READY",
                "MergeFactoryEvent.CRAFT_COMPLETED",
                "MergeItemEvent.UPDATED",
                "MergeItemEvent.ADDED_TO_FIELD",
                "ItemEvent.CHANGE 0 -> 1",
            ],
            Heard.Events.Where(told => told != "MergeItemEvent.SELECTED"));
    }

    [Fact]
    public void A_clock_that_was_ahead_and_is_set_right_does_not_lengthen_the_work()
    {
        TimeMachine.Timelapse = 365 * TimeMachine.DAY_IN_S;
        Fill();
        // The work began a year ahead of the clock that now holds. Counted plainly, the end would
        // be a year away; after the place is entered anew, no more than the recipe's 60 seconds
        // may remain.
        TimeMachine.Timelapse = 0;
        _ = Get<IGameStateManager>().Enter<MetaState, DefaultTransition>();
        Host.Seconds(3);
        Assert.InRange(_factory.TimeLeft, 50, 60);
    }

    [Fact]
    public void What_it_can_t_use_stays_on_the_board_and_the_player_hears_why()
    {
        // The a7 belongs to no recipe here, so it is refused outright.
        Drag(5, 0, 0, 3);
        Assert.True(Host.Shows("It can't use this"));

        // Each of these belongs to a recipe, but no recipe needs both.
        Drag(1, 0, 0, 3);
        Drag(3, 0, 0, 3);
        Assert.Equal([Item("c2")], _factory.Ingredients);
        Assert.Equal(Item("a3"), At(3, 0)!.Reference);

        // One c2 is already inside and the recipe takes no more, so this second one is refused for
        // a different reason. Once both a2 are in, the same c2 is refused because the work has
        // begun.
        Drag(4, 0, 0, 3);
        Assert.True(Host.Shows("It has enough of this"));
        Drag(0, 0, 0, 3);
        Drag(2, 0, 0, 3);
        Drag(4, 0, 0, 3);
        Assert.True(Host.Shows("It's already at work"));
        Assert.Equal([". . . a3 c2 a7"], Look()[..1]);
    }

    [Fact]
    public void A_full_board_leaves_the_product_inside()
    {
        Fill();
        Host.Seconds(61);
        // Walks the board row by row, with i % 9 as column and i / 9 as row, and fills what is
        // free up to column 7 of the last row. The call after the loop takes the last cell, at
        // column 8, row 6. The work is over by then, so room is all that is missing.
        for (var i = 0; i < 62; i++)
        {
            if (At(i % 9, i / 9) is null)
            {
                Put("Garden7", i % 9, i / 9);
            }
        }

        Put("Garden7", 8, 6);
        Tap(0, 3, times: 2);
        Assert.True(_factory.IsFinished);
        Assert.True(Host.Shows("There's no room on the board"));
    }

    [Fact]
    public void Players_who_know_how_pay_for_skipping_the_time_except_shortly_before_the_end()
    {
        Fill();
        // Skipping costs 5 coins here: with 4 the work goes on, and with 9 it ends and 4 are left.
        SetCoins(4);
        // Without this mark skipping would be free whatever time is left, and there would be no
        // price to test.
        FinishFactoryTutorial();
        Tap(0, 3);
        Host.Seconds(1.5);
        Host.Tap("Paid");
        Assert.True(_factory.IsCrafting);
        Host.Seconds(1);
        Host.Press(Key.Escape);
        Host.Seconds(1);

        SetCoins(9);
        Host.Tap("Paid");
        Assert.Equal((true, 4), (_factory.IsFinished, Amount(Coin)));
        Assert.True(Host.Shows("Ready!"));
    }

    [Fact]
    public void The_last_seconds_are_free()
    {
        Fill();
        FinishFactoryTutorial();
        Tap(0, 3);
        // Leaves about 14 of the 60 seconds, which is short enough for the free offer although the
        // tutorial is over. The 100 coins must stay untouched.
        Host.Seconds(46);
        Host.Tap("Free");
        Assert.Equal((true, 100), (_factory.IsFinished, Amount(Coin)));
    }

    /// <summary>
    /// Delivers a2, c2 and a2 from the top row. The third drop completes the recipe, so the factory
    /// is already crafting when this returns.
    /// </summary>
    private void Fill()
    {
        Drag(0, 0, 0, 3);
        Drag(1, 0, 0, 3);
        Drag(2, 0, 0, 3);
    }
}
