using System.Numerics;
using Core.Common.Scopes;
using Core.UI;
using Engine.Drawing;
using Engine.Ui;

namespace Game.Location.Input;

/// <summary>Which shapes a tap can hit.</summary>
public readonly record struct ContactFilter(Layer Layers, bool WithTriggers = false);

/// <summary>Finds what lies under a point, the nearest to the player first.</summary>
public static class RaycastUtility
{
    private static readonly ContactFilter s_defaultContactFilter = new(Layer.Default);

    /// <summary>
    /// Objects of the map whose shapes contain the point. Of several sorting layers the lowest comes first: it belongs to
    /// things, and what lies above them is there to be looked at.
    /// </summary>
    public static IEnumerable<SceneObject> GetWorldObjects(Vector3 worldPosition, ContactFilter? filter = null)
    {
        var (layers, withTriggers) = filter ?? s_defaultContactFilter;
        using var shapeScope = ListScope<Shape>.Create(out var shapes);
        using var hitScope = ListScope<Intersection>.Create(out var hits);
        PointQuery.FindAll(new Vector2(worldPosition.X, worldPosition.Y), layers, shapes, withTriggers);
        foreach (var shape in shapes)
        {
            hits.Add(new Intersection(shape.SceneObject, hits.Count));
        }

        hits.Sort();
        foreach (var hit in hits)
        {
            yield return hit.SceneObject;
        }
    }

    public static IEnumerable<T> GetComponents<T>(IEnumerable<SceneObject> hits)
        where T : class => hits.Select(hit => hit.Get<T>()).OfType<T>();

    /// <summary>Elements of the canvas under a pixel of the screen.</summary>
    public static IEnumerable<SceneObject> GetUIObjects(Vector2 screenPosition)
    {
        using var scope = ListScope<Graphic>.Create(out var graphics);
        Canvases.Current.FindAllAt(screenPosition, graphics);
        foreach (var graphic in graphics)
        {
            yield return graphic.SceneObject;
        }
    }

    /// <summary>Whether the canvas is hit at all, and whether that is a part of a view.</summary>
    public static (bool Hit, bool IsComponent) TryGetUI(Vector2 screenPosition, out UIComponent? component)
    {
        var hit = Canvases.Current.FindAt(screenPosition)?.SceneObject;
        component = hit?.GetInParents<UIComponent>();
        return (hit is not null, component is not null);
    }

    private readonly struct Intersection : IComparable<Intersection>
    {
        private readonly int _index;
        private readonly int _sortingLayer = int.MaxValue;
        private readonly int _sortingOrder = int.MaxValue;

        public Intersection(SceneObject sceneObject, int index)
        {
            (SceneObject, _index) = (sceneObject, index);
            if (sceneObject.Get<StageComponent>() is { } shown)
            {
                (_sortingLayer, _sortingOrder) = ((int)shown.SortingLayer, shown.SortingOrder);
            }
        }

        public SceneObject SceneObject { get; }

        public int CompareTo(Intersection other) =>
            _sortingLayer != other._sortingLayer ? _sortingLayer.CompareTo(other._sortingLayer)
            : _sortingOrder != other._sortingOrder ? other._sortingOrder.CompareTo(_sortingOrder)
            : other._index.CompareTo(_index);
    }
}
