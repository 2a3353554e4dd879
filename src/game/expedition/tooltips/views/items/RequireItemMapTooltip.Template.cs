/*
 * Lays out the bubble that shows a price: an icon, a count and, for the item variant, a nested
 * reward bubble. Build fills the private fields on which the view's show and state code relies, so
 * it must have run before the bubble is shown.
 */
using Core.UI.Components;
using Core.UI.StateView;
using Engine.Assets;
using Engine.Text;
using Game.Look;

namespace Game.Expedition.MapTooltips.UI;

public sealed partial class RequireItemMapTooltip
{
    internal static SceneObject Build(string name, bool hasReward)
    {
        const float Size = Bubbles.Height;
        var paper = Bubbles.Create<RequireItemMapTooltip>(name, Bubbles.PriceWidth, Size, static view => view.OnTooltipTap(), out var view);
        view.Icon = paper.Child("Icon").Anchor(0.34f, 0.53f).Size(Size * 0.64f, Size * 0.64f).Untouchable().Item().Get<ItemView>();
        var count = paper.Child("Count").Anchor(0.72f, 0.53f).Size(Size * 0.56f, Size * 0.6f).Heading().Untouchable();
        // The ink follows the state that UpdateState sets: Off, when the check of the pack returns
        // false, gives Lacking, and otherwise the count has the normal ink.
        view.Count = count.When(Bubbles.Off, look => look.Tint(Inks.Lacking)).Otherwise(look => look.Tint(Inks.Ink)).Get<Label>();
        // UpdateState writes to this container without a null check, so the root object must carry
        // one by now.
        view._stateViewContainer = view.SceneObject.Get<StateViewContainer>()!;
        view._interactionReward = hasReward ? InteractionRewardSubTooltip.Build(paper) : null;
        return view.SceneObject;
    }
}

[Template(MapEnergyTooltipModel.Address)]
internal static class EnergyBubble
{
    private static SceneObject Build() => RequireItemMapTooltip.Build("EnergyTooltip", hasReward: false);
}

[Template(MapItemTooltipModel.Address)]
internal static class ItemBubble
{
    private static SceneObject Build() => RequireItemMapTooltip.Build("ItemTooltip", hasReward: true);
}
