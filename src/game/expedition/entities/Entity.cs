/*
 * Holds one map object's number, cell, tags and lock, and hands each step of its life to the
 * EntityBehaviour on the same SceneObject. Deserialize fills the state from a record and moves the
 * transform; Serialize writes part of it back. InitializeAsync and StartAsync warn when there is
 * no behaviour, while StopAsync and ReleaseAsync pass over that silently. Component lookups are
 * cached here, and IsDestroyed is checked before the transform is touched.
 */
using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Game.Expedition.Blueprints;
using Game.Expedition.Entities.Behaviours;
using Game.Expedition.Maps;
using Game.Location;

namespace Game.Expedition.Entities;

/// <summary>An object of a location's map. What it does is up to its behaviour, by what rules up to its blueprint.</summary>
public sealed class Entity : Component, IEntity
{
    /// <summary>
    /// Keyed by the requested type; a null value records that the component was looked for and not
    /// found.
    /// </summary>
    private readonly Dictionary<Type, object?> _dataComponents = [];
    private IReadOnlyList<string>? _runtimeTags;
    private IReadOnlyList<string>? _tags;
    private EntityBehaviour? _behaviour;
    private bool _locked;

    public int InstanceId { get; set; }

    public required EntityConfig EntityConfig { get; set; }

    /// <summary>
    /// Only a found behaviour is kept, so a null result is looked up again on the next read.
    /// </summary>
    public IEntityBehaviour? Behaviour => _behaviour ??= SceneObject.Get<EntityBehaviour>();

    public EntityGroup Group { get; init; }

    public IReadOnlyList<IPivot> Pivots { get; init; } = [];

    public required EntityPassabilityMap PassabilityMap { get; init; }

    public AxialSize AxialSize => PassabilityMap.Size;

    public AxialPosition AxialPosition { get; set; }

    public bool BlocksRaycasts { get; set; } = true;

    public bool Predefined { get; set; }

    /// <summary>
    /// Joined on the first read and then kept, so OwnTags and Deserialize must have set the tags
    /// before anybody reads them.
    /// </summary>
    public IReadOnlyList<string> Tags =>
        _runtimeTags ??= _tags is { Count: > 0 } ? [.. EntityConfig.Tags, .. _tags] : EntityConfig.Tags;

    /// <summary>Those that its kind has beside the blueprint's. Where the map gives it others, they take their place.</summary>
    public IReadOnlyList<string> OwnTags
    {
        init => _tags = value;
    }

    public Vector3 WorldPosition
    {
        get
        {
            if (!IsDestroyed)
            {
                return Transform.Position;
            }

            Log.Error("Transform destroyed!");
            // Infinitely far away, so orderings by distance to a living object put a destroyed one
            // last.
            return new Vector3(float.PositiveInfinity);
        }

        set
        {
            if (IsDestroyed)
            {
                Log.Error("Transform destroyed!");
            }
            else
            {
                Transform.Position = value;
            }
        }
    }

    public async Flow InitializeAsync(CancellationToken token = default)
    {
        if (Behaviour is { } behaviour)
        {
            await behaviour.InitializeAsync(token);
        }
        else
        {
            Log.Warning($"{this} Behaviour is null");
        }
    }

    public async Flow StartAsync(CancellationToken token = default)
    {
        if (Behaviour is { } behaviour)
        {
            await behaviour.StartAsync(token);
        }
        else
        {
            Log.Warning($"{this} behaviour is null");
        }
    }

    public Flow StopAsync(CancellationToken token = default)
    {
        return Behaviour is { Started: true } behaviour ? behaviour.StopAsync(token) : Flow.Completed;
    }

    public async Flow ReleaseAsync(CancellationToken token = default)
    {
        if (Behaviour is { } behaviour)
        {
            await behaviour.ReleaseAsync(token);
        }
    }

    /// <summary>
    /// Repeated tags are written once, and having none is written as null, which Deserialize takes
    /// as "keep what is there".
    /// </summary>
    public EntityRecord Serialize(IMap map) => new(InstanceId, asset: "", default, _tags is { Count: > 0 } ? [.. _tags.Distinct()] : null, _locked);

    public void Deserialize(EntityRecord record, IMap map)
    {
        InstanceId = record.InstanceId;
        _tags = record.Tags ?? _tags;
        _locked = record.Locked;
        AxialPosition = record.Position;
        // The world place is derived from the cell through the map, so the two agree after
        // loading; setting AxialPosition alone doesn't move the transform.
        WorldPosition = map.GetWorldPosition(record.Position);
    }

    public bool TryGetProperty<T>([NotNullWhen(true)] out T? component)
        where T : class
    {
        if (!_dataComponents.TryGetValue(typeof(T), out var found))
        {
            // A miss is stored too, so a component added after a failed lookup stays unseen by
            // this method.
            _dataComponents[typeof(T)] = found = IsDestroyed ? null : SceneObject.Get<T>();
        }

        component = (T?)found;
        return component is not null;
    }

    public bool IsLocked(IExpeditionContext context)
    {
        var record = context.Model!.Record;
        // The expedition's LockedEntities wins over everything: with number 7 in both lists the
        // object is locked, while in UnlockedEntities alone it is free even if _locked is set.
        return (_locked && !record.UnlockedEntities.Contains(InstanceId)) || record.LockedEntities.Contains(InstanceId);
    }

    void IInstance.Destroy()
    {
        if (!IsDestroyed)
        {
            SceneObject.Destroy();
        }
    }

    public override string ToString() => $"{EntityConfig.Id} {InstanceId}";
}
