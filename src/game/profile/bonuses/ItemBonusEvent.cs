namespace Core.Items.Unverified;

/// <summary>A bonus of an item has begun or ended.</summary>
public sealed class ItemBonusEvent(ItemReference reference) : Event(CHANGE)
{
    public const string CHANGE = "ItemBonusEvent.CHANGE";

    public ItemReference Reference { get; } = reference;
}
