/*
 * Compares two places by lifting the deeper one to the other's depth, then both in step until they
 * share a parent or are roots. A positive result means that a comes later.
 */
using Engine.Scenes;

namespace Engine.Ui;

/// <summary>Which of two objects comes later in the scenes' tree, and so lies on top.</summary>
internal static class TreeOrder
{
    public static int Compare(Transform a, Transform b)
    {
        var (depthA, depthB) = (DepthOf(a), DepthOf(b));
        var (upA, upB) = (Up(a, depthA - depthB), Up(b, depthB - depthA));
        // One is above the other, or both are the same, and the deeper one comes later: depths 1
        // and 3 give -1.
        if (ReferenceEquals(upA, upB))
        {
            return depthA.CompareTo(depthB);
        }

        while (!ReferenceEquals(upA.Parent, upB.Parent))
        {
            upA = upA.Parent!;
            upB = upB.Parent!;
        }

        // For roots of different scenes, the one in the persistent scene comes later; if neither
        // is in it, they count as equal.
        var isSameScene = ReferenceEquals(upA.SceneObject.Scene, upB.SceneObject.Scene);
        return isSameScene
            ? upA.SiblingIndex.CompareTo(upB.SiblingIndex)
            : IsPersistent(upA).CompareTo(IsPersistent(upB));
    }

    private static bool IsPersistent(Transform place) =>
        ReferenceEquals(place.SceneObject.Scene, LoadedScenes.Current.Persistent);

    private static int DepthOf(Transform place)
    {
        var depth = 0;
        for (var above = place.Parent; above is not null; above = above.Parent)
        {
            depth++;
        }

        return depth;
    }

    private static Transform Up(Transform place, int steps)
    {
        for (; steps > 0; steps--)
        {
            place = place.Parent!;
        }

        return place;
    }
}
