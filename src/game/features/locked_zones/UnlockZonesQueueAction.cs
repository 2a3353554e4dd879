using Core.ActionQueue;

namespace Game.LockedZone;

/// <summary>Looks for zones that may open, once nothing else is going on.</summary>
public sealed class UnlockZonesQueueAction(LockedZonesManager lockedZonesManager) : QueueAction
{
    // It follows every window, and must not use up what a visit allows.
    public override bool Transient => true;

    public override void Execute(Action terminate, Action complete)
    {
        base.Execute(terminate, complete);
        Check().SafeForget();
    }

    private async Flow Check()
    {
        try
        {
            await lockedZonesManager.Check();
        }
        catch (OperationCanceledException)
        {
            // The player has left.
        }
        catch
        {
            Terminate();
            throw;
        }

        Complete();
    }
}
