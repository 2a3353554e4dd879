using System.Numerics;
using Engine.Scenes;

namespace Engine.Drawing;

/// <summary>
/// Draws its object and all below it as one, at one place between back and front. Within the group, members are sorted
/// among themselves.
/// </summary>
public sealed class SortingGroup : StageComponent, IHasAlpha
{
    private readonly RestingGroup? _resting;

    /// <summary>Fades the group as a whole: no part of it shines through another.</summary>
    public float Alpha { get; set; } = 1;

    /// <summary>
    /// Its sprites melt into one picture while none of them moves: for many that lie over each other, such as fog.
    /// </summary>
    public bool MeltsAtRest
    {
        get => _resting is not null;
        init => _resting = value ? new RestingGroup() : null;
    }

    internal DrawingOrder Members { get; } = new();

    /// <inheritdoc/>
    public override Bounds WorldBounds => Around(Transform) is { IsEmpty: false } area ? area : base.WorldBounds;

    /// <inheritdoc/>
    public override void Draw(Painter painter)
    {
        var layers = Camera.Main?.Layers ?? Layer.All;
        if (Alpha is > 0 and < 1)
        {
            painter.Enter(space: null, Matrix3x2.Identity);
            painter.PushLayer(WorldBounds, Alpha);
            Members.Draw(painter, layers);
            painter.PopClip();
        }
        else if (Alpha > 0 && _resting?.TryDraw(painter, Members, Transform.Space) != true)
        {
            Members.Draw(painter, layers);
        }
    }

    /// <inheritdoc/>
    protected override void OnDisable()
    {
        base.OnDisable();
        Stage.Current.RenumberTree();
    }

    private Bounds Around(Transform place)
    {
        var around = default(Bounds);
        var components = place.SceneObject.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is StageComponent { IsEnabled: true } shown and not SortingGroup)
            {
                around = Join(around, shown.WorldBounds);
            }
        }

        for (var i = 0; i < place.Children.Count; i++)
        {
            if (place.Children[i].SceneObject.IsActiveSelf)
            {
                around = Join(around, Around(place.Children[i]));
            }
        }

        return around;
    }

    private static Bounds Join(Bounds a, Bounds b) => a.IsEmpty ? b : b.IsEmpty ? a : a.Union(b);
}
