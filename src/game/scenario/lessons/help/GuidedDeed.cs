using Core.Common;
using Core.UI.Components.Window;
using Game.Expedition.Advisor;
using Game.HardHints;
using Game.Merge;
using Game.Merge.Data;
using Game.Merge.Tutorial;
using Game.Merge.UI;

namespace Game.Tutorial.Utils;

/// <summary>
/// Asks for one deed on the merge board, and meanwhile the player can do no other there. If they leave, it waits until they
/// are back.
/// </summary>
public sealed class GuidedDeed
{
    [Inject]
    private IMergeContext Context { get; set; } = null!;

    [Inject]
    private WindowManager WindowManager { get; set; } = null!;

    [Inject]
    private TutorialLockManager TutorialLockManager { get; set; } = null!;

    [Inject]
    private MergeTutorialInputLocker TutorialInputLocker { get; set; } = null!;

    [Inject]
    private MergeBoardManager MergeBoardManager { get; set; } = null!;

    [Inject]
    private AdvisorController AdvisorController { get; set; } = null!;

    [Inject]
    private BoardBubble Bubble { get; set; } = null!;

    /// <summary>Asks for an item to be dropped onto another one, and a hand shows how. It is done when the item is gone.</summary>
    public Flow AskForDrop(object owner, MergeItemRecord item, MergeItemRecord target, string text, CancellationToken token)
    {
        return Ask(item, MergeInputType.Move, Explain, () => !Context.Record.Board.Values.Contains(item), token, Show);

        IHardHintModel Explain() => new MergeBoardDragItemHint(CellOf(item), CellOf(target), text);

        IDisposable Show()
        {
            MergeBoardCell[] cells = [CellOf(item), CellOf(target)];
            MergeBoardManager.SelectCell(cells[0]);
            TutorialInputLocker.SetTutorialCells(cells);
            var points = new PlacesOf(Array.ConvertAll(cells, cell => cell.Transform));
            var hand = AdvisorController.HoldMarker(
                new TutorialUIMoveHandModel(owner, hard: true, rotation: 45, points).SetHandMode(TutorialHandMode.Merge));
            return new Disposable(() =>
            {
                hand.Dispose();
                TutorialInputLocker.ClearTutorialCells();
            });
        }
    }

    /// <param name="item">What the player has to use.</param>
    /// <param name="input">How.</param>
    /// <param name="hint">Makes what is said about it, each time the player comes onto the board.</param>
    /// <param name="isDone">Whether the player has done it.</param>
    /// <param name="token">Ends it on the way.</param>
    /// <param name="hand">Shows a hand beside the hint.</param>
    public async Flow Ask(
        MergeItemRecord item,
        MergeInputType input,
        Func<IHardHintModel> hint,
        Func<bool> isDone,
        CancellationToken token,
        Func<IDisposable>? hand = null)
    {
        while (!isDone())
        {
            await Flow.WaitUntil(() => Context.IsBoardOpen && !WindowManager.HasActive, token);
            if (isDone())
            {
                // On the map, where the item may have been needed, too.
                return;
            }

            using var others = TutorialLockManager.CreateLock(TutorialLockFlags.Merge);
            TutorialInputLocker.AddExclude(item, input);
            using var shown = hand?.Invoke();
            await Bubble.Show(hint(), Flow.WaitUntil(isDone, token), token);
        }
    }

    private MergeBoardCell CellOf(MergeItemRecord item) => MergeBoardManager.GetItemCell(item)!;
}
