using Core.Common.Collections;
using Engine.Assets;

namespace Game.Expedition.Entities.EntityComponents;

/// <summary>A cloud goes when no more than this part of what it watches is left.</summary>
public sealed class CloudThreshold : Component
{
    [RangeLimit(0, 1)]
    private readonly float _threshold;

    public float Threshold => _threshold;
}

/// <summary>Notes which effects belong to the object's end. What is seen then is its <see cref="DestroyReaction"/>.</summary>
public sealed class EntityDestroyEffects : Component
{
    public IReadOnlyList<AssetReference> Effects { get; init; } = [];
}

/// <summary>Notes the key of a text about the object. Its name stands in its blueprint.</summary>
public sealed class Localization : Component
{
    public string Key { get; init; } = "";
}

/// <summary>Notes how somebody works on the object. What is seen follows from its <see cref="Behaviours.ObstacleType"/>.</summary>
public sealed class WorkEffect : Component
{
    public string AnimationKey { get; init; } = "";
}
