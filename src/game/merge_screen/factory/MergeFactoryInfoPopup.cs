using Core.UI.Components.Window;
using Engine.Assets;
using Engine.Text;
using Engine.Ui;
using Game.Look;

namespace Game.Merge.UI;

public sealed class MergeFactoryInfoPopupModel() : WindowModel(Address)
{
    public const string Address = "Assets/GameAssets/UI/Merge/FactoryInfoPopup";
}

/// <summary>Explains in three steps how factories are used.</summary>
[Template(MergeFactoryInfoPopupModel.Address)]
public sealed class MergeFactoryInfoPopup : Window<MergeFactoryInfoPopupModel>
{
    private const float Step = 230 * Sizes.Unit;
    private const float Tray = 150 * Sizes.Unit;
    private const float Height = Tray + (90 * Sizes.Unit);
    private const float Arrow = 48 * Sizes.Unit;

    private static SceneObject Build()
    {
        var window = Ui.New("MergeFactoryInfoPopup");
        var page = window.Window("ui.merge.factory.info.title", 900 * Sizes.Unit, 370 * Sizes.Unit);
        var steps = page.Child("Steps").Fill().Horizontal(Sizes.SmallGap);
        AddStep(steps, "items/pots_2", "ui.merge.factory.info.fill");
        AddArrow(steps);
        AddStep(steps, "items/factory", "ui.merge.factory.info.wait");
        AddArrow(steps);
        AddStep(steps, "items/pots_4", "ui.merge.factory.info.take");
        return window.Element.Add(new MergeFactoryInfoPopup()).SceneObject;
    }

    private static void AddStep(Ui steps, string picture, string text)
    {
        var step = steps.Child(picture).Size(Step, Height);
        var tray = step.Child("Tray").Anchor(0.5f, 1).Pivot(0.5f, 1).Size(Tray, Tray).Inset();
        tray.Child("Picture").Fill(Tray * 0.08f, Tray * 0.06f, Tray * 0.08f, Tray * 0.1f).Icon(picture);
        step.Child("Text").Fill(top: Tray + Sizes.Gap).Body(text).AlignText(TextAlign.Center, VerticalAlign.Top);
    }

    private static void AddArrow(Ui steps) => steps.Child("Next").Size(Arrow, Height)
        .Child("Arrow").Anchor(0.5f, 1).At(0, -Tray / 2).Size(Arrow, Arrow).OnwardArrow();
}
