using Core.Common;
using Core.Items;
using Game.Expedition.Advisor;
using Game.Merge;

namespace Game.Tutorial.Utils;

/// <summary>A hand shows how two items of the board are merged, and meanwhile the player can merge nothing else.</summary>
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
        TutorialInputLocker.SetTutorialCells(pair);

        // Either may be dragged onto the other.
        pair.ForEach(cell => TutorialInputLocker.AddExclude(cell.Item!, MergeInputType.All));
        BoardManager.SetMoveTutorialAction(MergeTutorialAction.Merge);
        var points = new PlacesOf(pair.ConvertAll(cell => cell.Transform));
        var hand = AdvisorController.HoldMarker(
            new TutorialUIMoveHandModel(owner, hard: true, rotation, points).SetHandMode(TutorialHandMode.Merge));
        return new Disposable(() =>
        {
            hand.Dispose();
            BoardManager.SetMoveTutorialAction(MergeTutorialAction.Nope);
            TutorialInputLocker.ClearExclude();
            TutorialInputLocker.ClearTutorialCells();
        });
    }
}
