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
/// Switches off what a tutorial doesn't want to be touched. Several may hold the same switch: it is off until the last of
/// them has let go. Who must leave the player a way out lifts the locks of all for a while. Whoever can't even go back is to
/// see something, so everything else waits.
/// </summary>
public sealed class TutorialLockManager : IDisposable
{
    private readonly int[] _locks = new int[FlagsCount];
    private readonly int[] _lifts = new int[FlagsCount];
    private IDisposable? _attention;
    private bool _disposed;

    public static IReadOnlyList<TutorialLockFlags> FlagsValues { get; } = Enum.GetValues<TutorialLockFlags>();

    public static int FlagsCount => FlagsValues.Count;

    public static TutorialLockFlags AllFlags => (TutorialLockFlags)uint.MaxValue;

    private static TutorialLockFlags NamedFlags { get; } = FlagsValues.Aggregate(static (all, flag) => all | flag);

    /// <summary>What somebody holds now.</summary>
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

    [Inject]
    private Attention Attention { get; set; } = null!;

    /// <summary>Whether somebody holds each of these.</summary>
    public bool IsLocked(TutorialLockFlags flags) => (flags & NamedFlags & ~Locks) == TutorialLockFlags.None;

    /// <summary>Switches these off until the result is disposed.</summary>
    public IDisposable CreateLock(TutorialLockFlags flags) => Hold(_locks, flags);

    /// <summary>Lets the player use these until the result is disposed, whoever has locked them.</summary>
    public IDisposable LiftLocks(TutorialLockFlags flags) => Hold(_lifts, flags);

    /// <summary>The switches end with the scene, except for the back button's.</summary>
    public void Dispose()
    {
        _disposed = true;
        _attention?.Dispose();
        if (IsLocked(TutorialLockFlags.BackButton))
        {
            EventSystemContainer.UnlockBackButton();
        }
    }

    private Disposable Hold(int[] holders, TutorialLockFlags flags)
    {
        Count(holders, flags, 1);
        return new Disposable(() => Count(holders, flags, -1));
    }

    private void Count(int[] holders, TutorialLockFlags flags, int change)
    {
        for (var i = 1; i < FlagsCount && !_disposed; i++)
        {
            var flag = FlagsValues[i];
            if ((flags & flag) == 0)
            {
                continue;
            }

            var wasOff = IsOff(i);
            holders[i] += change;
            Locks = _locks[i] > 0 ? Locks | flag : Locks & ~flag;
            if (IsOff(i) != wasOff)
            {
                Switch(flag, !wasOff);
            }
        }
    }

    private bool IsOff(int index) => _locks[index] > 0 && _lifts[index] == 0;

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
            case TutorialLockFlags.Camera when isLocked:
                CameraController.LockScroll();
                CameraController.LockZoom();
                break;
            case TutorialLockFlags.Camera:
                CameraController.UnlockScroll();
                CameraController.UnlockZoom();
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
            case TutorialLockFlags.BackButton when isLocked:
                EventSystemContainer.LockBackButton();
                _attention = Attention.Hold(isLasting: true);
                break;
            case TutorialLockFlags.BackButton:
                EventSystemContainer.UnlockBackButton();
                _attention?.Dispose();
                break;
            case TutorialLockFlags.MergeHints when isLocked:
                MergeHintManager.AddHintLock();
                break;
            case TutorialLockFlags.MergeHints:
                MergeHintManager.RemoveHintLock();
                break;
            default:
                throw new ArgumentOutOfRangeException(nameof(flag), flag, message: null);
        }
    }
}
