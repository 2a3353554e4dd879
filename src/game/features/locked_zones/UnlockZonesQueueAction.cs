using Game.UI.Queue;

namespace Game.LockedZone;

/// <summary>Looks for zones that may open, once nothing else is going on.</summary>
public sealed class UnlockZonesQueueAction(LockedZonesManager lockedZonesManager) : PatientQueueAction
{
    // It follows every window, and must not use up what a visit allows.
    public override bool Transient => true;

    protected override async Flow Show()
    {
        try
        {
            await lockedZonesManager.Check();
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Terminate();
            throw;
        }
    }
}
