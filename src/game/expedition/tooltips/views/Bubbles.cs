using Core.UI.Components;
using Engine.Assets;
using Engine.Text;
using Engine.Ui;
using Game.Expedition.WorldAttachSystem;
using Game.Look;

namespace Game.Expedition.MapTooltips.UI;

/// <summary>What bubbles over the map look like.</summary>
internal static class Bubbles
{
    private const float Tail = 34 * Sizes.Unit;

    /// <summary>A white bubble whose tail points at the object. Goes on with its paper.</summary>
    public static Ui Create<TView>(string name, float width, float height, Action<TView> onClick, out TView view)
        where TView : Component, new()
    {
        var bubble = Ui.New(name).Pivot(0.5f, 0).Size(width, height + Tail).Canvas();
        var added = view = bubble.Add<TView>();
        bubble.Add<MapTooltipWorldAttachTarget>();
        var paper = bubble.Child("Paper").Fill(bottom: Tail).Image("ui/bubble").Button(() => onClick(added));
        bubble.Child("Tail").Anchor(0.5f, 0).Pivot(0.5f, 0).At(0, 0).Size(48 * Sizes.Unit, 44 * Sizes.Unit).Image("ui/bubble_tail").Untouchable();
        return paper;
    }

    public static SceneObject Icon(string name, string picture)
    {
        const float Size = 84 * Sizes.Unit;
        var paper = Create<MapTooltip>(name, Size, Size, static view => view.OnTooltipTap(), out var view);
        paper.Child("Icon").Anchor(0.5f, 0.54f).Size(Size * 0.6f, Size * 0.6f).Icon(picture).Untouchable();
        return view.SceneObject;
    }

    public static SceneObject Item(string name)
    {
        const float Size = 84 * Sizes.Unit;
        var paper = Create<ItemMapTooltip>(name, Size * 1.5f, Size, static view => view.OnTooltipTap(), out var view);
        view.Icon = paper.Child("Icon").Anchor(0.34f, 0.54f).Size(Size * 0.62f, Size * 0.62f).Untouchable().Item().Get<ItemView>();
        view.Count = paper.Child("Count").Anchor(0.72f, 0.52f).Size(Size * 0.5f, Size * 0.6f).Heading().Untouchable().Get<Label>();
        return view.SceneObject;
    }
}

[Template(MapFreeTooltipModel.Address)]
internal static class FreeBubble
{
    private static SceneObject Build() => Bubbles.Icon("FreeTooltip", "ui/hand");
}

[Template(ProcessFinishedTooltipModel.Address)]
internal static class ProcessFinishedBubble
{
    private static SceneObject Build() => Bubbles.Icon("ProcessFinishedTooltip", "ui/icon_check");
}

[Template(MapOrderTooltipModel.Address)]
internal static class OrderBubble
{
    private static SceneObject Build() => Bubbles.Icon("OrderTooltip", "ui/icon_check");
}

[Template(MapEnergyTooltipModel.Address)]
internal static class EnergyBubble
{
    private static SceneObject Build() => Bubbles.Item("EnergyTooltip");
}

[Template(MapItemTooltipModel.Address)]
internal static class ItemBubble
{
    private static SceneObject Build() => Bubbles.Item("ItemTooltip");
}
