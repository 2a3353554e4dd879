namespace Game.Characters3D.Navigation;

/// <summary>How somebody walks.</summary>
public enum NavigationMoveType
{
    /// <summary>From cell to cell.</summary>
    ByTiles,

    /// <summary>Straight on to wherever the way is clear.</summary>
    Directionally,
}
