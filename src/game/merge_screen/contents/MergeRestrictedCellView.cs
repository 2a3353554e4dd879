using Core.Common.Animations;
using Engine.Text;

namespace Game.Merge.UI;

/// <summary>A cell that waits for the player's level, with what lies behind its padlock.</summary>
public sealed partial class MergeRestrictedCellView : MergeCellContentView<MergeRestrictedContentModel>, IRestrictionCellView
{
    private const string OpenTrigger = "remove_restriction";
    private const string Opened = "remove_restriction_end";

    private AnimatorAsyncProxy AnimatorProxy { get; init; } = null!;

    private Label Level { get; init; } = null!;

    private MergeItemCellView InnerView { get; init; } = null!;

    public override void UpdateContent() => InnerView.UpdateContent();

    public Flow RemoveRestrictionAnimation()
    {
        UpdateContent();
        return AnimatorProxy.SetTrigger(OpenTrigger, Opened, CancellationToken);
    }

    protected override void OnModelChange()
    {
        InnerView.Model = Model is null ? null : new MergeItemContentModel(Model.Record);
        if (Model is not null)
        {
            Level.Text = $"{Model.RestrictedComponent.LevelRequired}";
        }
    }
}
