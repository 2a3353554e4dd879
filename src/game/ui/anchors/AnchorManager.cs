/*
 * Keeps a static table from each name to a linked list of its anchors, the newest last. Register
 * adds an anchor at the end and leaves a Place in its Node; Unregister uses that to take it out
 * without searching. A list is dropped once it is empty, and HasAnchor relies on that when it
 * looks only for the name.
 */
using System.Diagnostics.CodeAnalysis;
using Core.GameState;

namespace Core.UI.Components;

/// <summary>Finds anchors by name. Of several with one name, the one that came last counts, until it leaves.</summary>
public sealed class AnchorManager : IGameStateContainer
{
    public const string DEFAULT = "default";

    private static readonly Dictionary<string, LinkedList<IAnchor>> s_anchors = [];

    /// <summary>Puts an anchor under its present name, and under no other.</summary>
    public static void Register(IAnchor? anchor)
    {
        if (anchor is null)
        {
            return;
        }

        // Runs before the name is checked, so an anchor whose name has become empty still leaves
        // its old list, and one registered twice moves to the end.
        Unregister(anchor);
        if (string.IsNullOrEmpty(anchor.Id))
        {
            Log.Error($"Anchor {NameOf(anchor)} has invalid id!");
            return;
        }

        if (!s_anchors.TryGetValue(anchor.Id, out var anchors))
        {
            s_anchors.Add(anchor.Id, anchors = []);
        }

        // Keeps the name as it is now, because the anchor's Id may differ when it is unregistered.
        anchor.Node = new Place(anchor.Id, anchors.AddLast(anchor));
    }

    public static void Unregister(IAnchor? anchor)
    {
        if (anchor?.Node is not Place place)
        {
            return;
        }

        anchor.Node = null;
        if (place.Entry.Value != anchor)
        {
            Log.Error($"Invalid node of anchor {NameOf(anchor)} ({place.Id})!");
            Purge(anchor);
        }

        // The list is null once the entry has been removed or the lists cleared, and then nothing
        // is left to do.
        if (place.Entry.List is { } anchors)
        {
            anchors.Remove(place.Entry);
            ForgetIfEmpty(place.Id);
        }
    }

    public static bool HasAnchor(string? id) => !string.IsNullOrEmpty(id) && s_anchors.ContainsKey(id);

    public static IAnchor? GetAnchor(string? id) =>
        !string.IsNullOrEmpty(id) && s_anchors.TryGetValue(id, out var anchors) ? anchors.Last?.Value : null;

    public static bool TryGetAnchor(string? id, [NotNullWhen(true)] out IAnchor? anchor) => TryGetAnchor<IAnchor>(id, out anchor);

    /// <summary>Fails when the anchor is of another kind.</summary>
    public static bool TryGetAnchor<T>(string? id, [NotNullWhen(true)] out T? anchor)
        where T : class, IAnchor
    {
        // A hard cast: an anchor of another type throws instead of giving false.
        anchor = (T?)GetAnchor(id);
        return anchor is not null;
    }

    /// <summary>Forgets all anchors; those that stay can register anew.</summary>
    public void Clear()
    {
        foreach (var anchors in s_anchors.Values)
        {
            // Detaches the entries, so a later Unregister finds no list and touches nothing
            // registered since.
            anchors.Clear();
        }

        s_anchors.Clear();
    }

    private static string NameOf(IAnchor anchor) => (anchor as Component)?.SceneObject.Name ?? "Unknown";

    private static void Purge(IAnchor anchor)
    {
        // Loops over a copy, since ForgetIfEmpty takes names out of the table.
        foreach (var (id, anchors) in s_anchors.ToArray())
        {
            while (anchors.Remove(anchor))
            {
            }

            ForgetIfEmpty(id);
        }
    }

    private static void ForgetIfEmpty(string id)
    {
        if (s_anchors.TryGetValue(id, out var anchors) && anchors.Count == 0)
        {
            s_anchors.Remove(id);
        }
    }

    private sealed record Place(string Id, LinkedListNode<IAnchor> Entry);
}
