using System.Numerics;

namespace Engine.Scenes;

/// <summary>
/// Place of a scene object among others: position, rotation and scale within its parent, and its children in order.
/// The picture is flat: x runs right, y up. Z is data that belongs to the position and never hides anything.
/// </summary>
public partial class Transform
{
    private readonly List<Transform> _children = [];
    private Vector3 _localPosition;
    private Vector3 _localEuler;
    private Vector3 _localScale = Vector3.One;
    private Space? _ownSpace;
    private Space? _space;
    private Matrix3x2 _toSpace = Matrix3x2.Identity;
    private bool _stale = true;

    internal Transform(SceneObject sceneObject) => SceneObject = sceneObject;

    /// <summary>The object whose place this is.</summary>
    public SceneObject SceneObject { get; }

    /// <summary>The transform within which this one lies; none at the root.</summary>
    public Transform? Parent { get; private set; }

    /// <summary>The transforms within this one; later ones are drawn on top.</summary>
    public IReadOnlyList<Transform> Children => _children;

    /// <summary>True once the object is destroyed.</summary>
    public bool IsDestroyed => SceneObject.IsDestroyed;

    /// <summary>Raised by every change of place, also of a parent's; whoever watches it puts it down.</summary>
    public bool HasChanged
    {
        get;
        set
        {
            field = value;
            if (!value)
            {
                // A parent tells only those of its changes whose place was worked out since the last one.
                _ = ToSpace;
            }
        }
    } = true;

    /// <summary>Place in the scenes' tree, counted from its top whenever the tree has changed.</summary>
    internal int TreeIndex { get; set; }

    /// <summary>Position within the parent.</summary>
    public virtual Vector3 LocalPosition
    {
        get => _localPosition;
        set
        {
            if (_localPosition != value)
            {
                _localPosition = value;
                Invalidate();
            }
        }
    }

    /// <summary>Rotation within the parent, in degrees from 0 up to 360 around each axis; positive z turns left.</summary>
    public Vector3 LocalEuler
    {
        get => _localEuler;
        set
        {
            var euler = new Vector3(Turn(value.X), Turn(value.Y), Turn(value.Z));
            if (_localEuler != euler)
            {
                _localEuler = euler;
                Invalidate();
            }
        }
    }

    /// <summary>Scale within the parent.</summary>
    public Vector3 LocalScale
    {
        get => _localScale;
        set
        {
            if (_localScale != value)
            {
                _localScale = value;
                Invalidate();
            }
        }
    }

    /// <summary>The space whose units this transform's roots are measured in; null for the world itself.</summary>
    public Space? Space => _space;

    /// <summary>From this transform's own coordinates to those of its <see cref="Space"/>.</summary>
    public Matrix3x2 ToSpace
    {
        get
        {
            if (_stale)
            {
                _toSpace = Parent is null || _ownSpace is not null ? LocalMatrix() : LocalMatrix() * Parent.ToSpace;
                _stale = false;
            }

            return _toSpace;
        }
    }

    /// <summary>From this transform's own coordinates to the world's.</summary>
    public Matrix3x2 ToWorld => _space is null ? ToSpace : ToSpace * _space.ToWorld;

    /// <summary>Measures this transform and all within it in units of their own, as a canvas does.</summary>
    internal void SetSpace(Space? space)
    {
        _ownSpace = space;
        AdoptSpace();
        Invalidate();
    }

    /// <summary>Something that this transform's matrix depends on has changed.</summary>
    protected internal virtual void Invalidate()
    {
        HasChanged = true;
        if (_stale)
        {
            return;
        }

        _stale = true;
        foreach (var child in _children)
        {
            child.Invalidate();
        }
    }

    private static float Turn(float degrees)
    {
        var turned = degrees % 360f;
        return turned < 0 ? turned + 360f : turned;
    }

    // Turned around x or y, a flat picture only looks narrower, and mirrored from 90 degrees on.
    private Matrix3x2 LocalMatrix()
    {
        var position = LocalPosition;
        var scaleX = _localScale.X * Cosine(_localEuler.Y);
        var scaleY = _localScale.Y * Cosine(_localEuler.X);
        if (_localEuler.Z == 0)
        {
            return new Matrix3x2(scaleX, 0, 0, scaleY, position.X, position.Y);
        }

        var (sin, cos) = MathF.SinCos(_localEuler.Z * (MathF.PI / 180f));
        return new Matrix3x2(scaleX * cos, scaleX * sin, -scaleY * sin, scaleY * cos, position.X, position.Y);
    }

    private static float Cosine(float degrees) => degrees == 0 ? 1 : MathF.Cos(degrees * (MathF.PI / 180f));

    private void AdoptSpace()
    {
        _space = _ownSpace ?? Parent?._space;
        foreach (var child in _children)
        {
            child.AdoptSpace();
        }
    }
}
