using System.Numerics;
using Engine.Drawing;
using Engine.Scenes;

namespace Engine.Ui;

/// <summary>
/// Places the children of its object. Their order is the order in the tree; inactive ones are left out and the others
/// close up. A new kind measures in <see cref="Measure"/> and places in <see cref="Arrange"/>.
/// </summary>
public abstract class LayoutGroup : Component, ILayoutElement
{
    private readonly List<RectTransform> _items = [];
    private readonly LayoutSize[] _sizes = new LayoutSize[2];
    private readonly Action _sizeChanged;
    private Insets _padding;
    private Align _align;
    private bool _isMirrored;

    /// <summary>Makes a layout that still has to be added to an object.</summary>
    protected LayoutGroup() => _sizeChanged = MarkDirty;

    /// <summary>Room to keep free at the edges.</summary>
    public Insets Padding
    {
        get => _padding;
        set => Set(ref _padding, value);
    }

    /// <summary>Where the items lie when there is room left.</summary>
    public Align Align
    {
        get => _align;
        set => Set(ref _align, value);
    }

    /// <summary>Whether everything lies the other way round, as on a page that is read from right to left.</summary>
    public bool IsMirrored
    {
        get => _isMirrored;
        set => Set(ref _isMirrored, value);
    }

    /// <inheritdoc/>
    public int LayoutPriority => 0;

    /// <summary>The rectangle in which the items are placed.</summary>
    protected RectTransform Rect => SceneObject.Rect;

    /// <summary>The children that take part, in order.</summary>
    protected internal IReadOnlyList<RectTransform> Items => _items;

    /// <inheritdoc/>
    public virtual void Measure(Axis axis)
    {
    }

    /// <summary>Places the items in one direction; the layout's own size in it is settled. First across, then down.</summary>
    public abstract void Arrange(Axis axis);

    /// <inheritdoc/>
    public LayoutSize GetLayoutSize(Axis axis) => _sizes[(int)axis];

    /// <summary>The layout is worked out again before the next drawing.</summary>
    public void MarkDirty()
    {
        if (SceneObject is not null)
        {
            Layouts.MarkDirty(Transform);
        }
    }

    /// <summary>Gathers the items anew, if other children take part now; tells whether that was so.</summary>
    internal bool RefreshItems()
    {
        if (ItemsAreCurrent())
        {
            return false;
        }

        ForgetItems();
        var children = Transform.Children;
        for (var i = 0; i < children.Count; i++)
        {
            if (TakesPart(children[i]))
            {
                var item = (RectTransform)children[i];
                item.SizeChanged += _sizeChanged;
                _items.Add(item);
            }
        }

        return true;
    }

    /// <inheritdoc/>
    protected override void OnEnable()
    {
        Layouts.Current.Add(this);
        Rect.SizeChanged += _sizeChanged;
        MarkDirty();
    }

    /// <inheritdoc/>
    protected override void OnDisable()
    {
        Layouts.Current.Remove(this);
        Rect.SizeChanged -= _sizeChanged;
        ForgetItems();
        MarkDirty();
    }

    /// <summary>Sets what this layout asks of the layout around it.</summary>
    protected void Ask(Axis axis, LayoutSize size) => _sizes[(int)axis] = size;

    /// <summary>Padding on both sides together.</summary>
    protected float PaddingAlong(Axis axis) =>
        axis == Axis.Horizontal ? _padding.Left + _padding.Right : _padding.Top + _padding.Bottom;

    /// <summary>Distance from the left or upper edge at which a block of this size begins, by padding and alignment.</summary>
    protected float StartOf(float block, Axis axis)
    {
        var before = axis == Axis.Horizontal ? _padding.Left : _padding.Top;
        var left = Rect.Size[(int)axis] - PaddingAlong(axis) - block;
        return before + (left * _align.ShareBefore(axis));
    }

    /// <summary>Puts an item at a distance from the left or upper edge and, unless it keeps its own, gives it a size.</summary>
    protected void Place(RectTransform item, Axis axis, float position, float? size = null)
    {
        var along = (int)axis;
        var own = size ?? item.Size[along];
        if (_isMirrored && axis == Axis.Horizontal)
        {
            position = Rect.Size.X - position - own;
        }

        var edge = axis == Axis.Horizontal ? 0 : 1;
        item.AnchorMin = With(item.AnchorMin, along, edge);
        item.AnchorMax = With(item.AnchorMax, along, edge);
        item.SizeDelta = With(item.SizeDelta, along, own);
        var pivot = item.Pivot[along];
        item.AnchoredPosition = With(
            item.AnchoredPosition,
            along,
            axis == Axis.Horizontal ? position + (own * pivot) : -position - (own * (1 - pivot)));
    }

    /// <summary>Changes a setting, and marks the layout dirty if that made a difference.</summary>
    protected void Set<T>(ref T field, T value)
    {
        if (!EqualityComparer<T>.Default.Equals(field, value))
        {
            field = value;
            MarkDirty();
        }
    }

    private static Vector2 With(Vector2 vector, int part, float value)
    {
        vector[part] = value;
        return vector;
    }

    private static bool TakesPart(Transform child) =>
        child is RectTransform && child.SceneObject.IsActiveSelf && !LayoutElement.IgnoresLayouts(child);

    private bool ItemsAreCurrent()
    {
        var seen = 0;
        var children = Transform.Children;
        for (var i = 0; i < children.Count; i++)
        {
            if (TakesPart(children[i]) && (seen >= _items.Count || !ReferenceEquals(_items[seen++], children[i])))
            {
                return false;
            }
        }

        return seen == _items.Count;
    }

    private void ForgetItems()
    {
        foreach (var item in _items)
        {
            item.SizeChanged -= _sizeChanged;
        }

        _items.Clear();
    }
}
