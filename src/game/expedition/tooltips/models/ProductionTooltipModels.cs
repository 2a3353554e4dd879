using Core.Items;

namespace Game.Expedition.MapTooltips.UI;

/// <summary>Something is being made.</summary>
/// <param name="pack">What will be there.</param>
/// <param name="timeout">When it is done, in Unix seconds.</param>
public sealed class MapProductionTooltipModel(ConsumablePack pack, long timeout) : BaseMapItemTooltipModel(pack, Address, null)
{
    public const string Address = "Assets/GameAssets/UI/MapTooltips/Production";

    public long Timeout { get; } = timeout;

    public override bool HandleDoubleTap => false;
}

/// <summary>Something has been made. There may be more of it before the player takes it.</summary>
public sealed class MapProductionTooltipReadyModel(ConsumablePack pack, Func<Flow>? tapCallback)
    : BaseMapItemTooltipModel(pack, Address, tapCallback)
{
    public const string Address = "Assets/GameAssets/UI/MapTooltips/ProductionReady";

    public override bool HandleDoubleTap => false;
}

/// <summary>What a plant gives, now or when it has grown.</summary>
public sealed class HarvestableTooltipModel(string templateKey, IReadOnlyList<ItemReference> items, Func<Flow>? tapCallback)
    : MapTooltipModel(templateKey, tapCallback)
{
    public const string ReadyAddress = "Assets/GameAssets/UI/MapTooltips/HarvestReady";
    public const string GeneratingAddress = "Assets/GameAssets/UI/MapTooltips/HarvestGrowing";

    public IReadOnlyList<ItemReference> Items { get; } = items;

    /// <summary>When it has grown, in Unix seconds.</summary>
    public long Timestamp { get; private init; }

    public static HarvestableTooltipModel CreateReady(IReadOnlyList<ItemReference> items, Func<Flow>? tapCallback) =>
        new(ReadyAddress, items, tapCallback);

    public static HarvestableTooltipModel CreateGenerating(
        IReadOnlyList<ItemReference> items, long timestamp, Func<Flow>? tapCallback = null) =>
        new(GeneratingAddress, items, tapCallback) { Timestamp = timestamp };
}
