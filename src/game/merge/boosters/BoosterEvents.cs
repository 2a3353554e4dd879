/*
 * Events about boosters, each carrying the item concerned and a string type that listeners match
 * on.
 */
using Core.Items;

namespace Game.Boosters.Events;

/// <summary>Something has happened with a booster that the player owns.</summary>
public sealed class BoosterItemEvent(string type, ItemReference item) : Event(type)
{
    /// <summary>
    /// Sent by BoostersController once it has applied the change of -1 to the stock.
    /// </summary>
    public const string REDUCED = "BoosterItemEvent.REDUCED";
    public const string USED = "BoosterItemEvent.USED";
    public const string APPLY_SUCCESS = "BoosterItemEvent.APPLY_SUCCESS";

    public ItemReference Item { get; } = item;
}

/// <summary>
/// Sent by BoostersItemProvider when a gain makes UnlockBooster return true.
/// </summary>
public sealed class BoostersEvent(string type, ItemReference item) : Event(type)
{
    public const string UNLOCKED = "BoostersEvent.UNLOCKED";

    public ItemReference Item { get; } = item;
}

public sealed class BoosterWidgetEvent(string type, ItemReference item) : Event(type)
{
    public const string CLICKED = "BoosterWidgetEvent.CLICKED";

    public ItemReference Item { get; } = item;
}
