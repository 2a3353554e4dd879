using Game.Lerp;

namespace Game.FlyItems;

/// <summary>One step of a flight.</summary>
public interface IAnimationData
{
    LerpAnimation? Animation { get; }

    float Delay { get; }

    /// <summary>Whether all projectiles of a pack wait equally long; else each waits once more than the one before.</summary>
    bool FixedDelay { get; }
}
