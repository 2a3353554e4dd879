using System.Diagnostics.CodeAnalysis;
using Game.Expedition.Blueprints;
using Game.Expedition.Entities.Behaviours;
using Game.Expedition.Maps;
using Game.Expedition.UI;
using Game.Location;

namespace Game.Expedition.Entities;

/// <summary>An object of a location's map, as all others see it.</summary>
public interface IEntity : IWorldEntity, IMapTooltipTarget, IInstance
{
    /// <summary>Those of the blueprint, then its own.</summary>
    IReadOnlyList<string> Tags { get; }

    EntityConfig EntityConfig { get; set; }

    IEntityBehaviour? Behaviour { get; }

    SceneObject SceneObject { get; }

    /// <summary>Whether it takes taps.</summary>
    bool BlocksRaycasts { get; set; }

    bool Predefined { get; set; }

    EntityGroup Group { get; }

    EntityPassabilityMap PassabilityMap { get; }

    AxialSize AxialSize { get; }

    bool IsDestroyed { get; }

    Flow InitializeAsync(CancellationToken token = default);

    Flow StartAsync(CancellationToken token = default);

    Flow StopAsync(CancellationToken token = default);

    /// <summary>The entity as a record. Who asks fills in the asset and the place.</summary>
    EntityRecord Serialize(IMap map);

    void Deserialize(EntityRecord record, IMap map);

    /// <summary>Finds one of the components that say how the object looks, sounds and reacts.</summary>
    bool TryGetProperty<T>([NotNullWhen(true)] out T? component)
        where T : class;

    /// <summary>Whether the story keeps the player from using it.</summary>
    bool IsLocked(IExpeditionContext context);
}
