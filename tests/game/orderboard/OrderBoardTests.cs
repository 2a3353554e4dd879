using System.Numerics;
using Core.Items;
using Core.UI;
using Engine.Scenes;
using Game.FlyItems;
using Game.Items;
using Game.Merge;
using Game.Merge.Configs;
using Game.Merge.Data;
using Game.Meta;
using Game.OrderBoard.Configs;
using Game.OrderBoard.Records;
using Game.OrderBoard.UI;

/// <summary>Orders are served once, from wherever, and paid for once.</summary>
public sealed class OrderBoardTests : OrderFixture
{
    private const string Bubble = "OrderTooltip";

    [Fact]
    public void Orders_and_their_faces_are_all_different_and_stay_on_the_board_for_the_next_visit()
    {
        Assert.Equal(3, Orders.Select(order => order.CharacterPortrait).Distinct().Count());
        var saved = Orders.Select(Describe).ToArray();
        Restart();
        Assert.Equal(saved, Orders.Select(Describe));

        static string Describe(OrderRecord order) =>
            string.Join(' ', [order.Id, order.Complexity, order.CharacterPortrait, .. order.ItemRequirements.Concat(order.OrderRewards)]);
    }

    [Fact]
    public void An_order_for_what_nobody_sells_any_more_makes_way_for_another_one()
    {
        Replace(Orders[0], "1 Star");
        Restart();
        Open();
        Assert.Equal(3, Orders.Count);
        Assert.DoesNotContain(Orders, order => order.ItemRequirements.Any(pack => pack.Reference.AssetName == "Star"));
    }

    [Fact]
    public void The_board_on_the_map_tells_of_an_order_as_long_as_the_player_has_all_that_it_asks_for()
    {
        Assert.Null(Host.TryFind(Bubble));
        Give("1 Pots4", "1 Bakes4");
        Host.Tap(Bubble + "/Paper");
        Host.Seconds(1);
        Assert.NotNull(Host.TryFind("OrderBoardView"));
        Host.Tap("OrderBoardView/Body/Close");
        Give("-1 Pots4");
        Host.Seconds(1);
        Assert.Null(Host.TryFind(Bubble));
    }

    [Fact]
    public void Who_is_asked_for_three_of_a_kind_sees_it_and_can_give_them_when_there_are_three()
    {
        foreach (var order in Orders.ToArray())
        {
            Replace(order, "3 Pots4");
        }

        Give("2 Pots4");
        Assert.Null(Host.TryFind(Bubble));
        Open();
        Assert.Equal("3", Host.Find("Requirement/Amount").Get<Engine.Text.Label>()!.Text);
        Assert.Null(Host.TryFind("Button/Give"));
        Give("1 Pots4");
        Host.Tap("OrderBoardView/Body/Close");
        Host.Seconds(1);
        Open();
        var coins = Amount("Coin");
        Host.Tap("Button/Give");
        Host.Seconds(2);
        Assert.Equal((0, coins + 7), (Amount("Pots4"), Amount("Coin")));
    }

    [Fact]
    public void What_arrives_while_the_window_is_open_can_be_given_there()
    {
        Open();
        Give("1 Pots4", "1 Bakes4");
        Host.Tap("Button/Give");
        Host.Seconds(1);
        Assert.Equal((0, 1), (Amount("Pots4"), Streak));
    }

    [Fact]
    public void An_order_that_is_given_twice_at_once_pays_once()
    {
        Give("2 Pots4", "2 Bakes4");
        Open();
        var (order, coins) = (Orders[0], Amount("Coin"));
        var give = Host.Find("Button/Give").Get<Engine.Ui.Button>()!;
        give.Clicked!();
        Assert.False(Controller.CompleteOrder(order, "", isPaid: false, out _));
        Host.Seconds(3);
        Assert.Equal((coins + 7, 1, 1, 1), (Amount("Coin"), Amount("Pots4"), Amount("Bakes4"), Streak));
        Assert.Equal(3, Orders.Count);
        Assert.DoesNotContain(order, Orders);
    }

    [Fact]
    public void A_double_click_gives_one_order()
    {
        Give("3 Pots4", "3 Bakes4");
        Open();
        var place = Host.PointOf(Host.Find("Button/Give"));
        Host.Tap(place);
        Host.Frames(4);
        Host.Tap(place);
        Host.Seconds(2);
        Assert.Equal((2, 1), (Amount("Pots4"), Streak));
    }

