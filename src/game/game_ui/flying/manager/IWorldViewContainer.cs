namespace Game.UI.UIFlyManager;

/// <summary>Has a place for what flies over the map.</summary>
public interface IWorldViewContainer
{
    Transform Container { get; }
}
