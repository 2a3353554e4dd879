namespace Game.OrderBoard;

/// <summary>How an order was served.</summary>
public static class OrderCompleteMethodType
{
    public const string GiveMethod = "give";

    /// <summary>Some of it was bought.</summary>
    public const string PayMethod = "pay";
}

/// <summary>Where the player served an order.</summary>
public static class OrderCompleteSource
{
    public const string OrderBoardSource = "OrderTable";
    public const string MergeScreenSource = "MergeScreen";
}
