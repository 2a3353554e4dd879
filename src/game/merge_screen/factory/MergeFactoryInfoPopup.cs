using Core.UI.Components.Window;
using Engine.Assets;
using Engine.Ui;
using Game.Look;

namespace Game.Merge.UI;

public sealed class MergeFactoryInfoPopupModel() : WindowModel(TEMPLATE)
{
    public const string TEMPLATE = "Assets/GameAssets/UI/Merge/FactoryInfoPopup";
}

/// <summary>Explains in three steps how factories are used.</summary>
[Template(MergeFactoryInfoPopupModel.TEMPLATE)]
public sealed class MergeFactoryInfoPopup : Window<MergeFactoryInfoPopupModel>
{
    private const float Step = 230 * Sizes.Unit;
    private const float Arrow = 48 * Sizes.Unit;

    private static SceneObject Build()
    {
        var window = Ui.New("MergeFactoryInfoPopup");
        var page = window.Window("ui.merge.factory.info.title", 900 * Sizes.Unit, 400 * Sizes.Unit);
        var steps = page.Child("Steps").Fill().Horizontal(Sizes.SmallGap);
        AddStep(steps, "items/driftwood_3", "ui.merge.factory.info.fill");
        AddArrow(steps);
        AddStep(steps, "items/factory", "ui.merge.factory.info.wait");
        AddArrow(steps);
        AddStep(steps, "items/lanterns_3", "ui.merge.factory.info.take");
        return window.Element.Add(new MergeFactoryInfoPopup()).SceneObject;
    }

    private static void AddStep(Ui steps, string picture, string text)
    {
        var step = steps.Child(picture).Size(Step, 290 * Sizes.Unit);
        var tray = step.Child("Tray").Dock(Edge.Top, 150 * Sizes.Unit, 40 * Sizes.Unit).Inset();
        tray.Child("Picture").Fill(10 * Sizes.Unit, 8 * Sizes.Unit, 10 * Sizes.Unit, 14 * Sizes.Unit).Icon(picture);
        step.Child("Text").Fill(top: 162 * Sizes.Unit).Body(text).AlignText(Engine.Text.TextAlign.Center, Engine.Text.VerticalAlign.Top);
    }

    private static void AddArrow(Ui steps) => steps.Child("Arrow").Size(Arrow, Arrow).Icon("ui/icon_arrow");
}
