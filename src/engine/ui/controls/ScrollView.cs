using System.Numerics;
using Engine.Scenes;

namespace Engine.Ui;

/// <summary>Moves content that is larger than the view in which it is shown, by dragging, by the wheel or by code.</summary>
public sealed class ScrollView : Component, ILateUpdate, IPointerEnter, IBeginDrag, IDrag, IEndDrag, IPointerWheel
{
    private const float WheelStep = 160;

    private readonly ScrollAxis _x = new(Axis.Horizontal);
    private readonly ScrollAxis _y = new(Axis.Vertical);
    private RectTransform? _viewport;
    private RectTransform? _content;
    private Vector2 _dragStart;
    private Vector2 _contentStart;
    private bool _isDragging;
    private (Vector2 Position, Vector2 ContentSize, Vector2 ViewSize) _seen;

    /// <summary>Raised with the new <see cref="NormalizedPosition"/> in every frame in which it, or a size, has changed.</summary>
    public event Action<Vector2>? Changed;

    /// <summary>The window through which the content is seen; the object's own rectangle unless set.</summary>
    public RectTransform Viewport
    {
        get => _viewport ?? SceneObject.Rect;
        set => _viewport = value;
    }

    /// <summary>What moves: a direct child of the viewport.</summary>
    public RectTransform? Content
    {
        get => _content is { IsDestroyed: false } ? _content : null;
        set => _content = value;
    }

    /// <summary>Whether it scrolls sideways.</summary>
    public bool IsHorizontal { get; set; }

    /// <summary>Whether it scrolls up and down.</summary>
    public bool IsVertical { get; set; } = true;

    /// <summary>What happens at the ends.</summary>
    public ScrollLimit Limit { get; set; }

    /// <summary>Speed of the content in units a second.</summary>
    public Vector2 Velocity => new(_x.Velocity, _y.Velocity);

    /// <summary>How far it is scrolled: x from 0, left, to 1, right; y from 0, bottom, to 1, top.</summary>
    public Vector2 NormalizedPosition
    {
        get => Content is { } content ? new(_x.Normalized(content, Viewport), _y.Normalized(content, Viewport)) : new(0, 1);
        set
        {
            if (Content is { } content)
            {
                StopMovement();
                content.AnchoredPosition += new Vector2(
                    _x.WayTo(value.X, content, Viewport),
                    _y.WayTo(value.Y, content, Viewport));
            }
        }
    }

    /// <summary>Ends coasting and springing back where the content is now.</summary>
    public void StopMovement()
    {
        _x.Velocity = 0;
        _y.Velocity = 0;
    }

    /// <summary>The position at which an element of the content lies in the middle of the view, as far as the ends allow.</summary>
    public Vector2 PositionThatCenters(RectTransform element)
    {
        if (Content is not { } content || !Matrix3x2.Invert(Viewport.ToSpace, out var toView))
        {
            return NormalizedPosition;
        }

        var way = Viewport.Rect.Center - Vector2.Transform(element.Rect.Center, element.ToSpace * toView);
        return new Vector2(
            IsHorizontal ? _x.NormalizedAfter(way.X, content, Viewport) : NormalizedPosition.X,
            IsVertical ? _y.NormalizedAfter(way.Y, content, Viewport) : NormalizedPosition.Y);
    }

    /// <summary>A finger on the content stops it.</summary>
    public void OnPointerEnter(PointerEvent pointer) => StopMovement();

    /// <inheritdoc/>
    public void OnBeginDrag(PointerEvent pointer)
    {
        if (Content is { } content)
        {
            _isDragging = true;
            _dragStart = pointer.PositionIn(Viewport);
            _contentStart = content.AnchoredPosition;
        }
    }

    /// <inheritdoc/>
    public void OnDrag(PointerEvent pointer)
    {
        if (!_isDragging || Content is not { } content)
        {
            return;
        }

        var wanted = _contentStart + pointer.PositionIn(Viewport) - _dragStart;
        var way = wanted - content.AnchoredPosition;
        content.AnchoredPosition += new Vector2(
            IsHorizontal ? _x.Pull(way.X, content, Viewport, Limit) : 0,
            IsVertical ? _y.Pull(way.Y, content, Viewport, Limit) : 0);
    }

    /// <inheritdoc/>
    public void OnEndDrag(PointerEvent pointer) => _isDragging = false;

    /// <inheritdoc/>
    public void OnPointerWheel(float steps)
    {
        if (Content is not { } content)
        {
            return;
        }

        StopMovement();
        var way = -steps * WheelStep;
        content.AnchoredPosition += IsVertical
            ? new Vector2(0, _y.Pull(way, content, Viewport, ScrollLimit.Clamped))
            : new Vector2(IsHorizontal ? _x.Pull(-way, content, Viewport, ScrollLimit.Clamped) : 0, 0);
    }

    /// <inheritdoc/>
    public void LateUpdate()
    {
        if (Content is not { } content)
        {
            return;
        }

        var step = Clock.Current.UnscaledDelta;
        var before = content.AnchoredPosition;
        content.AnchoredPosition += new Vector2(
            IsHorizontal ? _x.Coast(step, _isDragging, content, Viewport, Limit) : 0,
            IsVertical ? _y.Coast(step, _isDragging, content, Viewport, Limit) : 0);

        var now = (content.AnchoredPosition, content.Size, Viewport.Size);
        if (now != _seen)
        {
            _seen = now;
            Changed?.Invoke(NormalizedPosition);
        }
    }

    /// <inheritdoc/>
    protected override void OnDisable()
    {
        _isDragging = false;
        StopMovement();
    }
}
