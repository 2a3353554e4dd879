/*
 * Ties an expedition location to its merge board and its completion rewards, with a flag, true by
 * default, that OnSeaMap filters by when it lists the expeditions of the sea map.
 */
using Core.Items;
using Engine.Assets;
using Game.Expedition;

namespace Game.Merge.Configs;

/// <summary>A location with a merge board.</summary>
public class MergeExpeditionConfig : ExpeditionConfig
{
    [Needed]
    private readonly MergeBoardConfig _mergeBoardConfig = null!;
    private readonly List<IPack> _completeReward = [];
    private readonly bool _isShowInMapSelection = true;

    public MergeBoardConfig MergeBoard => _mergeBoardConfig;

    public IReadOnlyList<IPack> CompleteReward => _completeReward;

    public bool IsShowInMapSelection => _isShowInMapSelection;
}
