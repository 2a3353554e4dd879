using Core.Audio;
using Core.GameState;
using Core.Items;
using Core.PlayerProfile;
using Game.Audio;
using Game.Inventory;
using Game.Kovra;
using Game.Location;
using Game.Merge.Analytics;
using Game.Merge.Configs;
using Game.Merge.Data;
using Game.Merge.Events;
using Game.Merge.MergeHints;
using Game.Merge.UI;
using Game.Module.Items;
using Game.UI;

namespace Game.Merge;

/// <summary>
/// The rules of the merge board. It hears what the player does on the cells, changes the saved board, has the screen
/// show it, and tells everyone else. Each of its files holds one matter.
/// </summary>
public sealed partial class MergeBoardManager
{
    private MergeScreen? _view;
    private MergeBoardCell? _selected;

    /// <summary>Where lootboxes, boosters and items from the inventory are put, or near it.</summary>
    public static AxialPosition BoardCenter { get; } =
        new((int)MergeRecord.BoardSize.X / 2, (int)MergeRecord.BoardSize.Y / 2);

    public MergeBoardCell? SelectedCell => _selected;

    /// <summary>Whether anything can be put on the board.</summary>
    public bool HasEmptyCell => Record.Board.Count < MergeRecord.BoardSize.X * MergeRecord.BoardSize.Y;

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    [Inject]
    private IMergeContext Context { get; set; } = null!;

    [Inject]
    private IGameStateContext GameStateContext { get; set; } = null!;

    [Inject]
    private IProfileManager ProfileManager { get; set; } = null!;

    [Inject]
    private ItemManager ItemManager { get; set; } = null!;

    [Inject]
    private ItemTracker ItemTracker { get; set; } = null!;

    [Inject]
    private MergeBoardTracker BoardTracker { get; set; } = null!;

    [Inject]
    private MergeInventoryMediator InventoryMediator { get; set; } = null!;

    [Inject]
    private MergeBoardHintManager HintManager { get; set; } = null!;

    [Inject]
    private MergeQuestHintManager QuestHintManager { get; set; } = null!;

    [Inject]
    private MergeTutorialInputLocker TutorialInputLocker { get; set; } = null!;

    [Inject]
    private UITutorialLocker UITutorialLocker { get; set; } = null!;

    [Inject(Optional = true)]
    private IAudioManager? AudioManager { get; set; }

    [Inject]
    private SoundConfig SoundConfig { get; set; } = null!;

    private MergeRecord Record => Context.Record;

    private MergeBoardConfig Config => Context.Config.MergeBoard;

    /// <summary>The screen; asked for only by what the player does on it.</summary>
    private MergeScreen View => _view!;

    public MergeBoardCell? GetItemCell(MergeItemRecord item) => View.Grid.GetCell(item);

    /// <summary>The same for an item that may have left the board; then there is none.</summary>
    public MergeBoardCell? FindCell(MergeItemRecord item) => Record.IsOnBoard(item) ? GetItemCell(item) : null;

    /// <summary>Selects a cell as if the player had pressed it.</summary>
    public void SelectCell(MergeBoardCell cell)
    {
        _selected = View.Grid.GetCell(cell.Position)!;
        _click = false;
        View.SetSelectedCell(cell.Position);
        SelectItem(_selected.Item);
    }

    /// <summary>Tells everyone which item is selected now. What was thrown away before can't be brought back any more.</summary>
    public void SelectItem(MergeItemRecord? item)
    {
        _lastTrashItem = null;
        Dispatcher.Dispatch(new MergeItemEvent(MergeItemEvent.SELECTED, item));
    }

    public void ClearSelection()
    {
        _selected = null;
        View.ClearSelection();
        SelectItem(null);
    }

    /// <summary>The free cell nearest to a position, or none on a full board.</summary>
    public MergeBoardCell? GetEmptyCell(AxialPosition origin, bool includeOrigin) =>
        Record.GetEmptyPosition(origin, includeOrigin) is { } position ? View.Grid.GetCell(position) : null;

    [Inject]
    private void TakeView(MergeScreenMediator mediator) => _view ??= mediator.View;

    [EventHandler(MergeScreenEvent.CREATED)]
    private void OnScreenCreated(MergeScreen view)
    {
        _view ??= view;
        foreach (var item in Record.Board.Values)
        {
            LimitTimeLeft(item);
            GetItemCell(item)?.SetItem(item);
        }
    }

    /// <summary>Adds a new item and shows it.</summary>
    private MergeItemRecord CreateItem(MergeBoardCell cell, ItemReference item)
    {
        var record = CreateItemInternal(cell.Position, item);
        cell.SetItem(record);
        return record;
    }

    /// <summary>Adds a new item to the saved board. Its cell doesn't show it yet.</summary>
    private MergeItemRecord CreateItemInternal(AxialPosition position, ItemReference item) => Config.Equip(Record.AddItem(item, position));

    /// <summary>Takes an item off the saved board and out of its cell.</summary>
    private void TakeOff(MergeBoardCell cell)
    {
        if (cell == _dragged)
        {
            // A second finger did away with what the first one drags.
            EndDrag();
        }

        Record.RemoveItem(cell.Item!.Id);
        cell.SetItem(null);
    }

    private void Play(AudioReference? sound) => AudioManager?.PlaySound(sound);
}
