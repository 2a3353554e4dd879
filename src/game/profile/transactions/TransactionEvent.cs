namespace Core.Items;

/// <summary>A whole transaction has been applied; its <see cref="ItemEvent"/>s came before.</summary>
public sealed class TransactionEvent(Transaction transaction, string type = TransactionEvent.COMPLETE) : Event(type)
{
    public const string COMPLETE = "TransactionEvent.COMPLETE";

    /// <summary>The player has had all of it for a while, and only sees it now.</summary>
    public const string SHOW = "TransactionEvent.SHOW";

    public Transaction Transaction { get; } = transaction;
}
