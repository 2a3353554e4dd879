namespace Game.Map.MapSelection;

/// <summary>A task for which the player has just asked the way over the sea.</summary>
public interface IWorldMapHint
{
    bool HintIsActive { get; }
}
