using Core.Items;
using Core.UI.Components;

namespace Game.FlyItems;

/// <summary>The place that counts an item, where its projectiles land.</summary>
public sealed class ItemAnchor : BaseComponentAnchor
{
    public required ItemReference ItemReference { get; init; }

    public override string Id => ItemReference.Guid;

    protected override void OnEnable() => AnchorManager.Register(this);

    protected override void OnDisable() => AnchorManager.Unregister(this);
}
