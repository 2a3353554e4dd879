using System.Numerics;
using Engine.Scenes;

namespace Engine.Drawing;

/// <summary>A component that draws something on the map, on its own or within the <see cref="SortingGroup"/> above it.</summary>
public abstract class StageComponent : Component, IStageItem
{
    private SortingKey _sortingKey = new(SortingLayer.Default, 0);
    private SortingGroup? _group;
    private DrawingOrder? _order;

    /// <inheritdoc/>
    public SortingKey SortingKey => _sortingKey;

    /// <summary>The named layer in which it lies.</summary>
    public SortingLayer SortingLayer
    {
        get => _sortingKey.Layer;
        set => SetKey(_sortingKey with { Layer = value });
    }

    /// <summary>Its place within the layer; higher lies on top.</summary>
    public int SortingOrder
    {
        get => _sortingKey.Order;
        set => SetKey(_sortingKey with { Order = value });
    }

    /// <summary>The upright rectangle around all that it shows, in the world; its own place while it shows nothing.</summary>
    public virtual Bounds WorldBounds => Bounds.FromCorner(Transform.ToWorld.Translation, Vector2.Zero);

    /// <summary>Whether the main camera has some of it in sight now.</summary>
    public bool IsVisible => IsActiveAndEnabled
        && WorldBounds is { IsEmpty: false } area
        && (Camera.Main?.Sees(area, SceneObject.Layer) ?? false);

    /// <inheritdoc/>
    public abstract void Draw(Painter painter);

    /// <summary>Is drawn as a part of this group from now on; on its own when there is none.</summary>
    internal void Join(SortingGroup? group)
    {
        if (_order is not null && !ReferenceEquals(_group, group))
        {
            _order.Remove(this);
            _group = group;
            _order = group?.Members ?? Stage.Current.Items;
            _order.Add(this);
        }
    }

    /// <inheritdoc/>
    protected override void OnEnable()
    {
        _order = Stage.Current.Items;
        _order.Add(this);
        Stage.Current.RenumberTree();
    }

    /// <inheritdoc/>
    protected override void OnDisable()
    {
        _order?.Remove(this);
        _order = null;
        _group = null;
    }

    private void SetKey(SortingKey key)
    {
        if (_sortingKey != key)
        {
            _sortingKey = key;
            _order?.Resort();
        }
    }
}
