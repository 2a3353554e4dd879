using Core.Common.Components;
using Core.UI.Components.Window;
using Game.Location.Input;
using Game.Merge;
using Game.UI;

namespace Game.Scenario.ScenarioSteps;

/// <summary>
/// Waits until no window and no merge board is open. Meanwhile the player may close them, whatever a tutorial has locked;
/// afterwards everything is locked again as it was.
/// </summary>
public sealed class FreeScreen
{
    private Action? _lockAgain;

    [Inject]
    private UITutorialLocker UITutorialLocker { get; set; } = null!;

    [Inject]
    private InputController InputController { get; set; } = null!;

    [Inject]
    private MergeTutorialInputLocker MergeInputLocker { get; set; } = null!;

    [Inject]
    private WindowManager WindowManager { get; set; } = null!;

    [Inject]
    private IMergeContext Context { get; set; } = null!;

    private bool IsFree => !WindowManager.HasActive && !Context.IsBoardOpen;

    public async Flow Wait(CancellationToken token)
    {
        if (IsFree)
        {
            return;
        }

        Unlock();
        try
        {
            // Whoever goes on inside a window's removal would find it half there.
            await Flow.WaitUntil(() => IsFree, token);
        }
        finally
        {
            LockAgain();
        }
    }

    /// <summary>Ends a wait that was cut off.</summary>
    public void LockAgain()
    {
        var lockAgain = _lockAgain;
        _lockAgain = null;
        lockAgain?.Invoke();
    }

    private void Unlock()
    {
        var (ui, tooltips, map) = (UITutorialLocker.Locked, UITutorialLocker.LockedInteractionTooltip, InputController.IsLockedByOwner);
        var (board, back) = (MergeInputLocker.Locked, EventSystemContainer.Instance is { BackLocked: true });
        _lockAgain = () =>
        {
            UITutorialLocker.Locked = ui;
            UITutorialLocker.LockedInteractionTooltip = tooltips;
            InputController.InputLocked = map;
            MergeInputLocker.Locked = board;
            LockBackButton(back);
        };
        UITutorialLocker.Locked = false;
        UITutorialLocker.LockedInteractionTooltip = false;
        InputController.InputLocked = false;
        if (board)
        {
            MergeInputLocker.Locked = false;
        }

        LockBackButton(false);
    }

    private static void LockBackButton(bool locked)
    {
        if (locked)
        {
            EventSystemContainer.LockBackButton();
        }
        else
        {
            EventSystemContainer.UnlockBackButton();
        }
    }
}
