/*
 * Interleaves delimiters with the list's elements: after the orphans, elements take the even
 * places and delimiters the odd ones. Three elements stand at 0, 2 and 4, their delimiters at 1
 * and 3.
 */
using Engine.Assets;

namespace Core.UI.Components;

/// <summary>A list with something between its elements, such as a plus sign.</summary>
public sealed class DelimitedListView : ListView
{
    private readonly List<SceneObject> _delimiterInstances = [];

    /// <summary>The address of the template of what stands between.</summary>
    public string Delimiter { get; set; } = "";

    protected override async Flow PrepareInstances(int count)
    {
        // The base goes first because it counts the orphans, which must happen before any
        // delimiter becomes a child.
        await base.PrepareInstances(count);
        _delimiterInstances.ForEach(static delimiter => delimiter.SetActive(false));
        while (_delimiterInstances.Count < count - 1
            && await AssetStore.Current.Instantiate(Delimiter, Transform) is { } delimiter)
        {
            delimiter.SetActive(false);
            _delimiterInstances.Add(delimiter);
        }
    }

    protected override void ActivateInstance(SceneObject instance, int index, int count)
    {
        base.ActivateInstance(instance, 2 * index, count);
        // The last element gets no delimiter, nor does one whose delimiter could not be made.
        if (index < Math.Min(count - 1, _delimiterInstances.Count))
        {
            var delimiter = _delimiterInstances[index];
            delimiter.Transform.SiblingIndex = Orphans + (2 * index) + 1;
            delimiter.SetActive(true);
        }
    }
}
