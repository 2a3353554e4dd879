/*
 * Holds the saved state of one item: its id, its cell, its kind and a list of components. The kind
 * is fixed at construction, while id and position change through their setters. GetComponent finds
 * a component by type, and the methods that test, create and remove build on it. Adding or
 * removing one marks the record dirty.
 */
using Core.Items;
using Core.PlayerProfile;
using Game.Location;
using Newtonsoft.Json;

namespace Game.Merge.Data;

/// <summary>One item on a merge board or in its inventory.</summary>
public sealed class MergeItemRecord : ProfileRecord
{
    /// <summary>The id of an item that isn't on the board.</summary>
    public const int INVALID_ID = 0;

    [JsonProperty("Id")]
    private int _id;

    [JsonProperty("Position")]
    private AxialPosition _position;

    /// <summary>
    /// The key must be present in the JSON, though its value may be null; without it, reading
    /// fails.
    /// </summary>
    [JsonProperty("Reference", Required = Required.AllowNull)]
    private readonly ItemReference _reference;

    [JsonProperty("Components")]
    private readonly List<IMergeRecordComponent> _components = [];

    /// <summary>
    /// The item starts without a valid id, which has to be set once it goes onto the board.
    /// </summary>
    public MergeItemRecord(ItemReference reference, AxialPosition position)
        : this(INVALID_ID, reference, position)
    {
    }

    public MergeItemRecord(int id, ItemReference reference, AxialPosition position)
    {
        _id = id;
        _reference = reference;
        _position = position;
    }

    /// <summary>
    /// For the JSON serializer, which then fills the marked fields; the values passed here are only
    /// a start.
    /// </summary>
    [JsonConstructor]
    private MergeItemRecord()
        : this(ItemReference.None, AxialPosition.Zero)
    {
    }

    public int Id
    {
        get => _id;
        set => Set(ref _id, value);
    }

    /// <summary>Column and row, counted from the upper left cell.</summary>
    public AxialPosition Position
    {
        get => _position;
        set => Set(ref _position, value);
    }

    public ItemReference Reference => _reference;

    public IReadOnlyList<IMergeRecordComponent> Components => _components;

    public T? GetComponent<T>()
        where T : class, IMergeRecordComponent
    {
        foreach (var component in _components)
        {
            // Also matches classes derived from T; of several matches, the one added first is
            // returned.
            if (component is T wanted)
            {
                return wanted;
            }
        }

        return null;
    }

    public bool HasComponent<T>()
        where T : class, IMergeRecordComponent => GetComponent<T>() is not null;

    /// <summary>False when the item has one of this class already.</summary>
    public bool AddComponent(IMergeRecordComponent component)
    {
        // Compares the exact class, unlike GetComponent, so a base class and its derived class can
        // stand side by side.
        if (_components.Exists(own => own.GetType() == component.GetType()))
        {
            return false;
        }

        _components.Add(component);
        SetDirty();
        return true;
    }

    public T GetOrCreateComponent<T>()
        where T : class, IMergeRecordComponent, new()
    {
        if (GetComponent<T>() is not { } component)
        {
            // The result can be ignored: no T was found, so none of this exact class can be in the
            // list.
            AddComponent(component = new T());
        }

        return component;
    }

    public bool RemoveComponent<T>()
        where T : class, IMergeRecordComponent
    {
        // With nothing to remove, the record isn't marked dirty.
        if (GetComponent<T>() is not { } component)
        {
            return false;
        }

        _components.Remove(component);
        SetDirty();
        return true;
    }
}
