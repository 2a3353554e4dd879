/*
 * Starts a headless game, opens its merge board and gives derived tests a small text language for
 * it. Board turns rows of text into records and refreshes the screen, the input helpers aim at
 * cells through the host, and Look turns the saved board back into text while checking that the
 * screen agrees. Both directions share s_marks and the chain order of the config, so what Board
 * writes can be compared with what Look returns. Listener collects the events in between, and
 * Board empties its list, so a test finds there what happened after its layout.
 */
using System.Numerics;
using Core.Common;
using Core.Events;
using Core.Items;
using Core.UI.StateView;
using Driver;
using Engine.Input;
using Engine.Scenes;
using Game.Kovra;
using Game.Location;
using Game.Merge;
using Game.Merge.Configs;
using Game.Merge.Data;
using Game.Merge.UI;
using Game.Quests;
using Game.UI;

/// <summary>
/// The real game with an open merge board that a test lays out and reads as text: a2 is the second stage of the first
/// chain, ~ fog and # a net over an item, a point an empty cell. Rows and columns that aren't written are empty.
/// </summary>
public abstract class BoardFixture : IDisposable
{
    /// <summary>
    /// Read in both directions: Make calls the factory to get a fresh component for each item, and
    /// Describe compares the runtime type of what it yields with the item's components. A mark
    /// added here therefore works in Board and Look at once.
    /// </summary>
    private static readonly Dictionary<string, Func<IMergeRecordComponent>> s_marks = new()
    {
        ["~"] = static () => new HiddenItemComponent(),
        ["#"] = static () => new LockedItemComponent(),
        ["!"] = static () => new RestrictedItemComponent(5),
        ["o"] = static () => new BoardHoleComponent(),
        ["@"] = static () => new InventoryItemComponent(),
    };

    /// <param name="folder">Where the game is saved; without it, it is forgotten at the end.</param>
    protected BoardFixture(string? folder = null)
    {
        // Has to be found out before the host starts, since the running game may write into the
        // folder and would then look like a continued one.
        var isFirstStart = folder is null || !Directory.EnumerateFileSystemEntries(folder).Any();
        Host = new HeadlessHost(Story.StartWithout, folder);
        if (isFirstStart)
        {
            // A first start asks a question before it goes on; the answer 0 lets the game reach
            // the board button. A game continued from a folder skips this.
            Host.Until(() => Host.Services.Question is not null);
            Host.Services.Answer(0);
        }

        // The button can exist while input is still blocked, so the wait also needs the event
        // system's counter to be back at zero; a tap before that could be lost.
        Host.Until(() => Host.TryFind("Merge board") is not null && !IsBusy);
        Host.Tap("Merge board");
        Host.Seconds(0.5);
        // Created and injected after the board has opened, so that events of the start don't reach
        // the list.
        Heard = new Listener();
        ContainerContext.Instance.Inject(Heard);
    }

    protected HeadlessHost Host { get; }

    protected Listener Heard { get; }

    /// <summary>
    /// Inactive objects are included because tests hide the screen and still need it, to show it
    /// again or to find a cell's point.
    /// </summary>
    protected MergeScreen Screen => LoadedScenes.Current.FindAll<MergeScreen>(includeInactive: true)[0];

    protected MergeBoardManager Manager => Get<MergeBoardManager>();

    protected MergeRecord Record => Get<IMergeContext>().Record;

    protected MergeBoardConfig Config => Get<IMergeContext>().Config.MergeBoard;

    private static bool IsBusy => Core.Common.Components.EventSystemContainer.Instance!.Counter > 0;

