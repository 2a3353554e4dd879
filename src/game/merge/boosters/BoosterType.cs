namespace Game.Boosters;

public enum BoosterType
{
    Invalid = 0,

    /// <summary>Cuts an item into two of the stage before.</summary>
    Scissors = 1,
}
