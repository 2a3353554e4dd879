/*
 * Shows bubbles over buildings, one for a pack that can be fetched and one for an item the
 * building waits for. Each model carries the template address and the data; the view with the same
 * address in its Template attribute is made by Build, which hands over to the shared Draw.
 * ShowInitiation then fills the icon and the anchor id from the model. After that, building events
 * keep the bubble up to date, and each handler first checks that the event concerns its own
 * building.
 */
using Core.Items;
using Core.UI.Components;
using Engine.Assets;
using Game.Expedition.Entities;
using Game.Expedition.MapTooltips;
using Game.Expedition.MapTooltips.UI;
using Game.Look;

namespace Game.Meta.Buildings.Bonuses;

/// <summary>A building has something to give.</summary>
public sealed class BuildingItemBonusTooltipModel(string type, IPack pack, Func<Flow>? tapCallback) : MapTooltipModel(Address, tapCallback)
{
    public const string Address = "Assets/GameAssets/Meta/UI/Buildings/BuildingBonusTooltip";

    public string Type { get; } = type;

    public IPack Pack { get; } = pack;

    // A tap on the building fetches it without the bubble's help.
    public override bool HandleDoubleTap => false;
}

/// <summary>A building waits for something.</summary>
public sealed class BuildingWaitItemTooltipModel(Building building, ItemReference item, Func<Flow>? tapCallback)
    : MapTooltipModel(Address, tapCallback)
{
    public const string Address = "Assets/GameAssets/Meta/UI/Buildings/BuildingWaitItemTooltip";

    public Building Building { get; } = building;

    public ItemReference Item { get; } = item;
}

/// <summary>A bubble over a building, with the picture of an item.</summary>
public abstract class BuildingTooltip<TModel> : MapTooltipBase<TModel>
    where TModel : MapTooltipModel
{
    /// <summary>
    /// Stays null until Draw has set it, as does Anchor, so a subclass can use them from
    /// ShowInitiation on but not while the view is being constructed.
    /// </summary>
    protected ItemView Icon { get; private set; } = null!;

    protected Anchor Anchor { get; private set; } = null!;

    /// <summary>
    /// Sizes follow from one constant: the bubble is 84 units square and the icon 0.66 of that,
    /// about 55 units, so a change to Size scales both. The icon is untouchable, which leaves the
    /// tap to the bubble's own callback.
    /// </summary>
    protected static SceneObject Draw<TView>(string name)
        where TView : BuildingTooltip<TModel>, new()
    {
        const float Size = 84 * Sizes.Unit;
        var paper = Bubbles.Create<TView>(name, Size, Size, static view => view.OnTooltipTap(), out var view);
        view.Icon = paper.Child("Icon").Anchor(0.5f, 0.54f).Size(Size * 0.66f, Size * 0.66f).Untouchable().Item().Get<ItemView>();
        view.Anchor = view.SceneObject.Add(new Anchor());
        return view.SceneObject;
    }
}

[Template(BuildingItemBonusTooltipModel.Address)]
public sealed class BuildingItemBonusTooltip : BuildingTooltip<BuildingItemBonusTooltipModel>
{
    protected override async Flow ShowInitiation()
    {
        await base.ShowInitiation();
        Icon.Item = Model.Pack.Reference;
        // The id is built from the type, so "mill" gives "millBonusTooltip". Whatever looks the
        // anchor up has to build the same string.
        Anchor.SetId(Model.Type + "BonusTooltip");
    }

    private static SceneObject Build() => Draw<BuildingItemBonusTooltip>("BuildingBonusTooltip");

    [EventHandler(BuildingItemsBonusEvent.CHANGED)]
    private void OnChanged(IPack? firstPack, string buildingType)
    {
        // Compares types, not entities, because all stages of a building share one type. Model may
        // still be null when an event arrives, and then nothing matches.
        if (Model?.Type == buildingType)
        {
            // A null pack clears the icon but leaves the bubble standing; taking it away is the
            // work of OnGranted.
            Icon.Item = firstPack?.Reference;
        }
    }

    [EventHandler(BuildingItemsBonusEvent.GRANTED)]
    private void OnGranted(IEntity entity, string buildingType)
    {
        if (Model?.Type == buildingType)
        {
            // Removal goes by the entity that the event names, and the handler doesn't wait for it
            // to end.
            MapTooltipController.RemovePermanentTooltip(entity).SafeForget();
        }
    }
}

[Template(BuildingWaitItemTooltipModel.Address)]
public sealed class BuildingWaitItemTooltip : BuildingTooltip<BuildingWaitItemTooltipModel>
{
    protected override async Flow ShowInitiation()
    {
        await base.ShowInitiation();
        Icon.Item = Model.Item;
        Anchor.SetId("Tooltip" + Model.Building.GetBuildingType());
        // Needed at once, since the building may still be locked when the bubble is shown;
        // OnUnblocked asks again later.
        Check();
    }

    private static SceneObject Build() => Draw<BuildingWaitItemTooltip>("BuildingWaitItemTooltip");

    private void Check() => SceneObject.SetActive(Model.Building.IsUnlocked());

    [EventHandler(BuildingEvent.UNBLOCKED)]
    private void OnUnblocked(Building building)
    {
        if (Model?.Building == building)
        {
            Check();
        }
    }
}
