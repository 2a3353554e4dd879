/*
 * Builds and fills a small bubble for one item pack. BuildGift lays out the icon and, if asked, a
 * count label, and stores both in the view; ShowInitiation later writes the model's pack into
 * them. The two template classes at the end call the same method and differ in name, address and
 * whether there is a count.
 */
using System.Globalization;
using Core.UI.Components;
using Engine.Assets;
using Engine.Text;
using Game.Look;

namespace Game.Expedition.MapTooltips.UI;

/// <summary>A bubble that shows an item and, where there is room, its amount.</summary>
public class ItemMapTooltip : MapTooltipBase<BaseMapItemTooltipModel>
{
    internal Label? Count { get; set; }

    internal ItemView Icon { get; set; } = null!;

    protected override async Flow ShowInitiation()
    {
        await base.ShowInitiation();
        Icon.Item = Model.Pack.Reference;
        // Count is null in the bubble without an amount, and then nothing is written.
        Count?.Text = Model.Pack.Amount.ToString(CultureInfo.InvariantCulture);
    }

    /// <summary>Draws something that is given, as small and white as all that the player can take.</summary>
    internal static SceneObject BuildGift(string name, bool hasCount)
    {
        const float Size = Bubbles.SmallHeight;
        // With a count the paper is 1.7 times as wide as it is high, and the icon moves from the
        // middle (0.5) to 0.32, which leaves the right side to the label at 0.71.
        var paper = Bubbles.Create<ItemMapTooltip>(name, hasCount ? Size * 1.7f : Size, Size, static view => view.OnTooltipTap(), out var view);
        view.Icon = paper.Child("Icon").Anchor(hasCount ? 0.32f : 0.5f, 0.54f).Size(Size * 0.7f, Size * 0.7f).Untouchable().Item().Get<ItemView>();
        view.Count = hasCount
            ? paper.Child("Count").Anchor(0.71f, 0.54f).Size(Size * 0.7f, Size * 0.6f).CardTitle().Untouchable().Get<Label>()
            : null;
        return view.SceneObject;
    }
}

[Template(PickTooltipModel.Address)]
internal static class PickBubble
{
    private static SceneObject Build() => ItemMapTooltip.BuildGift("PickTooltip", hasCount: true);
}

[Template(LootItemIconTooltipModel.Address)]
internal static class LootItemIconBubble
{
    private static SceneObject Build() => ItemMapTooltip.BuildGift("LootItemIconTooltip", hasCount: false);
}
