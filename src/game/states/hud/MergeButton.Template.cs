/*
 * Builds the merge button in two forms: AddTo makes the working one for the HUD, and
 * AddLandingPlace makes a mere picture for windows. Both carry a MergeItemsAnchor and a reaction
 * to items that fly in, so there is a target in either case. AddTo also fills the private fields
 * that the click and event code reads, and so is the way to create the component.
 */
using Core.UI.Components;
using Core.UI.StateView;
using Engine.Drawing;
using Engine.Ui;
using Game.FlyItems;
using Game.Look;
using Game.Merge;

namespace Game.Meta.UI;

public sealed partial class MergeButton
{
    public const string ANCHOR = "HUD MergeButton";
    public const string CENTER_ANCHOR = "MergeButtonCenter";

    private const float Diameter = 124 * Sizes.Unit;
    private const float IconSize = 84 * Sizes.Unit;
    private const int StackSize = 3;

    private static readonly Color s_faded = new(0.7f, 0.7f, 0.75f);

    /// <summary>Lets its picture appear there for what a window gives while the HUD is away.</summary>
    public static void AddLandingPlace(Ui window)
    {
        // Has the corner, diameter and picture of the button in AddTo, so items seem to land on
        // the same one. It takes no clicks.
        var button = window.Child("Merge").Anchor(1, 0).Pivot(1, 0).At(-Sizes.ScreenMargin, Sizes.ScreenMargin)
            .CaptionedButton(Paint.Green, "items/storage", "hud.merge", Diameter).Untouchable();
        button.Add<MergeItemsAnchor>();
        var icon = new Ui(button.Element.Transform.Find("Icon")!.SceneObject);
        button.Element.Add(new MergeLandingPlace { Animator = icon.Hops(), ReactSfx = LandingBuilder.Sound, Look = button.Get<CanvasGroup>() });
    }

    /// <summary>Puts the button into the lower right corner, with room above it for the items that land there.</summary>
    public static void AddTo(Ui hud)
    {
        var corner = hud.Child("Merge board").Anchor(1, 0).Pivot(1, 0).At(-Sizes.ScreenMargin, Sizes.ScreenMargin).Size(Diameter, Diameter);
        corner.States(ACT_STATE, INACT_STATE);
        var stack = corner.Child("Landed").Fill().Untouchable();
        var button = corner.Child("Button");
        var view = corner.Add<MergeButton>();
        // Has to be set before injection calls SetActive, which writes the state into this
        // container.
        view._container = corner.Get<StateViewContainer>();
        view._anchor = button.Add<Anchor>();
        // OnHardActivateButton compares the event's value with this ID, so a tutorial that names
        // the button depends on it.
        view._anchor.SetId(ANCHOR);
        // Inactive differs from active only in the tint here.
        button.CaptionedButton(Paint.Green, "items/storage", "hud.merge", Diameter, view.OnClick)
            .When(ACT_STATE, look => look.Tint(Color.White)).Otherwise(look => look.Tint(s_faded));
        button.Add<MergeItemsAnchor>();
        // One animator serves both the centre anchor and the item reaction below, so the icon hops
        // the same way for each.
        var hops = new Ui(button.Element.Transform.Find("Icon")!.SceneObject).Hops();
        var center = button.Child("Center").Anchor(0.5f, 0.5f).Size(1, 1);
        center.Add<Anchor>().SetId(CENTER_ANCHOR);
        center.Add<AnchorReaction>().Reaction = () => hops.SetTrigger(FlyReactionBase.COMPLETE);

        // One more than are shown, for the one that leaves while another comes.
        var icons = Enumerable.Range(0, StackSize + 1).Select(_ => MergeButtonFlyItem.Build(stack, IconSize)).ToList();
        // The distances follow from the sizes. Half of the button and half of an icon make 62 + 42
        // = 104 units, and InitPosition is about 108. An icon is 84, and AnchorYOffset is about
        // 86. Between centres, that leaves narrow gaps instead of overlaps.
        corner.Element.Add(new MergeItemFlyReaction
        {
            Animator = hops,
            ReactSfx = LandingBuilder.Sound,
            ItemsViews = icons,
            MaxItems = StackSize,
            InitPosition = (Diameter + IconSize) * 0.52f,
            AnchorYOffset = IconSize * 1.02f,
        });
    }
}
