/*
 * Turns a tap on a building, which arrives as ShowTooltip, into a window or a notification.
 * HandleBuildingTapSystem swaps that component for ShowBuildingPopup, to which the crafting and
 * upgrade systems respond. ShowBuildingNotReadySystem speaks for buildings that still have
 * ShowTooltip, so the swap has to come first, or a building with a window would get a notification
 * as well.
 */
using Core.PlayerProfile;
using Core.UI.Components.Window;
using Game.Buildings.Components;
using Game.Crafting.UI;
using Game.Expedition.Entities;
using Game.Expedition.Features.Interaction;
using Game.Expedition.Features.Interaction.Components;
using Game.Expedition.Features.Interaction.Systems;
using Game.Expedition.Features.Tooltips;
using Game.Meta.Buildings;
using Game.OrderBoard.ECS.Components;
using Game.Requirements;
using Game.TamselECS;
using Game.UI.Notifications;

namespace Game.Buildings.Systems;

/// <summary>Gives a tapped building its window in place of a tooltip.</summary>
public sealed class HandleBuildingTapSystem : ReactiveSystem
{
    protected override Filter GetFilter(World world) =>
        world.CreateFilter<ShowTooltip>().Include<IsBuilding>().Include<BuildingInfo>();

    protected override void Execute(Entity entity)
    {
        // A process that waits for the player's confirmation keeps its ShowTooltip and opens no
        // window. InProcess alone doesn't hold the swap back.
        var isWaitingForPlayer = entity.Has<InProcess>() && entity.Has<ProcessFinishConfirmation>();
        if (!isWaitingForPlayer && (entity.Has<Upgradable>() || entity.Has<CraftStation>() || entity.Has<IsOrderBoard>()))
        {
            entity.Add<ShowBuildingPopup>();
            entity.Remove<ShowTooltip>();
        }
    }
}

/// <summary>Says what a building is that has no window, nor words of its own.</summary>
public sealed class ShowBuildingNotReadySystem(NotificationController notificationController, IProfileManager profileManager) : MapEntitySystem
{
    public const string HINT_NOT_ABLE_TO_INTERACT = "meta.upgrade.notavailable.quest.hint";

    /// <summary>
    /// Buildings with a BuildingActivateErrorMessage are left out because
    /// ShowBuildingActivateErrorSystem has the words for them.
    /// </summary>
    protected override Filter GetFilter(World world) => world.CreateFilter<ShowTooltip>()
        .Include<IsBuilding>().Exclude<InProcess>().Exclude<ProcessFinishConfirmation>().Exclude<BuildingActivateErrorMessage>();

    protected override void Execute(Entity entity, IEntity mapEntity)
    {
        var building = entity.Get<IsBuilding>();

        // What the tap fetches is answer enough, and a name would cover how long the building rests now.
        if (entity.Has<CurrentCooldown>() || !entity.Has<BuildingItemBonuses>() || !HoldsItems(building.Type))
        {
            // A finished building shows its config id, which is also the localization key of its
            // name; an unfinished one shows the hint.
            notificationController.Show(building.IsFinished ? mapEntity.EntityConfig.Id : HINT_NOT_ABLE_TO_INTERACT).SafeForget();
        }
    }

    /// <summary>
    /// Asks only whether the component is there, not whether it has packs. GetBuilding adds an
    /// empty record for a new type, so even this question can write to the profile.
    /// </summary>
    private bool HoldsItems(string type) =>
        profileManager.Get<BuildingsProfile>().GetBuilding(type).GetComponent<BuildingBonusItemsRecordComponent>() is not null;
}

/// <summary>Opens the window of a workshop.</summary>
public sealed class ShowCraftingPopupSystem(WindowManager windowManager) : MapEntitySystem
{
    protected override Filter GetFilter(World world) =>
        world.CreateFilter<ShowBuildingPopup>().Include<CraftStation>().Exclude<Busy>();

    protected override void Execute(Entity entity, IEntity mapEntity)
    {
        // Removed before the switch, so the request is used up even for a type that has no case
        // and opens nothing.
        entity.Remove<ShowBuildingPopup>();
        switch (entity.Get<CraftStation>().Type)
        {
            case CraftStationType.Default:
                windowManager.Show(new ProductionBuildingModel(mapEntity));
                break;
            case CraftStationType.Lootbox:
                windowManager.Show(new LootboxBuildingPopupModel(mapEntity));
                break;
        }
    }
}

/// <summary>Opens the window in which a building is made better.</summary>
public sealed class ShowBuildingPopupSystem(
    UpgradeBuildingController upgradeBuildingController, RequirementChecker requirementChecker, NotificationController notificationController)
    : ReactiveSystem
{
    public const string HINT_NOT_ABLE_TO_UPGRADE = "meta.upgrade.notavailable.quest.hint";

    protected override Filter GetFilter(World world) =>
        world.CreateFilter<ShowBuildingPopup>().Include<Upgradable>().Exclude<Busy>();

    protected override void Execute(Entity entity)
    {
        // A cooldown that isn't running means the building was ready when tapped. While it runs,
        // or when the building has none, the tap goes on to the upgrade window.
        if (entity.Has<Cooldown>() && !entity.Has<CurrentCooldown>())
        {
            // The tap has fetched what the building gives.
            return;
        }

        // A building without an UpgradeRequirement passes unchecked. If the check fails, the hint
        // gives way to a BuildingActivateErrorMessage, because the cooldown state that gets this
        // far is the one in which ShowBuildingActivateErrorSystem shows its own notification.
        if (!entity.TryGet<UpgradeRequirement>(out var requirement) || requirementChecker.Check(requirement.Requirements))
        {
            upgradeBuildingController.ShowUpgradePopup(entity.Id);
        }
        else if (!entity.Has<BuildingActivateErrorMessage>())
        {
            notificationController.Show(HINT_NOT_ABLE_TO_UPGRADE).SafeForget();
        }
    }
}
