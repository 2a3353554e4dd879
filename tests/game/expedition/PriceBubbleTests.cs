/*
 * Opens bubbles over a thing on a small map and checks what they show and where they end up on the
 * screen. Most tests enter a map, open a bubble by a tap, through Open or directly at the tooltip
 * controller, let some time pass, and then read looks, texts or positions from the scene. Stock
 * changes go through the item manager, which the bubbles follow while they are open. In screen
 * points y grows downwards, whereas the bounds used by TopOf grow upwards.
 */
using System.Numerics;
using Core.Common.Extensions;
using Core.Events;
using Core.Items;
using Core.UI.Components.HUD;
using Core.UI.Tooltips;
using Engine.Assets;
using Engine.Drawing;
using Engine.Scenes;
using Engine.Text;
using Engine.Ui;
using Game.Expedition.Entities;
using Game.Expedition.Features;
using Game.Expedition.MapTooltips;
using Game.Expedition.MapTooltips.UI;
using Game.Expedition.UI;
using Game.Location;
using Game.Location.CameraControl;
using Game.Processes;
using Game.Quests.UI;

/// <summary>What bubbles say about the player's stock, and how they make room.</summary>
public sealed class PriceBubbleTests : MapFixture
{
    private const string Energy = "Common/Items/Energy";
    private const string Coin = "Common/Items/Coin";
    private const string MetaEnergy = "Common/Items/MetaEnergy";

    /// <summary>
    /// D asks for three kinds at once, which gives it the bubble with several items. The player
    /// starts with 100 coins, so the 500 are out of reach until a test gives more.
    /// </summary>
    public PriceBubbleTests() => Thing(
        'D',
        """ "behaviour": { "$type": "Obstacle", "obstacleType": "Tree" }, "picture": "map/objects/driftwood" """,
        """
        { "$type": "InteractionCost", "packs": ["2 Energy", "500 Coin", "1 MetaEnergy"] },
        { "$type": "InteractionReward", "loot": ["1 Coin"] }
        """);

    private static MapTooltipController Tooltips => Get<MapTooltipController>();

    /// <summary>
    /// Looked up at each use, so it needs a map that has been entered and a thing that still stands
    /// at (3, 1).
    /// </summary>
    private IEntity Tree => At(3, 1)!;

    [Fact]
    public void A_price_follows_the_players_stock()
    {
        Enter("wwwwwww", "wsZDssw", "wwwwwww");
        // The price is the whole stock: having exactly enough counts as enough, and one less turns
        // the bubble off.
        var amount = Get<ItemManager>().Get<ConsumablePack>(Item(Energy)).Amount;
        Open(new MapEnergyTooltipModel(new ConsumablePack(Item(Energy), amount), null));
        Assert.Equal("On", LookOf("EnergyTooltip"));
        Give(Energy, -1);
        Assert.Equal("Off", LookOf("EnergyTooltip"));
        Give(Energy, 1);
        Assert.Equal("On", LookOf("EnergyTooltip"));
    }

    [Fact]
    public void A_price_that_goes_with_its_island_follows_nobodys_stock()
    {
        Enter("wwwwwww", "wsZDssw", "wwwwwww");
        Open(new MapEnergyTooltipModel(new ConsumablePack(Item(Energy), 1), null));
        // Applied directly and not through Give, which would run frames. The bubble is thus
        // destroyed before the next frame, and the two frames after that must pass without an
        // exception.
        Get<ItemManager>().Apply(new Transaction(new ConsumablePack(Item(Energy), -1), "test"));
        Host.Find("EnergyTooltip").Destroy();
        Host.Frames(2);
    }

