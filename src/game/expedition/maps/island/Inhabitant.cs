/*
 * Puts a figure on the first point of its way, which therefore needs at least one, and gives it a
 * Stroll along all the points.
 */
using System.Numerics;
using Engine.Motion;

namespace Game.Expedition.Maps;

/// <summary>Somebody who lives on an island and takes walks.</summary>
internal sealed class Inhabitant
{
    private readonly SkeletonData _skeleton = null!;
    private readonly string _pictures = "";
    private readonly List<Vector2> _way = [];

    public void PutOn(SceneObject island)
    {
        var way = _way.ConvertAll(Place.Of);
        // The name is what follows the last slash; without one, LastIndexOf gives -1 and the whole
        // string is taken.
        var figure = Figure.Create(_pictures[(_pictures.LastIndexOf('/') + 1)..], _pictures, _skeleton).SceneObject;
        Place.Put(figure, island, way[0]);
        figure.Add(new Stroll { Way = way });
    }
}
