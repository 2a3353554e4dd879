/*
 * Shows the count of a storage, with one look for zero and another for other numbers, or a cleared
 * look that leaves the number as it was.
 */
using Core.UI.StateView;
using Engine.Text;

namespace Game.Merge.UI;

/// <summary>How much is in the storage that the player has selected.</summary>
public sealed class MergeStorageCounterView : Component
{
    public const string CLEAR = "Clear";
    public const string FILLED = "Filled";
    public const string EMPTY = "Empty";

    public StateViewContainer States { get; init; } = null!;

    public Label Count { get; init; } = null!;

    public void Clear() => States.State = CLEAR;

    public void UpdateCount(int count)
    {
        States.State = count == 0 ? EMPTY : FILLED;
        Count.Text = $"{count}";
    }
}