    [Theory]
    [InlineData("""{ "$type": "GeneratorEntity" }, """, """ "9 Coin", "2 Driftwood1", "3 Shells1" """, "2 3")]
    [InlineData("""{ "$type": "GeneratorEntity" }, """, """ "9 Coin" """, "")]
    [InlineData("", """ "2 Driftwood1" """, "")]
    public void A_price_promises_what_the_thing_gives_for_the_board(string marker, string reward, string promised)
    {
        // Rewards are promised only where the thing has the marker, and coins are left out: from 9
        // coins, 2 driftwood and 3 shells remain the numbers 2 and 3.
        Thing('R', """ "behaviour": { "$type": "Obstacle" } """, marker + $$"""{ "$type": "InteractionReward", "loot": [{{reward}}] }""");
        Enter("wwwwwww", "wsZRssw", "wwwwwww");
        Open(new MapItemTooltipModel(new ConsumablePack(Item(Coin), 1), null, Tree));
        Assert.Equal("On", LookOf("ItemTooltip"));
        var amounts = new List<Label>();
        // A bubble without a reward part leaves the list empty, which joins to the empty text that
        // two of the cases expect.
        Host.TryFind("ItemTooltip/Paper/Reward")?.GetAllInChildren(amounts);
        Assert.Equal(promised, string.Join(' ', amounts.Select(label => label.Text)));
    }

    [Fact]
    public void Each_thing_to_give_says_how_many_there_are_and_that_it_has_been_given()
    {
        Enter("wwwwwww", "wsZDssw", "wwwwwww");
        Tap(3, 1);
        Host.Seconds(0.5);
        Assert.Equal(("complete", "incomplete", "complete"), (LookOf("Items/Energy"), LookOf("Items/Coin"), LookOf("Items/MetaEnergy")));
        Assert.Equal("100/500", Says("Items/Coin/Count"));
        // The tap that opens the bubble must not give anything yet.
        Assert.Empty(Record.EntityInteractions);

        Host.Tap("Items/Energy");
        Host.Seconds(1);
        // 100 coins and 450 more make 550. The count shows the real stock and is not cut at the
        // 500 asked for, and having enough does not yet set the check mark.
        Give(Coin, 450);
        Assert.Equal("550/500", Says("Items/Coin/Count"));
        Assert.NotNull(Host.TryFind("Items/Energy/Check"));
        Assert.Null(Host.TryFind("Items/Coin/Check"));

        Host.Seconds(1);
        Host.Tap("ComplexInteractionTooltip/Paper/Items/Coin");
        Host.Seconds(0.5);
        Host.Tap("Items/MetaEnergy");
        Host.Seconds(1);
        // The bubble closes with the third item given, and the thing itself goes some time later.
        Assert.Null(Host.TryFind("ComplexInteractionTooltip"));
        Host.Seconds(3);
        Assert.Null(At(3, 1));
    }

    [Fact]
    public void A_hand_shows_what_is_still_to_be_given_and_rests_while_the_players_own_is_there()
    {
        Enter("wwwwwww", "wsZDssw", "wwwwwww");
        Get<Game.UI.UITutorialLocker>().LockedInteractionTooltip = true;
        Tap(3, 1);
        Host.Until(() => Host.TryFind("Tutorial/Hand") is not null, seconds: 1);
        var hand = Host.Find("Tutorial/Hand");
        // The hand visits the items in the order of the price, also the coins, for which the stock
        // does not suffice.
        foreach (var item in new[] { "Energy", "Coin", "MetaEnergy" })
        {
            var icon = Host.Find($"Items/{item}/Icon").Transform;
            Host.Until(() => Vector3.Distance(hand.Transform.Position, icon.Position) < 0.01f, seconds: 1);
        }

        Get<Game.Expedition.Advisor.TutorialInputModule>().IsPressed = true;
        Host.Frames(1);
        Assert.Equal(0, hand.Get<CanvasGroup>()!.Alpha);
        Get<Game.Expedition.Advisor.TutorialInputModule>().IsPressed = false;
        // After the press ends the hand stays hidden for about three seconds: still at 2.8, but no
        // longer at 3.2.
        Host.Seconds(2.8);
        Assert.Equal(0, hand.Get<CanvasGroup>()!.Alpha);
        Host.Seconds(0.4);
        Assert.Equal(1, hand.Get<CanvasGroup>()!.Alpha);

        // It keeps no bubble open that nobody wants any more.
        Get<Game.UI.UITutorialLocker>().LockedInteractionTooltip = false;
        Host.Until(() => Host.TryFind("Tutorial/Hand") is null, seconds: 5);
    }