    [Fact]
    public void Over_the_window_the_way_to_the_merge_board_is_seen_only_while_something_flies_there()
    {
        Open();
        var look = Host.Find("OrderBoardView/Counters/Merge").Get<Engine.Ui.CanvasGroup>()!;
        Assert.Equal(0, look.Alpha);
        Get<ItemManager>().Apply(new Transaction([ConsumablePack.Parse("1 Pots4")], "test", new BasicTransactionContext()));
        Host.Seconds(0.3);
        Assert.Equal(1, look.Alpha);
        Host.Seconds(3);
        Assert.Equal(0, look.Alpha);
    }

    [Fact]
    public void What_is_missing_can_be_bought_and_what_there_is_is_taken()
    {
        Give("1 Pots4", $"{100 - Amount("Coin")} Coin");
        Open();
        Host.Tap("Button/Buy/Price");
        Host.Seconds(1);
        Host.Tap("BuyConfirmationPopup/Body/Close");
        Host.Seconds(1);
        Assert.Equal((100, 1, 0), (Amount("Coin"), Amount("Pots4"), Streak));

        Host.Tap("Button/Buy/Price");
        Host.Seconds(1);
        Host.Tap("BuyConfirmationPopup/Body/Page/Ok");
        Host.Seconds(3);
        Assert.Equal((100 - 32 + 7, 0, 1), (Amount("Coin"), Amount("Pots4"), Streak));
    }

    [Fact]
    public void Who_has_too_few_coins_is_led_to_the_shop_and_keeps_everything()
    {
        Give("1 Pots4", $"{7 - Amount("Coin")} Coin");
        Open();
        Host.Tap("Button/Buy/Price");
        Host.Seconds(1);
        Host.Tap("BuyConfirmationPopup/Body/Page/Ok");
        Host.Seconds(1);
        Assert.Equal((null, true), (Host.TryFind("OrderBoardView"), Host.Shows("Picnic")));
        Assert.Equal((7, 1, 0), (Amount("Coin"), Amount("Pots4"), Streak));
    }

    [Fact]
    public void Coins_for_an_order_that_has_gone_come_back()
    {
        Give($"{100 - Amount("Coin")} Coin");
        Open();
        Host.Tap("Button/Buy/Price");
        Host.Seconds(1);
        Replace(Orders[0], "1 Pots2");
        Host.Tap("BuyConfirmationPopup/Body/Page/Ok");
        Host.Seconds(1);
        Assert.Equal((100, 0), (Amount("Coin"), Streak));
    }

    [Fact]
    public void Without_what_it_asks_for_an_order_stays()
    {
        Host.ExpectError("not enough items");
        Give("1 Pots4");
        Assert.False(Controller.CompleteOrder(Orders[0], "", isPaid: false, out _));
        Assert.Equal((3, 1), (Orders.Count, Amount("Pots4")));
    }

