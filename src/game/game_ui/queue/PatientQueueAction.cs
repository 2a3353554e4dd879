using Core.ActionQueue;

namespace Game.UI.Queue;

/// <summary>
/// Shows something. What the player hasn't asked for leaves its turn to others while they can't look, and comes back later:
/// the queue must go on as long as somebody plays on the merge board.
/// </summary>
public abstract class PatientQueueAction : QueueAction
{
    // What only makes room for others is nothing that a visit has had.
    public override bool Transient => !Executed;

    /// <summary>Asks for another turn; none for what the player waits for.</summary>
    internal Action? ComeBack { get; set; }

    /// <summary>In whose name it waits for the player's attention, such as the merge board's if it may lie over that.</summary>
    internal virtual object? Owner => null;

    [Inject]
    private Attention Attention { get; set; } = null!;

    public sealed override void Execute(Action terminate, Action complete)
    {
        if (ComeBack is null || Attention.IsFreeFor(Owner))
        {
            base.Execute(terminate, complete);
            Run().SafeForget();
        }
        else
        {
            ComeBack();
            complete();
        }
    }

    /// <summary>Begins at once, or somebody else may come first.</summary>
    protected abstract Flow Show();

    // However it ends, the queue goes on.
    private async Flow Run()
    {
        try
        {
            await Show();
        }
        finally
        {
            Complete();
        }
    }
}
