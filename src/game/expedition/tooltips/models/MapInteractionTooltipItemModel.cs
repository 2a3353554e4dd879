using Core.Items;
using Core.UI;
using Game.Expedition.Entities;

namespace Game.Expedition.MapTooltips.UI;

/// <summary>One of several things that an object wants.</summary>
public interface IMapInteractionTooltipItemModel
{
    bool IsCollected { get; }

    /// <summary>Completed when it can be seen.</summary>
    FlowSource Initialize { get; }
}

/// <summary>An item to give.</summary>
/// <param name="tooltip">The bubble that it is in.</param>
/// <param name="pack">What is wanted.</param>
/// <param name="onTap">Gives it.</param>
/// <param name="itemFilled">Called when it has been given.</param>
public sealed class MapInteractionTooltipItemModel(
    MapComplexInteractionTooltipModel tooltip, IPack pack, Action<IPack> onTap, Action itemFilled)
    : UIModel(MapInteractionTooltipItem.Address), IMapInteractionTooltipItemModel
{
    public FlowSource Initialize { get; } = new();

    public IEntity Entity => tooltip.Entity;

    public IPack Pack { get; } = pack;

    public bool IsCollected => tooltip.IsCollected(Pack);

    public Action ItemFilled { get; } = itemFilled;

    public void OnTap() => onTap(Pack);
}
