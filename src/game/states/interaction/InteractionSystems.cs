/*
 * Holds one fixed table of system types and hands out the part that fits a location.
 * LocationECSController asks Get for the types once, when it is initialized, creates a system from
 * each and adds them to its feature in the order received. The place of a row in the table is
 * therefore its place in the frame, at home and on islands alike. Everywhere and AtHome only build
 * the rows, and the flag they set decides whether an island gets the system.
 */
using Game.Buildings.Systems;
using Game.Expedition.Features.Characters.Systems;
using Game.Expedition.Features.Interaction.Systems;
using Game.Expedition.Features.Tooltips.Systems;
using Game.LockedZone;
using Game.Map.MapSelection;
using Game.Meta.Buildings.Bonuses.Systems;
using Game.OrderBoard.ECS.Systems;
using Game.TamselECS;

namespace Game.Common;

/// <summary>
/// The systems that make map objects answer the player, in the order in which they run: what one adds to an object,
/// those below see in the same frame, those above in the next.
/// </summary>
public static class InteractionSystems
{
    /// <summary>
    /// Moving a row changes behaviour even when no system changes: a component added by a later row
    /// reaches an earlier one only on the next pass. UnlockLockedZoneSystem, for instance, stands
    /// before InitializeLockedZoneSystem, so it meets what the latter adds one pass later. A new
    /// system needs a row here to be run by LocationECSController. A row marked AtHome leaves its
    /// objects without an answer on islands, which is why HomeThingsStayAtHome reports locked zones
    /// and order boards placed there.
    /// </summary>
    private static readonly (Type System, bool IsOnlyAtHome)[] s_order =
    [
        Everywhere<InteractionLockedSystem>(),
        Everywhere<InteractionRequirementSystem>(),
        Everywhere<SailSystem>(),
        Everywhere<AutoStartInteractionSystem>(),
        Everywhere<ShowBuildingInlaySystem>(),
        Everywhere<HandleConstructionBuildingSystem>(),
        Everywhere<HandleBuildingBonusCooldownSystem>(),
        Everywhere<DoubleTapEntitySystem>(),
        AtHome<OrderBoardInitializationSystem>(),
        Everywhere<HandleEntityTapSystem>(),
        Everywhere<HandleBuildingTapSystem>(),
        Everywhere<ShowConfirmProcessTooltipSystem>(),
        Everywhere<ShowBuildingNotReadySystem>(),
        Everywhere<ProductionBuildingSystem>(),
        Everywhere<FreeGeneratorSystem>(),
        Everywhere<FreeGeneratorTooltipSystem>(),
        Everywhere<ShowEntityTooltipSystem>(),
        Everywhere<ShowGeneratorTooltipSystem>(),
        Everywhere<ShowHarvestableTooltipSystem>(),
        Everywhere<ProductionBuildingTapSystem>(),
        Everywhere<ResourceExchangerInteractionSystem>(),
        Everywhere<ResourceExchangerSystem>(),
        Everywhere<RenewEntityTooltipSystem>(),
        Everywhere<ClearShowTooltipSystem>(),
        Everywhere<UpdateInteractionRequestSystem>(),
        Everywhere<CheckCharacterRequirementSystem>(),
        Everywhere<InteractionFreeSystem>(),
        Everywhere<ChargeCostSystem>(),
        Everywhere<ChargeComplexInteractionSystem>(),
        Everywhere<FinishComplexInteractionSystem>(),
        AtHome<ShowOrderReadyTooltipSystem>(),
        AtHome<HideOrderReadyTooltipSystem>(),
        Everywhere<ShowItemOnMapSystem>(),
        Everywhere<ShowCharacterOnMapSystem>(),
        Everywhere<VerifyInteractionSystem>(),
        Everywhere<InteractionTriggersSystem>(),
        Everywhere<FinishedProcessTriggerSystem>(),
        Everywhere<InteractionReadySystem>(),
        Everywhere<HandleInteractionProcessSystem>(),
        Everywhere<StartCooldownSystem>(),
        Everywhere<LinkCharactersToProcessSystem>(),
        Everywhere<RunCharacterActionAnimationSystem>(),
        Everywhere<WaitShowingRewardSystem>(),
        Everywhere<CalculateBuildingBonusItemsSystem>(),
        Everywhere<ShowBuildingBonusTooltipSystem>(),
        Everywhere<HideBuildingBonusTooltipSystem>(),
        Everywhere<HideBuildingPlaceholderTooltipSystem>(),
        Everywhere<GrantBuildingItemsBonusSystem>(),
        Everywhere<StartCooldownBuildingBonusSystem>(),
        Everywhere<ShowCraftingPopupSystem>(),
        AtHome<ShowTradingPopupSystem>(),
        Everywhere<ShowBuildingPopupSystem>(),
        Everywhere<ShowBuildingActivateErrorSystem>(),
        Everywhere<ListenItemUseSystem>(),
        Everywhere<ApplyItemForConstructingSystem>(),
        Everywhere<ApplyItemForUpgradingSystem>(),
        Everywhere<GiveBuildingUpgradeRewardSystem>(),
        Everywhere<GiveRewardSystem>(),
        Everywhere<GiveComplexRewardSystem>(),
        Everywhere<MoveTooltipOnNextEntitySystem>(),
        Everywhere<UpgradeMapEntitySystem>(),
        Everywhere<ShowConstructionEffectSystem>(),
        Everywhere<ShowUpgradeEffectSystem>(),
        Everywhere<DestroyMapEntitySystem>(),
        Everywhere<RunDestroyAnimationSystem>(),
        Everywhere<ReplaceMapEntitySystem>(),
        Everywhere<GrantBuildingBonusSystem>(),
        Everywhere<GrantBuildingInitialBonusSystem>(),
        Everywhere<StartGeneratorSystem>(),
        Everywhere<StartHarvestableSystem>(),
        AtHome<UnlockLockedZoneSystem>(),
        AtHome<InitializeLockedZoneSystem>(),
    ];

    /// <summary>
    /// Filtering keeps the order of the table. On an island DoubleTapEntitySystem is followed
    /// directly by HandleEntityTapSystem, and the list ends with StartHarvestableSystem, as the
    /// rows for the home fall out.
    /// </summary>
    public static IEnumerable<Type> Get(bool isAtHome) =>
        s_order.Where(row => isAtHome || !row.IsOnlyAtHome).Select(row => row.System);

    /// <summary>
    /// The constraint lets the compiler refuse a type that is no ISystem; otherwise it would show
    /// only when LocationECSController casts the created object.
    /// </summary>
    private static (Type System, bool IsOnlyAtHome) Everywhere<T>()
        where T : ISystem => (typeof(T), false);

    private static (Type System, bool IsOnlyAtHome) AtHome<T>()
        where T : ISystem => (typeof(T), true);
}
