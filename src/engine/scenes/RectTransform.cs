using System.Numerics;

namespace Engine.Scenes;

/// <summary>
/// Place of a canvas element: a rectangle held by anchors within its parent's rectangle. Anchors and pivot run from
/// (0, 0), lower left, to (1, 1), upper right.
/// </summary>
public sealed class RectTransform : Transform
{
    private Vector2 _anchorMin = new(0.5f);
    private Vector2 _anchorMax = new(0.5f);
    private Vector2 _pivot = new(0.5f);
    private Vector2 _anchoredPosition;
    private Vector2 _sizeDelta = new(100);
    private float _z;

    internal RectTransform(SceneObject sceneObject)
        : base(sceneObject)
    {
    }

    /// <summary>Raised whenever the size becomes another.</summary>
    public event Action? SizeChanged;

    /// <summary>Where the lower left corner is held within the parent.</summary>
    public Vector2 AnchorMin
    {
        get => _anchorMin;
        set => Set(ref _anchorMin, value);
    }

    /// <summary>Where the upper right corner is held within the parent.</summary>
    public Vector2 AnchorMax
    {
        get => _anchorMax;
        set => Set(ref _anchorMax, value);
    }

    /// <summary>The point of the rectangle that is its position, and around which it turns and grows.</summary>
    public Vector2 Pivot
    {
        get => _pivot;
        set => Set(ref _pivot, value);
    }

    /// <summary>The pivot's distance from its place between the anchors.</summary>
    public Vector2 AnchoredPosition
    {
        get => _anchoredPosition;
        set
        {
            if (_anchoredPosition != value)
            {
                _anchoredPosition = value;
                Invalidate();
            }
        }
    }

    /// <summary>How much larger the rectangle is than the distance of its anchors.</summary>
    public Vector2 SizeDelta
    {
        get => _sizeDelta;
        set => Set(ref _sizeDelta, value);
    }

    /// <summary>Distance of the lower left corner from its anchor.</summary>
    public Vector2 OffsetMin
    {
        get => _anchoredPosition - (_sizeDelta * _pivot);
        set
        {
            var moved = value - OffsetMin;
            SizeDelta -= moved;
            AnchoredPosition += moved * (Vector2.One - _pivot);
        }
    }

    /// <summary>Distance of the upper right corner from its anchor.</summary>
    public Vector2 OffsetMax
    {
        get => _anchoredPosition + (_sizeDelta * (Vector2.One - _pivot));
        set
        {
            var moved = value - OffsetMax;
            SizeDelta += moved;
            AnchoredPosition += moved * _pivot;
        }
    }

    /// <summary>Width and height.</summary>
    public Vector2 Size => ((_anchorMax - _anchorMin) * ParentSize) + _sizeDelta;

    /// <summary>The rectangle in the element's own coordinates, whose origin is the pivot.</summary>
    public Bounds Rect => Bounds.FromCorner(-_pivot * Size, Size);

    /// <inheritdoc/>
    public override Vector3 LocalPosition
    {
        get => new(AnchorPoint + _anchoredPosition, _z);
        set
        {
            AnchoredPosition = new Vector2(value.X, value.Y) - AnchorPoint;
            if (_z != value.Z)
            {
                _z = value.Z;
                Invalidate();
            }
        }
    }

    private Vector2 ParentSize => (Parent as RectTransform)?.Size ?? Vector2.Zero;

    private Vector2 AnchorPoint
    {
        get
        {
            if (Parent is not RectTransform parent)
            {
                return Vector2.Zero;
            }

            var anchor = _anchorMin + ((_anchorMax - _anchorMin) * _pivot);
            return (anchor - parent._pivot) * parent.Size;
        }
    }

    /// <summary>Gives the rectangle this width and height, whatever its anchors.</summary>
    public void SetSize(Vector2 size) => SizeDelta = size - ((_anchorMax - _anchorMin) * ParentSize);

    /// <inheritdoc/>
    protected internal override void ParentRectChanged()
    {
        Invalidate();
        if (_anchorMin != _anchorMax)
        {
            TellSizeChange();
        }
    }

    private void Set(ref Vector2 field, Vector2 value)
    {
        if (field == value)
        {
            return;
        }

        field = value;
        Invalidate();
        TellSizeChange();
    }

    private void TellSizeChange()
    {
        SizeChanged?.Invoke();
        foreach (var child in Children)
        {
            child.ParentRectChanged();
        }
    }
}
