using Core.Common;
using Core.Items;
using Game.Expedition.Advisor;
using Game.Merge;

namespace Game.Tutorial.Utils;

/// <summary>
/// A hand shows how two items of the board are merged. Meanwhile the player can merge any two such items, or two of what they
/// make, but no others.
/// </summary>
public sealed class GuidedMerge
{
    [Inject]
    private AdvisorController AdvisorController { get; set; } = null!;

    [Inject]
    private MergeBoardManager BoardManager { get; set; } = null!;

    [Inject]
    private MergeTutorialInputLocker TutorialInputLocker { get; set; } = null!;

    /// <summary>All goes when the result is disposed. There is none when the board has no such pair.</summary>
    /// <param name="owner">Whose hand it is.</param>
    /// <param name="item">What is merged.</param>
    /// <param name="withLocker">Whether the second item is one that lies in a net.</param>
    /// <param name="rotation">The hand's, in degrees.</param>
    public IDisposable? Show(object owner, ItemReference item, bool withLocker = false, float rotation = 0)
    {
        if (BoardManager.GetMergePairPositions(item, withLocker) is not { } pair)
        {
            return null;
        }

        BoardManager.SelectCell(pair[0]);
        TutorialInputLocker.SetTutorialCells(BoardManager.GetMergeTargets(item));
        if (BoardManager.GetMergeResult(item) is { } made)
        {
            // Who is ahead of the hand may go on, unless the lesson has locked the board.
            TutorialInputLocker.SetTutorialCells(BoardManager.GetMergeTargets(made.Item));
        }

        var merges = Allow(item);
        var points = new PlacesOf(pair.ConvertAll(cell => cell.Transform));
        var hand = AdvisorController.HoldMarker(
            new TutorialUIMoveHandModel(owner, hard: true, rotation, points).SetHandMode(TutorialHandMode.Merge));
        return new Disposable(() =>
        {
            hand.Dispose();
            merges.Dispose();
            TutorialInputLocker.ClearTutorialCells();
        });
    }

    /// <summary>Lets the player merge such items until the result is disposed, and do nothing else with them.</summary>
    public IDisposable Allow(params ItemReference[] items)
    {
        Array.ForEach(items, item => TutorialInputLocker.AddExclude(item, MergeInputType.All));
        BoardManager.SetMoveTutorialAction(MergeTutorialAction.Merge);
        return new Disposable(() =>
        {
            BoardManager.SetMoveTutorialAction(MergeTutorialAction.Nope);
            Array.ForEach(items, TutorialInputLocker.RemoveExclude);
        });
    }
}
