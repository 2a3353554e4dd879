/*
 * Shows the level that opens the cell, and leaves the item behind the padlock to an inner view,
 * which gets its own model of the same record.
 */
using Core.Common.Animations;
using Engine.Motion;
using Engine.Text;

namespace Game.Merge.UI;

/// <summary>A cell that waits for the player's level, with what lies behind its padlock.</summary>
public sealed partial class MergeRestrictedCellView : MergeCellContentView<MergeRestrictedContentModel>, IRestrictionCellView
{
    private const string OpenTrigger = "remove_restriction";
    private const string Opened = "remove_restriction_end";
    [Awaits(Opened)]
    private AnimatorAsyncProxy _animatorProxy = null!;
    private Label _level = null!;
    private MergeItemCellView _innerView = null!;

    public override void UpdateContent() => _innerView.UpdateContent();

    public Flow RemoveRestrictionAnimation()
    {
        // Brings the item behind up to date before the padlock uncovers it.
        UpdateContent();
        return _animatorProxy.SetTrigger(OpenTrigger, Opened, CancellationToken);
    }

    protected override void OnModelChange()
    {
        // Made without the factory, so even a storage looks like a plain item here. Setting it
        // also draws it.
        _innerView.Model = Model is null ? null : new MergeItemContentModel(Model.Record);
        if (Model is not null)
        {
            _level.Text = $"{Model.RestrictedComponent.LevelRequired}";
        }
    }
}