    public virtual void Dispose()
    {
        Host.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>Column and row of each cell that looks as if a quest waited for its item.</summary>
    protected IEnumerable<string> MarkedCells => LoadedScenes.Current.FindAll<StateViewContainer>()
        .Where(ground => ground is { State: MergeBoardCell.HIGHLIGHT, IsActiveAndEnabled: true })
        .Select(ground => ground.SceneObject.Name).Order();

    /// <summary>Lays out a new board.</summary>
    protected void Board(params string[] rows)
    {
        // The layout is built in a separate record first and handed to the live one as a whole
        // below. The index of the row is y and that of the word is x, so "a1 . b1" puts b1 at
        // column 2 of its row.
        var board = new MergeRecord();
        board.Initialize();
        for (var y = 0; y < rows.Length; y++)
        {
            var row = rows[y].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            for (var x = 0; x < row.Length; x++)
            {
                if (row[x] != ".")
                {
                    board.AddItem(Make(row[x], new AxialPosition(x, y)));
                }
            }
        }

        // The order matters: the record takes over the items and is initialized before the screen
        // draws from it, and the events are cleared last so that the layout itself leaves no trace
        // in Heard.
        Record.CreateRecords(board);
        Record.Initialize();
        Screen.Refresh();
        Heard.Events.Clear();
    }

    /// <summary>The saved board, which must be the shown one, without what is empty at its right and lower edges.</summary>
    protected string[] Look()
    {
        // Compares by reference, so a cell that shows an equal but different record fails too.
        // Calling Look without using its result is still a check.
        foreach (var cell in Screen.Grid.Cells)
        {
            Assert.Same(At(cell.Position.X, cell.Position.Y), cell.Item);
        }

        // Reads 7 rows of 9 columns. Points and spaces are cut from the right, then empty rows
        // from the end, but empty rows above an item stay: a lone b1 at column 4, row 3 gives "",
        // "", "", ". . . . b1", and an empty board gives no rows.
        var rows = Enumerable.Range(0, 7).Select(y => string.Join(' ', Enumerable.Range(0, 9).Select(x => Describe(At(x, y)))));
        return rows.Select(row => row.TrimEnd('.', ' ')).Reverse().SkipWhile(row => row.Length == 0).Reverse().ToArray();
    }

    protected void Drag(int fromX, int fromY, int toX, int toY) => Host.Drag(Cell(fromX, fromY), Cell(toX, toY));

    /// <summary>The first tap selects, the second one uses.</summary>
    protected void Tap(int x, int y, int times = 1)
    {
        for (var i = 0; i < times; i++)
        {
            Host.Tap(Cell(x, y));
        }
    }

    protected void Touch(int x, int y, TouchPhase phase, int finger = 1) => Host.Touch(Cell(x, y), phase, finger);

    /// <summary>
    /// Gives null for an empty cell and throws when two items claim the same position, which makes
    /// each lookup a check of that rule as well.
    /// </summary>
    protected MergeItemRecord? At(int x, int y) => Record.Board.Values.SingleOrDefault(item => item.Position == new AxialPosition(x, y));

    /// <summary>
    /// The letter picks the chain and the digit the stage, both counted from zero inside: "c2" is
    /// Chains[2].Stages[1]. One digit is read, so stages beyond 9 can't be named.
    /// </summary>
    protected ItemReference Item(string name) => Config.Chains[name[0] - 'a'].Stages[name[1] - '1'].Item;

    protected int Amount(ItemReference item) => Get<ItemManager>().Get<ConsumablePack>(item).Amount;

    protected Vector2 Cell(int x, int y) => Host.PointOf(Screen.Grid.GetCell(x, y)!.SceneObject);

    /// <summary>Gives the player a quest that asks for more of an item.</summary>
    protected void Want(string item, int amount, string quest = "Wish")
    {
        Story.Add(quest, $$"""
            "task": { "$type": "ItemAddedTaskConfig", "reference": "{{Item(item).Guid}}", "count": {{amount}}, "name": "ui.ok", "icon": "items/coin" }
            """);
        // The quest manager has to be told that the story has changed, and needs a moment of game
        // time to take the new quest up.
        Get<QuestManager>().SetDirty();
        Host.Seconds(0.1);
    }

    private MergeItemRecord Make(string text, AxialPosition position)
    {
        // The last two characters are the item's name and whatever stands before them are marks,
        // so "~b5" is b5 with a HiddenItemComponent. An unknown mark throws.
        var item = new MergeItemRecord(Item(text[^2..]), position);
        foreach (var mark in text[..^2])
        {
            item.AddComponent(s_marks[mark.ToString()]());
        }

        return item;
    }

    private string Describe(MergeItemRecord? item)
    {
        if (item is null)
        {
            return ".";
        }

        var marks = s_marks.Where(mark => item.Components.Any(component => component.GetType() == mark.Value().GetType()));
        // An item outside the chains has a negative index and is written by its asset name, as the
        // factory is; others get letter and level, such as "a2".
        var chain = Config.GetMergeChainIndex(item.Reference);
        var name = chain < 0 ? item.Reference.AssetName : $"{(char)('a' + chain)}{Config.GetItemLevel(item.Reference)}";
        return string.Concat(marks.Select(mark => mark.Key)) + name;
    }

    /// <summary>Writes down what the board tells.</summary>
    protected sealed class Listener
    {
        public List<string> Events { get; } = [];

        /// <summary>
        /// Each attribute subscribes the one handler to another event. An ItemEvent is written with
        /// the amounts before and after, as in "ItemEvent.CHANGE 1 -&gt; 0", and the rest by type
        /// alone, so the tests can compare plain strings in order.
        /// </summary>
        [EventHandler("MergeItemEvent.SELECTED")]
        [EventHandler("MergeItemEvent.MERGED")]
        [EventHandler("MergeItemEvent.UPDATED")]
        [EventHandler("MergeItemEvent.UNLOCKED")]
        [EventHandler("MergeItemEvent.TRASHED")]
        [EventHandler("MergeItemEvent.ADDED_TO_FIELD")]
        [EventHandler("MergeItemEvent.MOVED_TO_INVENTORY")]
        [EventHandler("MergeItemEvent.EXTRACTED_FROM_STORAGE")]
        [EventHandler("MergeItemEvent.SLICED")]
        [EventHandler("MergeItemEvent.DESELECTED")]
        [EventHandler("MergeEvent.BONUS_ITEM_CONSUMED")]
        [EventHandler("BoosterItemEvent.APPLY_SUCCESS")]
        [EventHandler("BoosterItemEvent.USED")]
        [EventHandler("MergeFactoryEvent.INGREDIENT_ADDED")]
        [EventHandler("MergeFactoryEvent.CRAFT_STARTED")]
        [EventHandler("MergeFactoryEvent.READY")]
        [EventHandler("MergeFactoryEvent.CRAFT_COMPLETED")]
        [EventHandler("MergeStorageEvent.CHANGE")]
        [EventHandler("MergeEvent.RESTRICTION_REMOVED")]
        [EventHandler("ItemEvent.CHANGE")]
        private void Hear(Event told) => Events.Add(told is ItemEvent change
            ? $"{change.Type} {((ConsumablePack)change.Origin).Amount} -> {((ConsumablePack)change.Result).Amount}"
            : told.Type);
    }
}
