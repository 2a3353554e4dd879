using System.Collections;
using System.Numerics;

namespace Game.Expedition.Advisor;

/// <summary>Where some elements are now, for a hand that goes on when the window changes.</summary>
public sealed class PlacesOf(IReadOnlyList<Transform> elements) : IReadOnlyList<Vector3>
{
    public IReadOnlyList<Transform> Elements => elements;

    public int Count => elements.Count;

    public Vector3 this[int index] => elements[index].Position;

    public IEnumerator<Vector3> GetEnumerator() => elements.Select(element => element.Position).GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
