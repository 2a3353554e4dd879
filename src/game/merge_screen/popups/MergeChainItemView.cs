/*
 * Turns one MergeChainItem into a state name, a level number and an item for the entry's parts.
 */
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
    private StateViewContainer _states = null!;
    private ItemView _itemView = null!;
    private Label _level = null!;

    public override Flow Initialize()
    {
        // Selected outranks Unlocked, but the item below depends on Unlocked alone.
        var look = Model.Selected ? Selected : Model.Unlocked ? Unlocked : Unknown;
        // Selected with Next gives "SelectedNext", which the template must know.
        _states.State = Model.Next ? look + Next : look;
        _level.Text = $"{Model.Index + 1}";
        _itemView.Item = Model.Unlocked ? Model.Item : null;
        return Flow.Completed;
    }
}
