using Core.Items;
using Core.Localization;
using Engine.Assets;

namespace Game.Merge.Configs;

/// <summary>Items that become each other: two of one stage make one of the next.</summary>
public class MergeChainConfig : ConfigAsset
{
    [LocalizationKey]
    private readonly string _title = "";
    [Needed]
    private readonly List<MergeStage> _stages = [];
    private readonly bool _dummy;

    /// <summary>The localization key of the name.</summary>
    public string Title => _title;

    /// <summary>The lowest stage first.</summary>
    public IReadOnlyList<MergeStage> Stages => _stages;

    /// <summary>Whether players aren't told of it as a chain.</summary>
    public bool IsDummy => _dummy;

    public bool ContainsItem(ItemReference item) => GetIndex(item) >= 0;

    /// <summary>The stage of an item, counted from 0; -1 when it is none of the chain's.</summary>
    public int GetIndex(ItemReference item)
    {
        for (var i = 0; i < _stages.Count; i++)
        {
            if (_stages[i].Item.Equals(item))
            {
                return i;
            }
        }

        return -1;
    }
}

/// <summary>A chain whose items the player uses up for something else.</summary>
public sealed class MergeBonusChainConfig : MergeChainConfig
{
    [Needed]
    private readonly ItemReference _bonusItem = ItemReference.None;

    /// <summary>What using one up gives.</summary>
    public ItemReference BonusItem => _bonusItem;
}