    [Fact]
    public void What_has_been_given_needs_no_numbers_on_the_card_of_its_quest()
    {
        const string Price = """{ "$type": "InteractionCost", "packs": ["1 Driftwood1", "2 Driftwood2"] }""";
        Thing('H', """ "behaviour": { "$type": "Obstacle" }, "picture": "map/objects/driftwood" """, Price, """ "hut" """);
        Enter("wwwwwww", "wsZHssw", "wwwwwww");
        // Just enough for the first item. None of the second is given, so its count stays at 0 of
        // 2.
        Give("Common/Items/Driftwood1", 1);
        Tap(3, 1);
        Host.Seconds(0.5);
        Host.Tap("Items/Driftwood1");
        Host.Seconds(1);
        // The quest comes after the first item has been paid, so its card has to show a price that
        // is already partly settled.
        Story.Add("Hut", """ "task": { "$type": "EntityNotExistTaskConfig", "selector": "hut", "count": 1, "name": "ui.ok", "icon": "items/coin" } """);
        Get<Game.Quests.QuestManager>().SetDirty();
        Host.Until(() => Host.TryFind("Tooltip/Body/Paper") is not null);
        Host.Seconds(0.5);
        // One distinct height means that the trays stay in line although one of them has no number
        // below it.
        Assert.Single(LoadedScenes.Current.FindAll<QuestTooltipRequirementItemView>().Select(item => item.Transform.Find("Tray")!.Position.Y).Distinct());
        Host.Tap("Merge board");
        Host.Seconds(2);
        var amounts = new List<Label>();
        Host.Find("Quests").GetAllInChildren(amounts);
        // The texts of all labels are joined, so a number left on the item already given would
        // show up here.
        Assert.Equal("0/2", string.Concat(amounts.Select(label => label.Text)));
    }

    [Fact]
    public void What_has_been_made_while_its_bubble_popped_in_is_counted()
    {
        Enter("wwwwwww", "wsZDssw", "wwwwwww");
        var model = new MapProductionTooltipReadyModel(new ConsumablePack(Item(Coin), 5), null);
        Tooltips.OpenTooltip(model, Tree.GetPivot(PivotType.Top), Tree, isPermanent: true);
        // After three frames the bubble is still popping in. The change made now must not be lost
        // when it is done.
        Host.Frames(3);
        model.Pack = new ConsumablePack(Item(Coin), 10);
        Host.Seconds(0.5);
        Assert.Equal("+10", Says("ProductionReadyTooltip/Paper/Item/Amount"));
        model.Pack = new ConsumablePack(Item(Coin), 15);
        // Once the bubble is open, a new pack shows at once, without a frame in between.
        Assert.Equal("+15", Says("ProductionReadyTooltip/Paper/Item/Amount"));
    }

    [Fact]
    public void What_the_player_has_asked_for_lies_over_no_other_bubble_and_under_no_counter()
    {
        Enter("wwwwwww", "wsZDdsw", "wwwwwww");
        var neighbour = At(4, 1)!;
        // Permanent, so it stays beside the price that the tap opens later. It is hidden for that
        // time and not closed, which is why the same canvas group can be read again afterwards.
        Tooltips.OpenTooltip(new MapFreeTooltipModel(null), neighbour.GetPivot(PivotType.Top), neighbour, isPermanent: true);
        Host.Seconds(0.5);
        var sign = Host.Find("FreeTooltip").Get<CanvasGroup>()!;
        Tap(3, 1);
        Host.Seconds(1);
        Assert.Equal((0, false), (sign.Alpha, sign.IsInteractable));
        Tooltips.CloseActiveTooltip(Tree);
        Host.Seconds(1);
        Assert.Equal((1, true), (sign.Alpha, sign.IsInteractable));

        var counters = Host.PointOf(Host.Find("Counters"));
        // Turns the place of the counters on the screen into a place in the world, so that the
        // bubble's own anchor would put it right behind them.
        var behindThem = new FallbackPivot(PivotType.Top, Get<CameraController>().GetWorldPosition(counters));
        Tooltips.OpenTooltip(new MapOrderTooltipModel(null), behindThem, Tree);
        Host.Seconds(0.5);
        // It has to move at least 40 below the counters, but by no more than 200, so that it stays
        // near its place.
        Assert.InRange(Host.PointOf(Host.Find("OrderTooltip/Paper")).Y, counters.Y + 40, counters.Y + 200);
    }

