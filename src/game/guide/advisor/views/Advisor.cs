using Core.UI;
using Engine.Drawing;

namespace Game.Expedition.Advisor;

/// <summary>What all pointers have in common: a soft one goes when the player taps the map.</summary>
public abstract class Advisor<TModel> : UIComponent<TModel>
    where TModel : AdvisorModel
{
    private const int Order = 200;

    protected override void OnCreate()
    {
        base.OnCreate();
        Canvas.OverridesSorting = true;
        Canvas.SortingKey = new SortingKey(SortingLayer.UIOverlay, Order);
        CanvasGroup.BlocksPointer = false;
    }

    [EventHandler(TapEvent.WORLD)]
    [EventHandler(TapEvent.ENTITY)]
    private void OnMapTap()
    {
        if (Model is { Hard: false })
        {
            Hide().SafeForget();
        }
    }
}
