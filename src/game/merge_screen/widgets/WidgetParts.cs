using Core.Items;
using Core.UI.Components;
using Engine.Assets;
using Engine.Motion;
using Engine.Text;
using Engine.Ui;
using Game.FlyItems;
using Game.Look;

namespace Game.UI;

/// <summary>What every counter of the HUD has.</summary>
/// <param name="Item">What it counts.</param>
/// <param name="Amount">The number.</param>
/// <param name="Group">All that there is to see.</param>
/// <param name="More">Leads to where the player gets more, if anywhere.</param>
public sealed record WidgetParts(ItemReference Item, BurstAnimator Amount, CanvasGroup Group, Button? More)
{
    private const float Plus = 40 * Sizes.Unit;

    public static PlayerItems Items => AssetStore.Current.LoadNow<PlayerItems>("Common/Configs/ItemConfig")!;

    /// <summary>A dark pill with the item's picture and perhaps a plus. The background goes from the picture to the end.</summary>
    public static WidgetParts Pill(Ui place, Func<PlayerItems, ItemReference> item, string icon, Action? onMore = null)
    {
        place.Alpha(1);
        var number = place.Pill(icon);
        new Ui(place.Element.Transform.Find("Icon")!.SceneObject).LandingPlace(item(Items));
        Button? more = null;
        if (onMore is not null)
        {
            // The plus alone is small for a finger. Only that springs: how large the whole is depends on what lies open.
            place.Add<Animator>().State("Idle");
            place.Button(onMore).Clicks();
            number.Element.Rect.OffsetMax = new(-Plus - (5 * Sizes.Unit), 0);
            more = place.Child("More").Anchor(1, 0.5f).At(-Plus / 2, 0).RoundButton(Paint.Green, "ui/icon_plus", onMore, Plus).Get<Button>();
        }

        return Of(place, number, item, more);
    }

    public static WidgetParts Of(Ui place, Ui number, Func<PlayerItems, ItemReference> item, Button? more = null)
    {
        var amount = number.Element.Add(new BurstAnimator { Text = number.Get<Label>(), UseNumberGroups = true });
        return new WidgetParts(item(Items), amount, place.Alpha(1).Get<CanvasGroup>(), more);
    }
}
