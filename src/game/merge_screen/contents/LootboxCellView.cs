using Core.UI.Components;
using Engine.Motion;
using Engine.Text;

namespace Game.Merge.UI;

/// <summary>A lootbox and how many items it still drops.</summary>
public sealed partial class LootboxCellView : MergeCellContentView<LootboxContentModel>
{
    private Animator Animator { get; init; } = null!;

    private ItemView Icon { get; init; } = null!;

    private Label Amount { get; init; } = null!;

    public override void UpdateContent()
    {
        Icon.Item = Model?.Reference;
        if (Model is not null)
        {
            Amount.Text = $"{Model.Lootbox.Amount}";
        }
    }

    public override void Tap()
    {
        UpdateContent();
        Animator.SetTrigger(CellParts.BounceTrigger);
    }

    protected override void OnModelChange() => UpdateContent();
}
