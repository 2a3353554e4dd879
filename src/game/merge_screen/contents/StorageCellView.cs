/*
 * Draws a storage and answers taps, by a bounce or, when it is empty, by a shake. ShowAmount sets
 * number, look and _isEmpty together, so the three agree.
 */
using Core.Common.Animations;
using Core.UI.Components;
using Core.UI.StateView;
using Engine.Motion;
using Engine.Text;

namespace Game.Merge.UI;

/// <summary>A storage and how much is left in it.</summary>
public sealed partial class StorageCellView : MergeCellContentView<StorageContentModel>
{
    private const string Filled = "Filled";
    private const string Empty = "Empty";

    /// <summary>
    /// As of the last ShowAmount: if a tap takes the last piece, that tap still bounces unless
    /// UpdateContent ran before it, and the next one shakes.
    /// </summary>
    private bool _isEmpty;
    [Awaits(CellParts.BounceEnded)]
    private AnimatorAsyncProxy _animatorProxy = null!;
    private ItemView _icon = null!;
    private Label _count = null!;
    private StateViewContainer _states = null!;

    public override void UpdateContent()
    {
        _icon.Item = Model?.Reference;
        ShowAmount();
    }

    public override void Tap() => Answer().SafeForget();

    protected override void OnModelChange() => UpdateContent();

    // The number changes as the item comes out.
    private async Flow Answer()
    {
        await _animatorProxy.SetTrigger(
            _isEmpty ? CellParts.EmptyTrigger : CellParts.BounceTrigger, CellParts.BounceEnded, CancellationToken);
        ShowAmount();
    }

    private void ShowAmount()
    {
        // The model may be gone when the wait in Answer ends.
        if (Model is not null)
        {
            _isEmpty = Model.Storage.Amount == 0;
            _states.State = _isEmpty ? Empty : Filled;
            _count.Text = $"{Model.Storage.Amount}";
        }
    }
}
