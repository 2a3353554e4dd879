using Game.Merge;

namespace Game.Tutorial.Utils;

/// <summary>Leads the player from the map onto the merge board.</summary>
public sealed class WayToBoard
{
    private const float Moment = 0.1f;

    [Inject]
    private IMergeContext Context { get; set; } = null!;

    [Inject]
    private Spotlight Spotlight { get; set; } = null!;

    [Inject]
    private TutorialAwaiter Awaiter { get; set; } = null!;

    /// <summary>Ends when the board is open; at once if it is.</summary>
    public async Flow Show(object owner, CancellationToken token)
    {
        if (Context.IsBoardOpen)
        {
            return;
        }

        using (await Spotlight.Show(owner, "HUD MergeButton", "MergeButtonCenter", rotation: 0, token, delay: Moment))
        {
            await Flow.WaitUntil(() => Context.IsBoardOpen, token);
        }

        await Awaiter.DelayWithLock(Moment, TutorialLockFlags.UI, token);
    }
}
