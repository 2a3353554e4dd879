/*
 * Keeps a counted button in step with the player's stock of one booster. Build sets the item and
 * the button, and Initialize then reads the first count and decides whether the widget is seen.
 * Later events renew the count or reveal the widget, and those about other items are ignored. A
 * click either starts a purchase or announces that the booster is wanted; the widget itself uses
 * nothing up.
 */
using Core.Common.Components;
using Core.Items;
using Core.PlayerProfile;
using Core.UI.Components;
using Engine.Assets;
using Engine.Ui;
using Game.Boosters.Events;
using Game.FlyItems;
using Game.Profile;
using Game.UI;

namespace Game.Boosters.UI;

/// <summary>The button beside the board that brings a tool onto it, or sells new ones when there are none left.</summary>
public sealed class BoosterWidget : ComponentListener
{
    private ItemReference _item = ItemReference.None;
    private CountedButton _button = null!;

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    [Inject]
    private IProfileManager ProfileManager { get; set; } = null!;

    [Inject]
    private BoostersController BoostersController { get; set; } = null!;

    [Inject]
    private UITutorialLocker UITutorialLocker { get; set; } = null!;

    [Inject]
    private BoostersItemProvider BoostersProvider { get; set; } = null!;

    public static void Build(Ui place, BoosterType type, string icon, float size)
    {
        var view = place.Add<BoosterWidget>();
        // Loaded at once rather than awaited, because the landing place and the anchor ids below
        // are made from the item.
        view._item = AssetStore.Current.LoadNow<BoostersConfig>("Merge/Boosters")!.GetConfig(type).Item;
        view._button = CountedButton.Build(place, icon, view.OnClick, size);
        // The child called "Button" comes from CountedButton.Build, so this can only follow it.
        new Ui(place.Element.Transform.Find("Button")!.SceneObject).LandingPlace(view._item);
        place.Add<Anchor>().SetId($"booster_widget_{view._item.Guid}");
        place.Child("Side").Anchor(0, 0.5f).Size(1, 1).Add<Anchor>().SetId($"booster_widget_side_{view._item.Guid}");
    }

    [Inject]
    private void Initialize()
    {
        // The count must be read first, as the next line shows the widget for a player who owns
        // some even if the booster isn't unlocked.
        UpdateCount(_item);
        SceneObject.SetActive(_button.Count > 0 || ProfileManager.Get<GameFeaturesRecord>().IsBoosterUnlocked(_item));
    }

    [EventHandler(ItemEvent.CHANGE)]
    [EventHandler(BoosterItemEvent.REDUCED)]
    private void UpdateCount(ItemReference item)
    {
        if (item.Equals(_item))
        {
            // The amount is read anew from the provider instead of being counted down, so repeated
            // events do no harm.
            _button.Count = BoostersProvider.Get<ConsumablePack>(_item).Amount;
        }
    }

    [EventHandler(BoostersEvent.UNLOCKED)]
    private void OnUnlocked(ItemReference item)
    {
        if (item.Equals(_item))
        {
            SceneObject.SetActive(true);
        }
    }

    private void OnClick()
    {
        // While the tutorial holds the interface, a click neither buys nor uses anything.
        if (UITutorialLocker.Check())
        {
            return;
        }

        // With 0 left the click goes to the purchase; with 1 or more it only sends CLICKED, and
        // the number changes when an event brings UpdateCount back.
        if (_button.Count < 1)
        {
            BoostersController.PurchaseBooster(_item);
        }
        else
        {
            Dispatcher.Dispatch(new BoosterWidgetEvent(BoosterWidgetEvent.CLICKED, _item));
        }
    }
}
