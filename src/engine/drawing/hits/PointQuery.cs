using System.Numerics;
using Engine.Scenes;

namespace Engine.Drawing;

/// <summary>Finds what lies at a point of the map.</summary>
public static class PointQuery
{
    /// <summary>
    /// Adds every active shape of these layers that contains the point to the list, in the order of the scenes' tree.
    /// </summary>
    public static void FindAll(Vector2 world, Layer layers, ICollection<Shape> found, bool withTriggers = false)
    {
        var scenes = LoadedScenes.Current;
        FindAll(scenes.Active.Roots, world, layers, found, withTriggers);
        FindAll(scenes.Persistent.Roots, world, layers, found, withTriggers);
    }

    private static void FindAll(
        IReadOnlyList<Transform> places, Vector2 world, Layer layers, ICollection<Shape> found, bool withTriggers)
    {
        for (var i = 0; i < places.Count; i++)
        {
            var place = places[i].SceneObject;
            if (!place.IsActive)
            {
                continue;
            }

            if ((place.Layer & layers) != 0)
            {
                foreach (var component in place.Components)
                {
                    if (component is Shape { IsEnabled: true } shape
                        && (withTriggers || !shape.IsTrigger)
                        && shape.Contains(world))
                    {
                        found.Add(shape);
                    }
                }
            }

            FindAll(places[i].Children, world, layers, found, withTriggers);
        }
    }
}