    [Fact]
    public void What_a_price_promises_lies_under_no_counter_either()
    {
        const string Promise = """{ "$type": "GeneratorEntity" }, { "$type": "InteractionReward", "loot": ["2 Driftwood1"] }""";
        Thing('R', """ "behaviour": { "$type": "Obstacle" } """, Promise);
        Enter("wwwwwww", "wsZRssw", "wwwwwww");
        var counters = Host.PointOf(Host.Find("Counters"));
        var behindThem = new FallbackPivot(PivotType.Top, Get<CameraController>().GetWorldPosition(counters));
        // The reward part is measured here and not the whole paper, since it could be covered even
        // where the price is not.
        Tooltips.OpenTooltip(new MapItemTooltipModel(new ConsumablePack(Item(Coin), 1), null, Tree), behindThem, Tree);
        Host.Seconds(0.5);
        Assert.InRange(Host.PointOf(Host.Find("ItemTooltip/Paper/Reward")).Y, counters.Y + 30, counters.Y + 200);
    }

    [Fact]
    public void What_stands_over_the_map_by_itself_lies_under_no_counter_and_leaves_with_them()
    {
        Enter("wwwwwww", "wsZDssw", "wwwwwww");
        var counters = Host.PointOf(Host.Find("Counters"));
        var behindThem = new FallbackPivot(PivotType.Top, Get<CameraController>().GetWorldPosition(counters));
        Tooltips.OpenTooltip(new MapFreeTooltipModel(null), behindThem, Tree, isPermanent: true);
        Host.Seconds(0.5);
        var sign = Host.Find("FreeTooltip").Get<CanvasGroup>()!;
        Assert.InRange(Host.PointOf(Host.Find("FreeTooltip/Paper")).Y, counters.Y + 40, counters.Y + 200);

        Get<EventDispatcher>().Dispatch(new HUDEvent(HUDEvent.HIDE));
        Host.Seconds(0.5);
        // Hidden with the counters means neither visible nor open to taps; both come back with
        // them.
        Assert.Equal((0, false), (sign.Alpha, sign.IsInteractable));

        Get<EventDispatcher>().Dispatch(new HUDEvent(HUDEvent.SHOW));
        Host.Seconds(0.5);
        Assert.Equal((1, true), (sign.Alpha, sign.IsInteractable));
    }

    [Fact]
    public void A_clock_below_the_counters_ends_where_bubbles_do_with_its_button_and_without()
    {
        Enter("wwwwwww", "wsZDssw", "wwwwwww");
        var justBelow = Host.PointOf(Host.Find("Counters")) + new Vector2(0, 50);
        var pivot = new FallbackPivot(PivotType.Timer, Get<CameraController>().GetWorldPosition(justBelow));
        // The free bubble serves as the measure: the clock gets the same pivot and has to end at
        // the same upper edge.
        Tooltips.OpenTooltip(new MapFreeTooltipModel(null), pivot, Tree, isPermanent: true);
        var process = Get<EntityExternalProcessManager>().StartProcess(Tree.InstanceId, "D", 60);
        Get<ProcessInlayController>().Show(new EntityProcessInlayModel(Tree.InstanceId, process, pivot, Tree, showFreeButton: true, 60));
        Host.Seconds(1);
        Assert.Equal(TopOf("FreeTooltip/Paper"), TopOf("EntityProcessInlay/Time"), 0.01);
        // The button appears while the process runs, and the upper edge is then measured at the
        // button instead of the time.
        Host.Until(() => Host.TryFind("EntityProcessInlay/Free") is not null, seconds: 60);
        Assert.Equal(TopOf("FreeTooltip/Paper"), TopOf("EntityProcessInlay/Free"), 0.01);
    }

