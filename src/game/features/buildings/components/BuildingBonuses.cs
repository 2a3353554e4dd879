/*
 * Holds the lasting bonuses of a blueprint as steps, one GradeBonus per level, and can add them up
 * for display. Each step has items that name a reference, a type and an amount. Two items belong
 * together when both reference and type agree; Sum and Merge rely on that test.
 */
using System.Diagnostics.CodeAnalysis;
using Core.Items;
using Engine.Assets;
using Game.TamselECS;

namespace Game.Meta.Buildings;

/// <summary>What a building adds to the player's items for good; for each level from 0.</summary>
public sealed class BuildingBonuses : IComponent
{
    public IReadOnlyList<GradeBonus> Bonuses { get; init; } = [];

    /// <summary>All that it has added when it has reached a level, each kind once.</summary>
    public List<GradeBonusItem> Sum(int level)
    {
        var sum = new List<GradeBonusItem>();
        foreach (var item in Bonuses.Take(level + 1).SelectMany(bonus => bonus.Items))
        {
            if (sum.Find(item.IsLike) is { } present)
            {
                present.MergeWith(item);
            }
            else
            {
                // The copy matters: MergeWith changes its object in place, and without Clone it
                // would raise the amounts in the blueprint with each call.
                sum.Add(item.Clone());
            }
        }

        return sum;
    }
}

public sealed class GradeBonus
{
    public IReadOnlyList<GradeBonusItem> Items { get; init; } = [];
}

public enum GradeBonusItemType
{
    /// <summary>More of the item fits in.</summary>
    Capacity = 0,

    /// <summary>The item comes back sooner.</summary>
    Interval = 1,
}

public sealed class GradeBonusItem : IPack
{
    [Needed]
    private readonly ItemReference _itemReference = ItemReference.None;
    private readonly GradeBonusItemType _type;
    /// <summary>
    /// Not readonly, because MergeWith adds to it.
    /// </summary>
    private int _amount;

    private GradeBonusItem()
    {
    }

    private GradeBonusItem(ItemReference itemReference, int amount, GradeBonusItemType type) =>
        (_itemReference, _amount, _type) = (itemReference, amount, type);

    public ItemReference Reference => _itemReference;

    public int Amount => _amount;

    public GradeBonusItemType Type => _type;

    public bool Empty => Amount == 0;

    public bool IsLike(GradeBonusItem other) => Reference == other.Reference && Type == other.Type;

    public GradeBonusItem Clone() => new(Reference, Amount, Type);

    public void MergeWith(GradeBonusItem other) => _amount += other.Amount;

    /// <summary>
    /// Unlike MergeWith it leaves both items as they were and returns a new one. A null, another
    /// kind of pack or an unlike item gives false and a null result.
    /// </summary>
    public bool Merge(IPack? other, [NotNullWhen(true)] out IPack? result)
    {
        result = other is GradeBonusItem bonus && IsLike(bonus) ? new GradeBonusItem(Reference, Amount + bonus.Amount, Type) : null;
        return result is not null;
    }
}
