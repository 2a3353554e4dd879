namespace Core.Purchasing.Runtime;

/// <summary>Where and how the player came to buy something.</summary>
public sealed class PurchaseStatistic
{
    /// <summary>The game state.</summary>
    public string? Screen { get; set; }

    public string? Campaign { get; set; }

    /// <summary>One of <see cref="PurchaseCategory"/>.</summary>
    public string? Category { get; set; }

    /// <summary>What kind of tile was tapped.</summary>
    public string? Type { get; set; }

    public string? Item { get; set; }

    /// <summary>Which choice of tiles the player saw.</summary>
    public string? Segment { get; set; }

    /// <summary>The tile's place among them, from 1.</summary>
    public int Position { get; set; }

    public string? Tab { get; set; }

    /// <summary>From where the player came to the shop.</summary>
    public string? Source { get; set; }

    public bool BankExpanded { get; set; }
}

public static class PurchaseCategory
{
    public const string TEST = "test";

    /// <summary>Delivered while nobody was waiting for it.</summary>
    public const string INVENTORY = "inventory";

    public const string BANK = "bank";
    public const string OFFER = "offer";
}
