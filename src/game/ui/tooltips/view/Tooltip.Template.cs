using Core.UI.Components;
using Core.UI.Components.RTL;
using Core.UI.ModuleInjection;
using Engine.Assets;
using Engine.Drawing;
using Engine.Ui;
using Game.Look;

namespace Core.UI.Tooltips;

/// <summary>A tooltip whose content is up to its caller.</summary>
[Template(Address)]
public partial class Tooltip
{
    public const string Address = "Assets/GameAssets/UI/Tooltips/Tooltip";

    /// <summary>The slot of its content.</summary>
    public const string Slot = "root";

    // Around the paper, for the arrows. Below, the paper's shadow takes up some of it.
    private const float Margin = 21 * Sizes.Unit;
    private const float LowerMargin = 17 * Sizes.Unit;

    // Above the HUD's counters, which lie above everything else of their layer.
    private const int LayerOrder = 30;

    private static SceneObject Build() => Build(padding: 24 * Sizes.Unit);

    /// <summary>A tooltip with this much paper around its content, which has one slot unless others are drawn.</summary>
    internal static Ui Build(float padding, Action<Ui>? drawSlots = null)
    {
        var tooltip = Ui.New("Tooltip").Fill().Canvas(SortingLayer.UI, LayerOrder);
        var view = tooltip.Add<Tooltip>();
        view._injector = tooltip.Add<UIModuleInjector>();

        var body = tooltip.Child("Body").Vertical(padding: new(Margin, Margin, Margin, LowerMargin), stretch: true).Fit();
        view.Root = body;
        view._constraint = body.Add<LayoutElementConstraint>();
        var paper = body.Child("Paper").Image("ui/tooltip")
            .Vertical(Sizes.Gap, new(padding, padding, padding, padding + (8 * Sizes.Unit)));
        paper.Add<RTLPage>();
        (drawSlots ?? (static ui => ui.ModuleRoot(Slot)))(paper);
        paper.Element.GetOrAdd<LayoutElement>().Width = new LayoutSize(Min: 180 * Sizes.Unit);
        paper.Element.GetOrAdd<LayoutElement>().Height = new LayoutSize(Min: 88 * Sizes.Unit);

        view._arrowOffset = 76 * Sizes.Unit;
        view._arrowBottom = body.Child("ArrowBottom").Anchor(0.5f, 0).Arrow("ui/tooltip_arrow");
        view._arrowTop = body.Child("ArrowTop").Anchor(0.5f, 1).Arrow("ui/tooltip_arrow_top").Turn(180);
        view._arrowLeft = body.Child("ArrowLeft").Anchor(0, 0.5f).Arrow("ui/tooltip_arrow_side").Turn(-90);
        view._arrowRight = body.Child("ArrowRight").Anchor(1, 0.5f).Arrow("ui/tooltip_arrow_side").Turn(90);
        return tooltip;
    }
}

/// <summary>A tooltip that says something.</summary>
[Template(Address)]
public static class TextTooltip
{
    public const string Address = "Assets/GameAssets/UI/Tooltips/TextTooltip";

    private static SceneObject Build() => Tooltip.Build(padding: 24 * Sizes.Unit);
}

/// <summary>A tooltip that shows items.</summary>
[Template(Address)]
public static class PackTooltip
{
    public const string Address = "Assets/GameAssets/UI/Tooltips/PackTooltip";

    private static SceneObject Build() => Tooltip.Build(padding: Sizes.Padding);
}

file static class ArrowBuilder
{
    /// <summary>An arrow that points down, with its tip where the element is held.</summary>
    public static Ui Arrow(this Ui ui, string picture) =>
        ui.Floating().Pivot(0.5f, 0).At(0, 0).Size(40 * Sizes.Unit, 28 * Sizes.Unit).Image(picture).Untouchable();
}
