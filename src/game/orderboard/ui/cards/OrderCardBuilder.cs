/*
 * Fills the places that a card's template has laid out with the portrait button, the two lists and
 * the give and buy buttons, and returns the parts its view works with. The caller must have sized
 * the portrait and the button and given the card its states beforehand, as all of these are read
 * here.
 */
using Core.UI.Components;
using Core.UI.StateView;
using Engine.Ui;
using Game.Look;
using Game.Merge.UI;
using Game.Quests.UI;

namespace Game.OrderBoard.UI;

/// <summary>What both kinds of cards have, each at its own places.</summary>
internal static class OrderCardBuilder
{
    private const float RoomForCaption = 200 * Sizes.Unit;

    public static OrderCardParts Draw(this Ui card, OrderCardViewBase view, Ui portrait, Ui rewards, Ui requirements, Ui button)
    {
        var width = portrait.Element.Rect.Size.X;
        portrait.Button("ui/panel_inset", view.OnShowInfo).Clicks();
        // The frame is a share of the portrait's width, so it fits cards of any size; being
        // untouchable, the face leaves taps to the button beneath.
        var face = portrait.Child("Face").Fill(width * 0.04f, width * 0.04f, width * 0.04f, width * 0.05f).Untouchable()
            .Element.Add(new Image { KeepsAspect = true });

        var rewardList = rewards.Untouchable().Add<ListView>();
        rewardList.Element = RewardPack.Address;

        var size = button.Element.Rect.Size;
        button.Child("Give").ShownIn(OrderCardViewBase.ORDER_NO_PAY).GreenButton("orders.give", view.OnPaymentClick, size.X, size.Y);
        // Give and Buy share one place, each shown in its own state. A button 112 units wide is
        // below 200 and gets the short caption.
        var cost = SellButton.Build(
            button.Child("Buy").Fill().ShownIn(OrderCardViewBase.ORDER_PAY).Child("Price"), view.OnPaymentWithSurcharge, size.X, size.Y,
            caption: size.X < RoomForCaption ? "orders.buy.short" : "orders.buy");
        return new OrderCardParts(face, requirements.Add<ListView>(), rewardList, card.Get<StateViewContainer>(), cost, button.Add<Anchor>());
    }
}
