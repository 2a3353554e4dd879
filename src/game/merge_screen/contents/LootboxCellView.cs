/*
 * Draws a lootbox from its model: a new model and a tap both go through UpdateContent, and the tap
 * then starts the bounce.
 */
using Core.UI.Components;
using Engine.Motion;
using Engine.Text;

namespace Game.Merge.UI;

/// <summary>A lootbox and how many items it still drops.</summary>
public sealed partial class LootboxCellView : MergeCellContentView<LootboxContentModel>
{
    private Animator _animator = null!;
    private ItemView _icon = null!;
    private Label _amount = null!;

    public override void UpdateContent()
    {
        _icon.Item = Model?.Reference;
        // Without a model the icon is cleared, while the label keeps its last number.
        if (Model is not null)
        {
            _amount.Text = $"{Model.Lootbox.Amount}";
        }
    }

    public override void Tap()
    {
        UpdateContent();
        _animator.SetTrigger(CellParts.BounceTrigger);
    }

    protected override void OnModelChange() => UpdateContent();
}
