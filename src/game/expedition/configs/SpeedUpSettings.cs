using Core.Common.Collections;
using Engine.Assets;

namespace Game.Expedition.Configs;

/// <summary>What it costs to skip the rest of a waiting time.</summary>
public sealed class SpeedUpSettings : ConfigAsset
{
    [RangeLimit(0)]
    private readonly int _speedUpCost;
    [RangeLimit(0)]
    private readonly int _freeSpeedupInterval;

    public int SpeedUpCost => _speedUpCost;

    /// <summary>With no more than this left, skipping is free.</summary>
    public TimeSpan FreeSpeedupInterval => TimeSpan.FromSeconds(_freeSpeedupInterval);
}
