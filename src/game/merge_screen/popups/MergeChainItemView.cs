using Core.UI.Components;
using Core.UI.StateView;
using Engine.Text;

namespace Game.Merge.UI;

public sealed partial class MergeChainItemView : ListViewComponent<MergeChainItem>
{
    private const string Selected = "Selected";
    private const string Unlocked = "Unlocked";
    private const string Unknown = "Unknown";
    private const string Next = "Next";

    private StateViewContainer States { get; init; } = null!;

    private ItemView ItemView { get; init; } = null!;

    private Label Level { get; init; } = null!;

    public override Flow Initialize()
    {
        var look = Model.Selected ? Selected : Model.Unlocked ? Unlocked : Unknown;
        States.State = Model.Next ? look + Next : look;
        Level.Text = $"{Model.Index + 1}";
        ItemView.Item = Model.Unlocked ? Model.Item : null;
        return Flow.Completed;
    }
}
