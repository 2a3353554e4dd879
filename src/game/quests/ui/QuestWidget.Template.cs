/*
 * Builds the quest widget's scene object in code and hands its parts to the private fields that
 * the other half of the class works with. Initialize relies on the anchors, icon, button and label
 * that Build sets here. Punch makes the bounce that the other half plays when its quest is
 * notified.
 */
using Core.UI.Components;
using Engine.Assets;
using Engine.Motion;
using Engine.Text;
using Engine.Ui;
using Game.FlyItems;
using Game.Look;

namespace Game.Quests.UI;

[Template(Address)]
public partial class QuestWidget
{
    public const string Address = "Assets/GameAssets/UI/HUD/QuestWidget";

    public const float Size = 88 * Sizes.Unit;

    private const float PunchDuration = 0.6f;
    private const int PunchTimes = 2;

    private static SceneObject Build()
    {
        var widget = Ui.New("Quest").Size(Size, Size);
        var view = widget.Add<QuestWidget>();
        view._anchorView = widget.Add<Anchor>();
        var button = widget.Child("Button").Fill().Button("ui/panel_card", view.OnClick).Clicks();
        view._button = button.Get<Button>();
        var icon = button.Child("Icon").Fill(Size * 0.13f, Size * 0.1f, Size * 0.13f, Size * 0.14f).Untouchable();
        view._icon = icon.Element.Add(new Image { KeepsAspect = true });
        view._anchorMarker = icon.Add<Anchor>();
        icon.Element.Add(new AnchorFlyReaction { Place = view._anchorMarker, Animator = icon.Hops(), ReactSfx = LandingBuilder.Sound });
        // The label's left edge sits at x = Size, the full width of the widget, so the text begins
        // where the widget ends. It is built hidden.
        view._name = widget.Child("Name").Anchor(0, 0.5f).Pivot(0, 0.5f).At(Size, 0).Size(Size * 3, Size / 3).Number(Sizes.Count)
            .AlignText(TextAlign.Left).Untouchable().Hidden().Add<QuestIdLabel>();
        return widget;
    }

    /// <summary>
    /// One round takes PunchDuration: 0.15 s up to 1.3 and 0.45 s back to 1, so two rounds last 1.2
    /// s. The last step ends at scale 1, which OnQuestNotified counts on when it completes a
    /// running punch.
    /// </summary>
    private Sequence Punch()
    {
        var punch = new Sequence();
        for (var i = 0; i < PunchTimes; i++)
        {
            punch.Append(Transform.ScaleTo(1.3f, PunchDuration / 4).With(Ease.OutQuad));
            punch.Append(Transform.ScaleTo(1, PunchDuration * 3 / 4).With(Ease.OutElastic));
        }

        return punch;
    }
}
