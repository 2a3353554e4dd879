using Core.UI.Components;
using Core.UI.StateView;
using Engine.Assets;
using Engine.Text;
using Engine.Ui;
using Game.Look;
using Game.UI;

namespace Game.Merge.UI;

[Template(MergeFactoryContentModel.TEMPLATE)]
public sealed partial class MergeFactoryCellView
{
    private static SceneObject Build()
    {
        var cell = Ui.New("Factory").States(Enum.GetNames<StateType>());
        var body = cell.CellBody();
        var item = body.CellItem();
        body.Child("Ready").Anchor(0.82f, 0.8f).Size(34 * Sizes.Unit, 34 * Sizes.Unit).Icon("ui/icon_check").ShownIn(nameof(StateType.Finished));
        var view = new MergeFactoryCellView
        {
            AnimatorProxy = item.Giving(),
            Icon = item.Get<ItemView>(),
            FillProgress = Bar(body, nameof(StateType.Idle)).Get<ProgressDisplay>(),
            CraftProgress = Bar(body, nameof(StateType.Crafting)).Get<ProgressDisplay>(),
            Count = body.CellCount().Get<Label>(),
            States = cell.Get<StateViewContainer>(),
        };
        view.Animations.AddHints(body);
        return cell.Element.Add(view).SceneObject;
    }

    private static Ui Bar(Ui body, string state)
    {
        var track = body.Child(state).Anchor(0.5f, 0.1f).Size(72 * Sizes.Unit, 16 * Sizes.Unit).Image("ui/progress_track").ShownIn(state);
        var fill = track.Child("Fill").Fill(2 * Sizes.Unit, 2 * Sizes.Unit, 2 * Sizes.Unit, 2 * Sizes.Unit).Image("ui/progress_fill");
        fill.Element.Add(new ProgressView { FillImage = fill.Get<Image>() });
        return fill;
    }
}
