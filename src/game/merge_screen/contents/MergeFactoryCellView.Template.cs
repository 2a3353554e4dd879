/*
 * Builds the factory's picture and fills the fields of its view. The cell's looks are named after
 * StateType, so that the view can switch them by the name of the state.
 */
using Core.UI.Components;
using Core.UI.StateView;
using Engine.Assets;
using Engine.Text;
using Engine.Ui;
using Game.Look;
using Game.UI;

namespace Game.Merge.UI;

[Template(MergeFactoryContentModel.Address)]
public sealed partial class MergeFactoryCellView
{
    private static SceneObject Build()
    {
        var cell = Ui.New("Factory").States(Enum.GetNames<StateType>());
        var body = cell.CellBody();
        var item = body.CellItem();
        // The check mark is seen in Finished only, and each bar in the one state it is named
        // after; Empty and Undefined show none of them.
        body.Child("Ready").Anchor(0.82f, 0.8f).Size(34 * Sizes.Unit, 34 * Sizes.Unit).Icon("ui/icon_check").ShownIn(nameof(StateType.Finished));
        var view = cell.Add<MergeFactoryCellView>();
        view._animatorProxy = item.Giving();
        view._icon = item.Get<ItemView>();
        view._fillProgress = Bar(body, nameof(StateType.Idle)).Get<ProgressDisplay>();
        view._craftProgress = Bar(body, nameof(StateType.Crafting)).Get<ProgressDisplay>();
        view._count = body.CellCount().Get<Label>();
        view._states = cell.Get<StateViewContainer>();
        view.Animations.AddHints(body);
        return cell;
    }

    /// <summary>
    /// Returns the fill and not the track, because the progress component sits on the fill and the
    /// caller fetches it from there.
    /// </summary>
    private static Ui Bar(Ui body, string state)
    {
        var track = body.Child(state).Anchor(0.5f, 0.1f).Size(72 * Sizes.Unit, 16 * Sizes.Unit).Image("ui/progress_track").ShownIn(state);
        var fill = track.Child("Fill").Fill(2 * Sizes.Unit, 2 * Sizes.Unit, 2 * Sizes.Unit, 2 * Sizes.Unit).Image("ui/progress_fill");
        fill.Element.Add(new ProgressView { FillImage = fill.Get<Image>() });
        return fill;
    }
}
