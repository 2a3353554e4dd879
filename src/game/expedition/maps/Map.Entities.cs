/*
 * Keeps the objects of the map findable by id, by cell and by tag, and lets them change the flags
 * of the cells they cover. Register and Unregister change these tables together, and both work out
 * the covered cells from the object's current position. A move therefore takes the object off,
 * changes its position and puts it on again, in this order. MoveEntity also writes the new place
 * to the record, which SetPosition alone does not.
 */
using Game.Expedition.Entities;
using Game.Expedition.Entities.Behaviours;
using Game.Location;

namespace Game.Expedition.Maps;

/// <summary>Who stands where.</summary>
public sealed partial class Map
{
    // Ids below belong to the objects that designers have put on maps.
    internal const int FirstRuntimeId = 500000;

    private readonly Dictionary<IEntity, List<AxialPosition>> _cellsOfEntities = [];
    private readonly Dictionary<AxialPosition, HashSet<IEntity>> _entitiesOfCells = [];
    private readonly SortedList<int, IEntity> _entitiesById = [];
    private readonly TagIndex _tags = new();

    public IReadOnlyCollection<IEntity> Entities => _cellsOfEntities.Keys;

    public int MaxInstanceId { get; set; }

    public List<SafeZone> SafeZones { get; set; } = [];

    private ExpeditionRecord Record => Context.Model!.Record;

    /// <summary>
    /// The number is used up by asking for it. With a highest id of 120 the first call gives 500000
    /// and the next 500001.
    /// </summary>
    public int GetInstanceIdForNewEntity() => MaxInstanceId = Math.Max(MaxInstanceId + 1, FirstRuntimeId);

    public IEntity? GetEntity(int id) => _entitiesById.GetValueOrDefault(id);

    public IReadOnlyCollection<AxialPosition> GetAxialPositions(IEntity entity) =>
        _cellsOfEntities.TryGetValue(entity, out var cells) ? cells : [];

    public IReadOnlyCollection<IEntity> GetEntities(AxialPosition cell) =>
        _entitiesOfCells.TryGetValue(cell, out var entities) ? entities : [];

    /// <summary>
    /// Does nothing once the map's lifetime is cancelled.
    /// </summary>
    public void AddEntity(IEntity entity)
    {
        if (!_lifetime.IsCancellationRequested)
        {
            Register(entity);
        }
    }

    public void RemoveEntity(IEntity entity)
    {
        if (_lifetime.IsCancellationRequested)
        {
            return;
        }

        // The object leaves the tables while its behaviour and position can still be read. The
        // event comes last, so its handlers no longer find the object on the map.
        Unregister(entity);
        entity.Destroy();
        Dispatcher.Dispatch(new EntityEvent(EntityEvent.DESTROYED, entity));
    }

    public void SetPosition(IEntity entity, AxialPosition cell, bool updateWorldPosition)
    {
        // Must come before the position changes, or the flags would be taken from the new cells
        // and stay on the old ones.
        Unregister(entity);
        entity.AxialPosition = cell;
        Register(entity);
        if (updateWorldPosition)
        {
            entity.WorldPosition = GetWorldPosition(cell);
        }
    }

    public void MoveEntity(IEntity entity, AxialPosition cell, bool setWorldPosition, bool lazy)
    {
        SetPosition(entity, cell, setWorldPosition);
        if (lazy)
        {
            Record.UpdateMovedEntities(entity.InstanceId, cell);
        }
        else
        {
            // An earlier place under this id is taken out before the new one is added.
            Record.RemoveMovedEntities(entity.InstanceId);
            Record.AddMovedEntities(entity.InstanceId, cell);
        }
    }

    private void Register(IEntity entity)
    {
        // A number that is already in use throws before any other table has changed.
        if (!_entitiesById.TryAdd(entity.InstanceId, entity))
        {
            throw new InvalidOperationException($"Entity with id {entity.InstanceId} has been already added");
        }

        _tags.Add(entity);
        var cells = _cellsOfEntities[entity] = [];
        if (entity.Behaviour is SafeZone safeZone)
        {
            SafeZones.Add(safeZone);
        }

        foreach (var (cell, isPassable) in entity.GetPassableAxialPositions(entity.AxialPosition))
        {
            cells.Add(cell);
            // A cell outside the map gets no flags, but the object is still listed on it.
            AddFlags(cell, entity.GetTileFlags(isPassable));
            if (!_entitiesOfCells.TryGetValue(cell, out var entities))
            {
                _entitiesOfCells.Add(cell, entities = []);
            }

            entities.Add(entity);
        }
    }

    private void Unregister(IEntity entity)
    {
        _cellsOfEntities.Remove(entity);
        _entitiesById.Remove(entity.InstanceId);
        _tags.Remove(entity);
        if (entity.Behaviour is SafeZone safeZone)
        {
            SafeZones.Remove(safeZone);
        }

        foreach (var (cell, isPassable) in entity.GetPassableAxialPositions(entity.AxialPosition))
        {
            // What the ground itself forbids is left out of the removal: a cell restricted from
            // the start stays closed when the object on it goes.
            RemoveFlags(cell, entity.GetTileFlags(isPassable) & ~GetFlagsOfGround(cell));
            if (_entitiesOfCells.TryGetValue(cell, out var entities) && entities.Remove(entity))
            {
                if (entities.Count == 0)
                {
                    _entitiesOfCells.Remove(cell);
                }

                // Flags don't count who set them. If two objects restrict a cell and one goes, the
                // restriction is gone for both, so those that remain set theirs again.
                foreach (var other in entities)
                {
                    AddFlagsOf(other, cell);
                }
            }
        }
    }

    private void AddFlagsOf(IEntity entity, AxialPosition cell)
    {
        if (entity.TryGetAxialPositionPassable(cell, entity.AxialPosition, out var isPassable))
        {
            AddFlags(cell, entity.GetTileFlags(isPassable));
        }
    }

    /// <summary>
    /// Empties the tables of objects and of cells, but doesn't destroy the objects.
    /// </summary>
    private void Forget()
    {
        _cellsOfEntities.Clear();
        _entitiesOfCells.Clear();
        _entitiesById.Clear();
        _tags.Clear();
        _flags.Clear();
        _flagsOfGround.Clear();
        SafeZones.Clear();
    }
}
