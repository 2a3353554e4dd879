using Core.Common.Collections;
using Engine.Assets;

namespace Core.Items;

/// <summary>How an item refills by itself.</summary>
public sealed class RechargeableConfig
{
    [Needed]
    private readonly ItemReference _item = ItemReference.None;
    [RangeLimit(1)]
    private readonly int _interval = 1;
    [RangeLimit(1)]
    private readonly int _maximum;

    public ItemReference Item => _item;

    /// <summary>Seconds that one piece takes.</summary>
    public int Interval => _interval;

    /// <summary>The amount from which on nothing is added.</summary>
    public int Maximum => _maximum;
}
