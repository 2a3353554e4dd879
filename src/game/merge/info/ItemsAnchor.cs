/*
 * Registers one MergeItemAnchor for each item from GetItems while the component is enabled, all at
 * its own Transform, and unregisters the same instances when it is disabled.
 */
using Core.Items;
using Core.UI.Components;

namespace Game.Merge;

/// <summary>Makes its object the target for several items.</summary>
public abstract class ItemsAnchor : Component
{
    private readonly List<MergeItemAnchor> _anchors = [];

    protected abstract IEnumerable<ItemReference> GetItems();

    protected override void OnEnable()
    {
        _anchors.AddRange(GetItems().Select(item => new MergeItemAnchor(item, Transform)));
        _anchors.ForEach(AnchorManager.Register);
    }

    protected override void OnDisable()
    {
        // Unregistering needs the list, so it is emptied only afterwards.
        _anchors.ForEach(AnchorManager.Unregister);
        _anchors.Clear();
    }
}