    [Theory]
    [InlineData(30)]
    [InlineData(1570)]
    public void A_long_price_at_the_edge_of_the_screen_moves_the_map_until_it_can_be_read(float edge)
    {
        const string Row = "wwwwwwwwwwwwwwwwwwwwwwww";
        Enter([.. Enumerable.Repeat(Row, 11), "wwwwwwwwwwsZDswwwwwwwwww", .. Enumerable.Repeat(Row, 11)]);
        var camera = Get<CameraController>();
        var tree = At(12, 11)!;
        // The shift that brings the thing to x = edge and y = 450 once the middle of the screen
        // plus this shift is centred. On a screen 1600 wide, 30 and 1570 lie equally far from the
        // two sides.
        var place = camera.GetScreenPosition(tree.WorldPosition) - new Vector2(edge, 450);
        _ = camera.ScrollToAsync(camera.GetWorldPosition((Screen.Size / 2) + place), duration: 0);
        Host.Frames(2);
        Tap(12, 11);
        Host.Seconds(1);
        foreach (var item in new[] { "Energy", "Coin", "MetaEnergy" })
        {
            // Each item needs 140 to both sides. With the thing only 30 from the edge, this holds
            // only if the map has moved.
            Assert.InRange(Host.PointOf(Host.Find("Items/" + item)).X, 140, Screen.Size.X - 140);
        }
    }

    [Theory]
    [InlineData(1600, 900)]
    [InlineData(1024, 768)]
    public void A_card_that_stays_open_hides_neither_a_price_nor_its_thing(int width, int height)
    {
        const string Row = "wwwwwwwwwwwwwwwwwwwwwwww";
        Enter([.. Enumerable.Repeat(Row, 11), "wwwwwwwwwwsZDswwwwwwwwww", .. Enumerable.Repeat(Row, 11)]);
        Host.Resize(width, height);
        // 1000 coins are more than the player has, so the quest stays open and so does its card.
        Story.Add("Coins", """ "task": { "$type": "ItemCountTaskConfig", "reference": "Common/Items/Coin", "count": 1000, "name": "ui.ok", "icon": "items/coin" } """);
        Get<Game.Quests.QuestManager>().SetDirty();
        Host.Until(() => Host.TryFind("Tooltip/Body/Paper") is not null);
        Host.Seconds(0.5);
        // Without this the card could close by itself, and the last two checks would have nothing
        // to prove.
        Get<EventDispatcher>().Dispatch(new TooltipEvent(TooltipEvent.TURN_OFF_AUTO_HIDE));

        var card = Host.Find("Tooltip/Body/Paper").Rect;
        var (camera, tree) = (Get<CameraController>(), At(12, 11)!);
        // Moves the camera by the distance between thing and card, which puts the thing right
        // behind the card.
        _ = camera.ScrollToAsync(camera.GetWorldPosition((Screen.Size / 2) + camera.GetScreenPosition(tree.WorldPosition) - Host.PointOf(card.SceneObject)), duration: 0);
        Host.Frames(2);
        // Makes sure of the starting position: if they did not overlap here, the later check would
        // hold without any movement.
        Assert.True(card.GetBounds().Overlaps(tree.GetBounds()));
        Tooltips.OpenTooltip(new MapEnergyTooltipModel(new ConsumablePack(Item(Energy), 1), null), tree.GetPivot(PivotType.Top), tree);
        Host.Seconds(1);
        Assert.False(card.GetBounds().Overlaps(tree.GetBounds()));
        Assert.False(card.GetBounds().Overlaps(Host.Find("EnergyTooltip/Paper").Rect.GetBounds()));
    }

    /// <summary>
    /// Goes from the address through the catalogue to the guid. An unknown address fails here with
    /// a null reference.
    /// </summary>
    private static ItemReference Item(string address) => new(AssetStore.Current.Catalogue.Find(address, typeof(Item))!.Guid);

    /// <summary>
    /// Waits until the bubble has popped in. Tests that need another pivot, a permanent bubble or
    /// its first frames call the controller themselves.
    /// </summary>
    private void Open(MapTooltipModel model)
    {
        Tooltips.OpenTooltip(model, Tree.GetPivot(PivotType.Top), Tree);
        Host.Seconds(0.5);
    }

    /// <summary>
    /// A negative amount takes away. The two frames let open bubbles take up the new stock before
    /// it is read.
    /// </summary>
    private void Give(string item, int amount)
    {
        Get<ItemManager>().Apply(new Transaction(new ConsumablePack(Item(item), amount), "test"));
        Host.Frames(2);
    }

    private float TopOf(string path) => Host.Find(path).Rect.GetBounds().Max.Y;

    private string? LookOf(string path) => Host.Find(path).Get<Core.UI.StateView.StateViewContainer>()!.State;

    private string Says(string path) => Host.Find(path).Get<Label>()!.Text;
}
