/*
 * Carries a pack that can change while the bubble is open: assigning Pack and calling UpdatePack
 * both store it first, then raise PackUpdated, even for an equal pack.
 */
using Core.Items;

namespace Game.Expedition.MapTooltips;

/// <summary>A bubble that shows an item and its amount.</summary>
public abstract class BaseMapItemTooltipModel(ConsumablePack pack, string templateKey, Func<Flow>? tapCallback)
    : MapTooltipModel(templateKey, tapCallback)
{
    private ConsumablePack _pack = pack;

    public event Action? PackUpdated;

    public ConsumablePack Pack
    {
        get => _pack;
        set => UpdatePack(value);
    }

    public void UpdatePack(ConsumablePack pack)
    {
        _pack = pack;
        PackUpdated?.Invoke();
    }
}
