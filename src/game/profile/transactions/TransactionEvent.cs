namespace Core.Items;

/// <summary>A whole transaction has been applied; its <see cref="ItemEvent"/>s came before.</summary>
public sealed class TransactionEvent(Transaction transaction) : Event(COMPLETE)
{
    public const string COMPLETE = "TransactionEvent.COMPLETE";

    public Transaction Transaction { get; } = transaction;
}
