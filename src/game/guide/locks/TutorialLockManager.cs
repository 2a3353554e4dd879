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
/// them has let go, or while somebody lifts the locks to leave the player a way out. Whoever can't even go back is to see
/// something, so everything else waits.
/// </summary>
public sealed class TutorialLockManager : IDisposable
{
    private readonly List<Hold> _locks = [];
    private readonly List<Hold> _lifts = [];
    private TutorialLockFlags _off;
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
    /// <param name="flags">The switches.</param>
    /// <param name="owner">Who may show something although the player can't go back, such as the scenario that has locked it.</param>
    public IDisposable CreateLock(TutorialLockFlags flags, object? owner = null) => Add(
        _locks, new Hold(flags, owner, flags.HasFlag(TutorialLockFlags.BackButton) ? Attention.Hold(isLasting: true, owner) : null));

    /// <summary>Lets the player use these until the result is disposed, whoever has locked them.</summary>
    /// <param name="flags">The switches.</param>
    /// <param name="owner">Whose locks these are, if others are to stay.</param>
    public IDisposable LiftLocks(TutorialLockFlags flags, object? owner = null) => Add(_lifts, new Hold(flags, owner));

    /// <summary>The switches end with the scene, except for the back button's.</summary>
    public void Dispose()
    {
        _disposed = true;
        _locks.ForEach(hold => hold.Attention?.Dispose());
        if (IsLocked(TutorialLockFlags.BackButton))
        {
            EventSystemContainer.UnlockBackButton();
        }
    }

    private Disposable Add(List<Hold> holds, Hold hold)
    {
        holds.Add(hold);
        Update();
        return new Disposable(() =>
        {
            holds.Remove(hold);
            hold.Attention?.Dispose();
            Update();
        });
    }

    private void Update()
    {
        if (_disposed)
        {
            return;
        }

        Locks = _locks.Aggregate(TutorialLockFlags.None, static (all, hold) => all | (hold.Flags & NamedFlags));
        for (var i = 1; i < FlagsCount; i++)
        {
            var flag = FlagsValues[i];
            if (IsOff(flag) != _off.HasFlag(flag))
            {
                _off ^= flag;
                Switch(flag, _off.HasFlag(flag));
            }
        }
    }

    private bool IsOff(TutorialLockFlags flag) => _locks.Exists(hold => hold.Flags.HasFlag(flag) && !IsLifted(flag, hold.Owner));

    private bool IsLifted(TutorialLockFlags flag, object? owner) =>
        _lifts.Exists(lift => lift.Flags.HasFlag(flag) && (lift.Owner is null || lift.Owner == owner));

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
                break;
            case TutorialLockFlags.BackButton:
                EventSystemContainer.UnlockBackButton();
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

    private sealed record Hold(TutorialLockFlags Flags, object? Owner, IDisposable? Attention = null);
}
