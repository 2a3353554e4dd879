/*
 * Tests that a board survives being saved: after quitting in the middle of a drag, through the
 * JSON text and back, and with positions that cannot be right. The first test runs two players one
 * after the other on the same folder. The others work on a MergeRecord alone, where Initialize has
 * to come before items are added and is called again to repair positions.
 */
using Core.JsonCore;
using Engine.Assets;
using Engine.Input;
using Game.Kovra;
using Game.Location;
using Game.Merge.Data;
using Newtonsoft.Json.Linq;

public sealed class SavedBoardTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("board-test-").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void Whoever_quits_in_the_middle_of_a_move_finds_the_board_as_it_was()
    {
        // The block disposes the first player before the second opens the same folder, which is
        // the quitting that the test is about.
        using (var first = new Player(_folder))
        {
            first.Play();
        }

        using var second = new Player(_folder);
        Assert.Equal(["a2 . #b1", "@a7"], second.See());
    }

    [Fact]
    public void A_board_is_written_in_the_form_that_all_versions_read()
    {
        // No fixture is started here, so the asset store is set by hand.
        AssetStore.Current = AssetStore.OfProgram(typeof(Json).Assembly);
        var board = new MergeRecord();
        board.Initialize();
        // The last cell of the 9 by 7 board, columns 0 to 8 and rows 0 to 6.
        var chest = board.AddItem(new("da6d096f907c862c796d63da67d958f7"), new AxialPosition(8, 6));
        chest.AddComponent(new StorageItemComponent(new("e350bc644f952c2713d3c975dca30f26"), 3));
        chest.AddComponent(new LockedItemComponent());
        board.AddItemToInventory(new MergeItemRecord(chest.Reference, AxialPosition.Right));
        board.AddItemToInventory(new MergeItemRecord(chest.Reference, AxialPosition.Right));
        // The slot is emptied, not closed up: the expected text has null first and the other piece
        // still second.
        board.RemoveFromInventory(0);

        var expected = JObject.Parse("""
            {
              "Board": {
                "1": {
                  "Id": 1,
                  "Position": { "X": 8, "Y": 6 },
                  "Reference": "da6d096f907c862c796d63da67d958f7",
                  "Components": [
                    { "$type": "Game.Merge.Data.StorageItemComponent, Game", "Item": "e350bc644f952c2713d3c975dca30f26", "Amount": 3 },
                    { "$type": "Game.Merge.Data.LockedItemComponent, Game" }
                  ]
                }
              },
              "IsReady": false,
              "ItemsJournal": ["da6d096f907c862c796d63da67d958f7"],
              "Inventory": [
                null,
                { "Id": 0, "Position": { "X": 0, "Y": 0 }, "Reference": "da6d096f907c862c796d63da67d958f7", "Components": [] }
              ],
              "UnlockedItems": []
            }
            """);
        var text = Json.Serialize(board);
        // Both sides are parsed and printed alike, so spacing does not matter, but names, values
        // and their order do.
        Assert.Equal(expected.ToString(), JObject.Parse(text).ToString());
        var again = Json.Deserialize<MergeRecord>(text)!;
        Assert.Equal(text, Json.Serialize(again));
        // The text says false, yet the loaded record must say true.
        Assert.True(again.IsReady, "what lies on it would be lost if it were laid out anew");
    }

    [Fact]
    public void Items_that_a_damaged_file_puts_beside_the_board_or_onto_others_get_cells_of_their_own()
    {
        var board = new MergeRecord();
        board.Initialize();
        // ToArray adds the four items once; a lazy query would add them again each time it is
        // read.
        var items = Enumerable.Range(0, 4).Select(x => board.AddItem(new("item"), new AxialPosition(x, 0))).ToArray();
        // Row 7 lies just below the board, and the fourth item is put onto the third one's cell.
        items[1].Position = new AxialPosition(1, 7);
        items[3].Position = new AxialPosition(2, 0);

        board.Initialize();

        // Only distinct cells inside the board count, so 4 means that both misplaced items were
        // moved and none was dropped.
        Assert.Equal(4, items.Select(item => item.Position).Distinct().Count(cell => MergeRecord.BoardSize.Inside(cell.X, cell.Y)));
    }

    private sealed class Player(string folder) : BoardFixture(folder)
    {
        public void Play()
        {
            Board("a1 a1 ~b1", "@a7 . b2");
            // The merge makes an a2 at column 1 and turns the "~b1" beside it into "#b1". The a2
            // then moves to column 0, and the b2 goes into the closet.
            Drag(0, 0, 1, 0);
            Drag(1, 0, 0, 0);
            Drag(2, 1, 0, 1);
            Host.Seconds(0.5);
            // The a2 is picked up and carried off, but the finger is never lifted, so the save
            // must still have it at 0,0.
            Touch(0, 0, TouchPhase.Began);
            Touch(5, 5, TouchPhase.Held);
        }

        public string[] See()
        {
            Assert.Equal([Item("b2")], Record.Inventory.Select(item => item!.Reference));
            return Look();
        }
    }
}
