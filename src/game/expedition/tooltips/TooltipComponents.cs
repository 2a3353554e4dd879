using Game.TamselECS;

namespace Game.Expedition.Features.Tooltips;

/// <summary>The player has tapped it.</summary>
[Cleanup]
public sealed class TapTarget : IComponent;

/// <summary>Its tooltip is wanted.</summary>
public sealed class ShowTooltip : IComponent
{
    public bool IsPermanent { get; init; }

    public bool IgnoreOtherTooltips { get; init; }
}

/// <summary>Its tooltip has something new to say.</summary>
public sealed class RenewTooltip : IComponent;
