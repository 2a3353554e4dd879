/*
 * Assembles the bubbles that are one icon on paper. Each template class only hands a name and a
 * picture to MapTooltip.Build, which sends taps to the OnTooltipTap of the base class. OrderBubble
 * then adds a check mark to the finished bubble.
 */
using Engine.Assets;
using Engine.Ui;

namespace Game.Expedition.MapTooltips.UI;

/// <summary>A bubble that says all it has to say by its look.</summary>
public sealed class MapTooltip : MapTooltipBase<MapTooltipModel>
{
    /// <summary>
    /// One size serves as width and height, and the icon takes 62% of it.
    /// </summary>
    internal static SceneObject Build(string name, string picture, float size = Bubbles.Height)
    {
        var paper = Bubbles.Create<MapTooltip>(name, size, size, static view => view.OnTooltipTap(), out var view);
        paper.Child("Icon").Anchor(0.5f, 0.53f).Size(size * 0.62f, size * 0.62f).Icon(picture).Untouchable();
        return view.SceneObject;
    }
}

[Template(MapFreeTooltipModel.Address)]
internal static class FreeBubble
{
    private static SceneObject Build() => MapTooltip.Build("FreeTooltip", "ui/hand");
}

[Template(ProcessFinishedTooltipModel.Address)]
internal static class ProcessFinishedBubble
{
    private static SceneObject Build() => MapTooltip.Build("ProcessFinishedTooltip", "ui/icon_check");
}

[Template(StorageMapTooltipModel.Address)]
internal static class StorageBubble
{
    private static SceneObject Build() => MapTooltip.Build("StorageTooltip", "items/storage");
}

[Template(MapOrderTooltipModel.Address)]
internal static class OrderBubble
{
    private static SceneObject Build()
    {
        const float Check = Bubbles.Height * 0.36f;
        var bubble = MapTooltip.Build("OrderTooltip", "ui/icon_order");
        // The name must be the one that Bubbles.BubblePaper gives its child, or the check mark
        // finds no paper to sit on.
        new Ui(bubble.Transform.Find("Paper")!.SceneObject).Child("Check").Anchor(0.68f, 0.34f).Size(Check, Check).Icon("ui/icon_check").Untouchable();
        return bubble;
    }
}
