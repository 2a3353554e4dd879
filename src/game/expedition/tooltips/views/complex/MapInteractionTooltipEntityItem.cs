/*
 * Shows the count of an object that is wanted on the map, or a check mark once the model says it
 * is collected. The base class calls ShowFirst after loading the icon, and each CREATED event
 * draws the slot again.
 */
using Engine.Assets;
using Engine.Drawing;
using Game.Expedition.Entities;

namespace Game.Expedition.MapTooltips.UI;

/// <summary>Shows how many objects of a kind stand on the map and how many are wanted.</summary>
[Template(Address)]
public sealed class MapInteractionTooltipEntityItem : MapInteractionTooltipItemBase
{
    public const string Address = "Assets/GameAssets/UI/MapTooltips/InteractionEntity";

    private MapInteractionTooltipEntityItemModel Item => (MapInteractionTooltipEntityItemModel)Model;

    public override void OnTap()
    {
        // Complete means collected or enough on the map, so at 2 of 3 the tap reaches the model,
        // and at 3 of 3 it does nothing.
        if (!Parts.IsComplete)
        {
            Item.OnTap();
        }
    }

    protected override Flow<Picture?> LoadIcon() => AssetStore.Current.Load<Picture>(Item.Icon);

    protected override void ShowFirst() => UpdateView();

    private static SceneObject Build()
    {
        InteractionItemParts.Draw<MapInteractionTooltipEntityItem>("InteractionEntity", out var view);
        return view.SceneObject;
    }

    /// <summary>
    /// Takes no argument, so it runs whichever object was created and reads the count from the
    /// model.
    /// </summary>
    [EventHandler(EntityEvent.CREATED)]
    private void UpdateView()
    {
        if (Item.IsCollected)
        {
            Parts.ShowDone();
        }
        else
        {
            Parts.ShowCount(Item.Count, Item.RequiredCount);
        }
    }
}
