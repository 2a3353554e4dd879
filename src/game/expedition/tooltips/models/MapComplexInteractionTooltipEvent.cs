namespace Game.Expedition.MapTooltips.UI;

public sealed class MapComplexInteractionTooltipEvent(string type) : Event(type)
{
    /// <summary>Somewhere on the map the player is about to see several things to give.</summary>
    public const string SHOW_ITEMS = "MapComplexInteractionTooltipEvent.SHOW_ITEMS";
}