    [Fact]
    public void Beside_the_merge_board_a_wanted_piece_is_found_and_given()
    {
        Give("1 Pots4", "1 Bakes4");
        Host.Tap("Merge board");
        Host.Seconds(1);
        Host.Tap("Tasks/Content/Orders/Order/Requirements/Requirement/Search");
        Host.Seconds(0.5);
        Assert.NotNull(Host.TryFind("TutorialUiHand"));

        var coins = Amount("Coin");
        var button = Host.PointOf(Host.Find("Tasks/Content/Orders/Order/Button"));
        Host.Tap("Tasks/Content/Orders/Order/Button/Give");
        Assert.InRange(Vector2.Distance(button, Host.PointOf(LoadedScenes.Current.Find<UIFlyItem>()!.SceneObject)), 0, 30);
        Host.Seconds(1);
        Assert.Equal((coins + 7, 0, 0, 1), (Amount("Coin"), Amount("Pots4"), Amount("Bakes4"), Streak));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_buttons_of_three_ordered_things_keep_clear_of_the_frame_of_their_card(bool isOnBoard)
    {
        const float Frame = 11;
        var order = Replace(Orders[0], "1 Pots4", "1 Bakes4", "1 Pots3");
        if (isOnBoard)
        {
            Host.Tap("Merge board");
            Host.Seconds(1);
        }
        else
        {
            Open();
        }

        var card = CardOf(order).SceneObject.Rect;
        var buttons = card.Find("Requirements")!.Children.Select(thing => thing.Find("Search")!.SceneObject.Rect).ToList();
        Assert.Equal(3, buttons.Count);
        Assert.All(buttons, button => Assert.InRange(
            card.ToLocal(button.ToWorldPoint(new Vector3(button.Rect.Max, 0))).X, card.Rect.Min.X + Frame, card.Rect.Max.X - Frame));
    }

    [Fact]
    public void Who_wants_to_find_more_of_an_ordered_thing_sees_where_it_is_instead_of_the_window()
    {
        Open();
        Host.Tap("OrderBoardView/Requirement");
        Host.Seconds(1);
        Host.Tap("ItemInfoPopup/Search/Can");
        Host.Seconds(1);
        Assert.Null(Host.TryFind("OrderBoardView"));
        Assert.True(Get<IHudController>().IsHudVisible);
    }

    [Fact]
    public void The_last_piece_out_of_a_lootbox_makes_an_order_ready_at_once()
    {
        Give("1 Bakes4");
        Host.Tap("Merge board");
        Host.Seconds(1);
        var lootbox = new ConsumablePack(Get<LootboxGlobalConfig>().Settings[0].ItemReference, 1);
        Assert.True(Get<ItemManager>().Apply(new Transaction([lootbox], "test")));
        Get<MergeBoardManager>().TryAddLootbox();
        var box = Get<MetaStateContext>().Model!.Record.MergeRecord.Board.Values.Single(item => item.HasComponent<LootboxItemComponent>());
        while (box.GetComponent<LootboxItemComponent>()!.Amount > 1)
        {
            box.GetComponent<LootboxItemComponent>()!.ReduceAmount();
        }

        Get<LootboxController>().ForceNextItem = ConsumablePack.Parse("1 Pots4").Reference;
        var cell = Get<MetaStateContext>().MergeScreen!.Grid.GetCell(box)!.SceneObject;
        Host.Seconds(1);
        Host.Tap(Host.PointOf(cell));
        Host.Tap(Host.PointOf(cell));
        Host.Seconds(1);
        Assert.NotNull(Host.TryFind("Tasks/Content/Orders/Order/Button/Give"));
        Host.Tap("Page/Home");
        Host.Seconds(1);
        Assert.NotNull(Host.TryFind(Bubble));
    }

    [Fact]
    public void Whoever_gives_two_orders_in_haste_serves_these_two_and_no_new_one()
    {
        var (first, second, third) = (Replace(Orders[0], "1 Pots4"), Replace(Orders[1], "1 Bakes4"), Orders[2]);

        // Enough for whatever somebody asks for next.
        Give("1 Bakes4", "1 Pots1", "1 Pots2", "1 Pots3", "2 Pots4", "1 Pots5");
        Host.Tap("Merge board");
        Host.Seconds(1);
        var (firstButton, secondButton) = (ButtonOf(first), ButtonOf(second));
        Host.Tap(firstButton);
        Host.Seconds(0.5);
        var next = Orders[0];
        Host.Tap(secondButton);
        Host.Seconds(1);
        Assert.Equal((3, next, third), (Orders.Count, Orders[0], Orders[2]));
        Assert.DoesNotContain(second, Orders);
        Assert.All(Orders, order => ButtonOf(order));
    }

    [Fact]
    public void An_order_of_a_lesson_takes_the_place_of_one_that_must_wait_and_is_as_hard_if_possible()
    {
        Give("1 Pots4");
        OrderRecord[] orders = [Ask(OrderDifficulty.Hard, "1 Pots4"), Ask(OrderDifficulty.Easy, "1 Bakes4"), Ask(OrderDifficulty.Hard, "1 Bakes4")];
        Controller.OrderBoardRecord.ActualOrders = [.. orders];
        Host.Tap("Merge board");
        Host.Seconds(1);
        var prepared = Ask(OrderDifficulty.Hard, "1 Pots4");
        Controller.AddCustomOrder(prepared);
        Assert.Equal([orders[0], orders[1], prepared], Orders);
        Assert.DoesNotContain(prepared.CharacterPortrait, Orders.Where(order => order != prepared).Select(order => order.CharacterPortrait));
        Host.Tap(ButtonOf(prepared));
        Host.Seconds(1);
        Assert.DoesNotContain(prepared, Orders);
    }

    private static OrderRecord Ask(OrderDifficulty difficulty, string wanted) =>
        new(difficulty, [ConsumablePack.Parse(wanted)], [ConsumablePack.Parse("7 Coin")], characterPortrait: 0);

    private Vector2 ButtonOf(OrderRecord order) => Host.PointOf(CardOf(order).Transform.Find("Button")!.SceneObject);

    private static OrderCardViewBase CardOf(OrderRecord order) =>
        LoadedScenes.Current.FindAll<OrderCardViewBase>().Single(card => card.IsActiveAndEnabled && card.Model.OrderRecord == order);
}
