using System.Numerics;
using Engine.Drawing;

namespace Game.Expedition.Sorting;

/// <summary>
/// Puts something of the map between what lies behind it and what lies before it. What decides is a line along its foot:
/// whoever stands below that line on the screen stands before the thing.
/// </summary>
public sealed partial class SortingTarget : Component
{
    private const double RefreshInterval = 0.001;

    private double _nextRefresh = -1;
    private StageComponent? _renderer;

    /// <summary>What is drawn; without one, the object's own sprite or group.</summary>
    public StageComponent? Renderer
    {
        get => _renderer;
        init => _renderer = value;
    }

    /// <summary>Whether it can move while the game runs. All others are looked at only once.</summary>
    public bool Movable { get; init; }

    /// <summary>One end of the line, seen from the object's place.</summary>
    public Vector2 OffsetA { get; init; } = new(-0.5f, 0);

    /// <inheritdoc cref="OffsetA"/>
    public Vector2 OffsetB { get; init; } = new(0.5f, 0);

    /// <summary>What it covers, in its own coordinates, when that isn't what is drawn.</summary>
    public Bounds? LocalBounds { get; init; }

    /// <summary>What it covered when it was last measured.</summary>
    public Bounds Rect { get; private set; }

    public Vector2 PointA => Place + OffsetA;

    public Vector2 PointB => Place + OffsetB;

    public float SortingLineCenterHeight => (PointA.Y + PointB.Y) / 2;

    public SortingLayer SortingLayer => Renderer?.SortingLayer ?? SortingLayer.Default;

    /// <summary>Whether it has moved since the sorter looked at it.</summary>
    internal bool Changed
    {
        get => Transform.HasChanged;
        set => Transform.HasChanged = value;
    }

    /// <summary>Whether the walk through the dependencies has been here.</summary>
    internal bool InternalIsUsed { get; set; }

    /// <summary>Its place among the sorted ones, as long as nobody has moved any of them.</summary>
    internal int InternalSortIndex { get; set; }

    private Vector2 Place => Transform.ToWorld.Translation;

    public void SetSortingOrder(int order) => Renderer?.SortingOrder = order;

    /// <summary>Measures what it covers, once a frame if it can move.</summary>
    public void RefreshRect(bool force = false)
    {
        var now = Clock.Current.UnscaledTime;
        if (force || _nextRefresh <= now)
        {
            _nextRefresh = Movable ? now + RefreshInterval : double.PositiveInfinity;
            Rect = LocalBounds?.Transform(Transform.ToWorld)
                ?? Renderer?.WorldBounds
                ?? Bounds.FromCenter(Place, new Vector2(Transform.LocalScale.X, Transform.LocalScale.Y));
        }
    }

    protected override void OnCreate() => _renderer ??= SceneObject.Get<SortingGroup>() ?? SceneObject.Get<StageComponent>();

    protected override void OnEnable() => SortingSystem.Instance?.AddTarget(this);

    protected override void OnDisable() => SortingSystem.Instance?.RemoveTarget(this);
}
