using Core.Common.Components;
using Core.Localization;
using Engine.Assets;
using Game.TamselECS;

namespace Game.Meta.Buildings;

/// <summary>What it costs to end the building's rest, before the time left is reckoned in.</summary>
public sealed class BuildingCooldownResetPrice : IComponent
{
    public int Cost { get; init; } = 1;
}

/// <summary>What the building's popup says in place of its usual words.</summary>
public sealed class BuildingUpgradePopupDescription : IComponent
{
    [LocalizationKey]
    private readonly string _tooltipHeaderKey = "";
    [LocalizationKey]
    private readonly string _rewardHeaderKey = "";

    /// <summary>Shows where the building's points come from.</summary>
    public AssetReference<ITemplate>? SourceIconView { get; init; }

    public string TooltipHeaderKey => _tooltipHeaderKey;

    public string RewardHeaderKey => _rewardHeaderKey;
}

/// <summary>What the player hears who taps the building while it has nothing to give.</summary>
public sealed class BuildingActivateErrorMessage : IComponent
{
    [LocalizationKey]
    private readonly string _notificationKey = "";

    public string NotificationKey => _notificationKey;
}

public sealed class BuildingConstructionPopupDescription : IComponent
{
    public AssetReference<ITemplate>? View { get; init; }
}
