using Core.Common.Components;
using Core.UI;
using Engine.Drawing;
using Game.Expedition.Search.Model;
using Game.Expedition.Search.Strategy;
using Game.Search;
using Game.Tags;

namespace Game.Expedition.MapTooltips.UI;

/// <summary>Objects that must stand on the map.</summary>
/// <param name="tooltip">The bubble that it is in.</param>
/// <param name="target">Which objects count.</param>
/// <param name="source">Where the player can get some.</param>
/// <param name="requiredCount">How many are wanted.</param>
/// <param name="icon">What they look like.</param>
public sealed class MapInteractionTooltipEntityItemModel(
    MapComplexInteractionTooltipModel tooltip,
    ITagSelector target,
    ITagSelector source,
    int requiredCount,
    AssetReference<Picture> icon) : UIModel(MapInteractionTooltipEntityItem.Address), IMapInteractionTooltipItemModel
{
    public FlowSource Initialize { get; } = new();

    public int RequiredCount { get; } = requiredCount;

    public AssetReference<Picture> Icon { get; } = icon;

    public int Count => Context.Model!.Map!.GetEntities(target, isReachable: false).Count();

    public bool IsCollected => Count >= RequiredCount;

    [Inject]
    private IExpeditionContext Context { get; set; } = null!;

    [Inject]
    private SearchService SearchService { get; set; } = null!;

    [Inject]
    private MapTooltipController MapTooltipController { get; set; } = null!;

    public void OnTap()
    {
        MapTooltipController.ResetTooltip(tooltip.Entity);
        if (!IsCollected)
        {
            SearchService.Search<SearchEntityByTagSelectorStrategy>(new TagSelectorSearchModel(source));
        }
    }
}
