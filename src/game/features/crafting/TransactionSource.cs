namespace Game.Crafting;

/// <summary>Where a product was taken that lay ready on the map.</summary>
public static class TransactionSource
{
    public const string CRAFT_RESULT = "craft_result";
}
