using Core.Items;
using Game.Expedition.Entities;
using Game.Expedition.MapTooltips.UI;

namespace Game.Expedition.MapTooltips;

/// <summary>The object can be used for nothing.</summary>
public sealed class MapFreeTooltipModel(Func<Flow>? tapCallback) : MapTooltipModel(Address, tapCallback)
{
    public const string Address = "Assets/GameAssets/UI/MapTooltips/Free";
}

/// <summary>An order can be fulfilled.</summary>
public sealed class MapOrderTooltipModel(Func<Flow>? tapCallback) : MapTooltipModel(Address, tapCallback)
{
    public const string Address = "Assets/GameAssets/UI/MapTooltips/Order";
}

/// <summary>Work has come to its end, and the player may see the result.</summary>
public sealed class ProcessFinishedTooltipModel(Func<Flow>? tapCallback) : MapTooltipModel(Address, tapCallback)
{
    public const string Address = "Assets/GameAssets/UI/MapTooltips/ProcessFinished";
}

/// <summary>Something is kept in the object.</summary>
public sealed class StorageMapTooltipModel(Func<Flow>? tapCallback) : MapTooltipModel(Address, tapCallback)
{
    public const string Address = "Assets/GameAssets/UI/MapTooltips/Storage";
}

/// <summary>The player can pick something up.</summary>
public sealed class PickTooltipModel(ConsumablePack pack, Func<Flow>? tapCallback)
    : BaseMapItemTooltipModel(pack, Address, tapCallback)
{
    public const string Address = "Assets/GameAssets/UI/MapTooltips/Pick";
}

/// <summary>What the object gives, however much that is.</summary>
public sealed class LootItemIconTooltipModel(ConsumablePack pack, Func<Flow>? tapCallback)
    : BaseMapItemTooltipModel(pack, Address, tapCallback)
{
    public const string Address = "Assets/GameAssets/UI/MapTooltips/LootItemIcon";
}

/// <summary>What the work costs in energy, or in whatever else isn't found on a board.</summary>
public sealed class MapEnergyTooltipModel(ConsumablePack pack, Func<Flow>? tapCallback)
    : BaseMapItemTooltipModel(pack, Address, tapCallback)
{
    public const string Address = "Assets/GameAssets/UI/MapTooltips/Energy";
}

/// <summary>The one thing that the object wants.</summary>
public sealed class MapItemTooltipModel(ConsumablePack pack, Func<Flow>? tapCallback, IEntity entity)
    : BaseMapItemTooltipModel(pack, Address, tapCallback), IInteractionRewardModel
{
    public const string Address = "Assets/GameAssets/UI/MapTooltips/Item";

    public IEntity Entity { get; } = entity;

    public bool DoubleTapEnabled { get; set; } = true;

    public override bool HandleDoubleTap => DoubleTapEnabled;
}
