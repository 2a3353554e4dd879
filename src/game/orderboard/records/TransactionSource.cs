namespace Game.OrderBoard.Records;

/// <summary>What the order board's transactions are called in reports.</summary>
public static class TransactionSource
{
    public const string DONE_ORDER = "done_order";
    public const string STREAK_REWARD = "streak_reward";
    public const string BOUGHT_BANK = "order_bank";
}
