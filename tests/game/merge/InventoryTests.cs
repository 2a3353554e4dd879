/*
 * Checks the closet's inventory window as a player meets it: a test lays out a board with one
 * closet, may drag pieces onto it, and opens the window by tapping it. It then taps slots and
 * compares what they show with the board, the coins and the inventory record in the profile.
 */
using Core.PlayerProfile;
using Engine.Input;
using Game.Inventory;
using Game.Merge.UI;

public sealed class InventoryTests : HomeBoardFixture
{
    private static MergeInventoryRecord Inventory => Get<IProfileManager>().Get<MergeInventoryRecord>();

    /// <summary>The slots that the open window shows, as "full", "empty" or a price.</summary>
    private IEnumerable<string> Slots => Engine.Scenes.LoadedScenes.Current.FindAll<InventoryItemView>().Select(slot =>
        slot.Model.Price is { } price ? $"{price.Amount}" : slot.Model.Reference is null ? "empty" : "full");

    /// <summary>
    /// The window lists seven owned slots and an eighth at its price of 20. Cell (4, 3) is the
    /// middle of the 9 by 7 board.
    /// </summary>
    [Fact]
    public void What_is_stored_comes_back_to_the_middle_of_the_board()
    {
        Board("a3 @a7 a4");
        Drag(0, 0, 1, 0);
        Drag(2, 0, 1, 0);
        Open();
        Assert.Equal(["full", "full", "empty", "empty", "empty", "empty", "empty", "20"], Slots);

        Host.Tap("Slot 0");
        Host.Seconds(0.5);
        Assert.Equal(["empty", "full"], Slots.Take(2));
        Assert.Equal(Item("a3"), At(4, 3)!.Reference);

        Host.Tap("Close");
        Host.Seconds(0.5);
        Look();
    }

    [Fact]
    public void Without_room_an_item_stays_in_its_slot()
    {
        Board("@a7 a3");
        Drag(1, 0, 0, 0);
        // Cell 0 holds the closet, so cells 1 to 62 fill the rest and leave the stored piece
        // nowhere to go.
        for (var i = 1; i < 63; i++)
        {
            Put("Garden7", i % 9, i / 9);
        }

        Open();
        Host.Tap("Slot 0");
        Host.Seconds(0.3);
        Assert.Equal("full", Slots.First());
        Assert.True(Host.Shows("There's no room on the board"));
    }

    /// <summary>
    /// With 26 slots owned the window lists 27, the last one priced. Two purchases at 300 reach 28,
    /// after which no priced slot follows.
    /// </summary>
    [Fact]
    public void Slots_are_bought_one_by_one_until_there_are_28()
    {
        Board("@a7");
        SetCoins(100000);
        Inventory.InventorySize = 26;
        Open();
        Assert.Equal("300", Slots.Last());
        Host.Tap("Slot 26/Unlock");
        Assert.Equal(["empty", "300"], Slots.TakeLast(2));
        Host.Tap("Slot 27/Unlock");
        Assert.Equal((28, "empty"), (Slots.Count(), Slots.Last()));
        Assert.Equal((28, 100000 - 600), (Inventory.InventorySize, Amount(Coin)));
    }

    [Fact]
    public void Who_can_t_pay_is_led_to_the_shop_and_back()
    {
        Board("@a7");
        SetCoins(19);
        Open();
        // 19 coins are one short of the price.
        Host.Tap(Host.PointOf(Host.Find("Slot 7/Padlock")));
        Host.Seconds(1);
        Assert.Equal((7, 19), (Inventory.InventorySize, Amount(Coin)));
        Assert.Equal((true, null), (Host.Shows("Picnic"), Host.TryFind("InventoryPopup")));

        Host.Press(Key.Escape);
        Host.Seconds(1);
        Assert.False(Host.Shows("Picnic"));
        Host.Find("InventoryPopup");
    }

    private void Open()
    {
        // Single throws unless the board holds exactly one closet.
        var closet = Record.Board.Values.Single(item => item.HasComponent<Game.Merge.Data.InventoryItemComponent>()).Position;
        Tap(closet.X, closet.Y, times: 2);
        Host.Seconds(0.5);
    }
}
