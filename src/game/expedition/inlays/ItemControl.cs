using Core.Items;
using Core.UI.Components;
using Engine.Text;

namespace Game.Expedition.UI;

/// <summary>An item in a list of rewards, with its number if there are several.</summary>
public sealed class ItemControl : ListViewComponent<IPack>
{
    public ItemView Icon { get; init; } = null!;

    public Label Text { get; init; } = null!;

    public override Flow Initialize()
    {
        var amount = Model is ConsumablePack pack ? pack.Amount : 1;
        Icon.Item = Model.Reference;
        Text.Text = $"x{amount}";
        Text.SceneObject.SetActive(amount > 1);
        return Flow.Completed;
    }
}
