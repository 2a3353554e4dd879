using Engine.Scenes;

namespace Engine.Drawing;

/// <summary>
/// Draws its object and all below it as one, at one place between back and front. Within the group, members are sorted
/// among themselves.
/// </summary>
public sealed class SortingGroup : StageComponent
{
    internal DrawingOrder Members { get; } = new();

    /// <inheritdoc/>
    public override Bounds WorldBounds => Around(Transform) is { IsEmpty: false } area ? area : base.WorldBounds;

    /// <inheritdoc/>
    public override void Draw(Painter painter) => Members.Draw(painter, Camera.Main?.Layers ?? Layer.All);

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
