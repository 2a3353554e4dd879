using Engine.Drawing;

namespace Game.Map.MapSelection;

/// <summary>A task that leads over the sea.</summary>
public interface IWorldMapHint
{
    /// <summary>The island to sail to.</summary>
    string LocationId { get; }

    /// <summary>What the quest's card shows.</summary>
    Picture? Icon { get; }

    /// <summary>Whether the player has just asked for the way.</summary>
    bool HintIsActive { get; }
}
