namespace Game.Crafting.Analytics;

/// <summary>What the player has done in a workshop's window.</summary>
public static class TransactionSource
{
    public const string CRAFT = "craft";
    public const string SPEED_UP = "speed_up";
}
