/*
 * Counts the holders of each flag and switches the matching part of input, camera, merge board or
 * UI only when a count leaves zero or returns to it. CreateLock raises the counts for its mask and
 * returns a handle, whose disposal lowers them through ClearLock. Both walk FlagsValues by index,
 * in step with the counters. After Dispose, handles that are still held change nothing when they
 * are let go.
 */
using Core.Common;
using Core.Common.Components;
using Game.Expedition;
using Game.Location.CameraControl;
using Game.Location.Input;
using Game.Merge;
using Game.Merge.MergeHints;
using Game.UI;

namespace Game.Tutorial;

/// <summary>
/// Keeps things out of the player's hands as long as anybody wants that: the first holder of a flag locks it, the last one
/// to let go unlocks it.
/// </summary>
public sealed class TutorialLockManager : IDisposable
{
    /// <summary>
    /// One count for each entry of FlagsValues, in ascending order of value: index 0 is None, 1 is
    /// UI, 8 is MergeHints. The count of None stays zero, since no mask shares a bit with it.
    /// </summary>
    private readonly int[] _lockCounters = new int[FlagsCount];
    private bool _disposed;

    /// <summary>
    /// Has each bit set, so it also covers a flag that is added to the enum later.
    /// </summary>
    public static TutorialLockFlags AllFlags => (TutorialLockFlags)uint.MaxValue;

    public static IReadOnlyList<TutorialLockFlags> FlagsValues { get; } = Enum.GetValues<TutorialLockFlags>();

    public static int FlagsCount => FlagsValues.Count;

    /// <summary>What is locked now.</summary>
    public TutorialLockFlags Locks { get; private set; }

    [Inject]
    private UITutorialLocker UITutorialLocker { get; set; } = null!;

    [Inject]
    private InputController InputController { get; set; } = null!;

    [Inject]
    private CameraController CameraController { get; set; } = null!;

    [Inject]
    private ExpeditionsInputModule ExpeditionInputModule { get; set; } = null!;

    [Inject]
    private MergeTutorialInputLocker MergeInputLocker { get; set; } = null!;

    [Inject]
    private MergeBoardHintManager MergeHintManager { get; set; } = null!;

    /// <summary>Locks until the result is disposed.</summary>
    public IDisposable CreateLock(TutorialLockFlags mask)
    {
        Locks |= mask;
        for (var i = 0; i < FlagsCount; i++)
        {
            // If one holder takes UI and Camera, both counts go from 0 to 1 and both are switched.
            // A second holder of UI takes its count to 2 and switches nothing.
            if (Contains(mask, i) && _lockCounters[i]++ == 0)
            {
                Switch(FlagsValues[i], isLocked: true);
            }
        }

        // One handle must lower the counts once only, or it would take away another holder's
        // share.
        return new Disposable(() => ClearLock(mask));
    }

    /// <summary>
    /// Needs the whole mask: with only UI locked, UI and Input together give false. None gives
    /// true.
    /// </summary>
    public bool IsLocked(TutorialLockFlags mask) => (Locks & mask) == mask;

    /// <summary>What is locked ends with the scene, except for the back button, which all scenes share.</summary>
    public void Dispose()
    {
        // The check of _disposed keeps a second call from unlocking the back button again.
        if (!_disposed && IsLocked(TutorialLockFlags.BackButton))
        {
            EventSystemContainer.UnlockBackButton();
        }

        _disposed = true;
    }

    private static bool Contains(TutorialLockFlags mask, int index) => (mask & FlagsValues[index]) != 0;

    private void ClearLock(TutorialLockFlags mask)
    {
        // Stops at once after Dispose, which has already released the back button; a late handle
        // would release it twice.
        for (var i = 0; i < FlagsCount && !_disposed; i++)
        {
            // With UI at 2 and Camera at 1, letting go of both unlocks Camera, while UI drops to 1
            // and stays locked.
            if (Contains(mask, i) && --_lockCounters[i] == 0)
            {
                Locks &= ~FlagsValues[i];
                Switch(FlagsValues[i], isLocked: false);
            }
        }
    }

    private void Switch(TutorialLockFlags flag, bool isLocked)
    {
        switch (flag)
        {
            case TutorialLockFlags.UI:
                UITutorialLocker.Locked = isLocked;
                break;
            case TutorialLockFlags.Input:
                InputController.InputLocked = isLocked;
                break;
            case TutorialLockFlags.Camera:
                LockCamera(isLocked);
                break;
            case TutorialLockFlags.Expedition:
                ExpeditionInputModule.Locked = isLocked;
                break;
            case TutorialLockFlags.Merge:
                MergeInputLocker.Locked = isLocked;
                break;
            case TutorialLockFlags.Tooltip:
                UITutorialLocker.LockedInteractionTooltip = isLocked;
                break;
            case TutorialLockFlags.BackButton:
                LockBackButton(isLocked);
                break;
            case TutorialLockFlags.MergeHints:
                LockMergeHints(isLocked);
                break;
            // A new flag needs a case above, or the first lock that holds it throws here.
            default:
                throw new ArgumentOutOfRangeException(nameof(flag));
        }
    }

    private void LockCamera(bool isLocked)
    {
        if (isLocked)
        {
            CameraController.LockScroll();
            CameraController.LockZoom();
        }
        else
        {
            CameraController.UnlockScroll();
            CameraController.UnlockZoom();
        }
    }

    private static void LockBackButton(bool isLocked)
    {
        if (isLocked)
        {
            EventSystemContainer.LockBackButton();
        }
        else
        {
            EventSystemContainer.UnlockBackButton();
        }
    }

    private void LockMergeHints(bool isLocked)
    {
        if (isLocked)
        {
            MergeHintManager.AddHintLock();
        }
        else
        {
            MergeHintManager.RemoveHintLock();
        }
    }
}
