namespace Game.Expedition.UI;

/// <summary>Something over which a tooltip can hang. Targets are compared by identity.</summary>
public interface IMapTooltipTarget;
