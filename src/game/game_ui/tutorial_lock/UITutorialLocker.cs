using Core.Common;
using Game.UI.Notifications;

namespace Game.UI;

/// <summary>
/// Keeps the player's fingers where a tutorial wants them. Whatever reacts to a tap asks first, and does nothing when it
/// is locked; the player then hears why from here.
/// </summary>
public sealed class UITutorialLocker
{
    private readonly List<FineTuningRule> _fineRules = [];
    private int _quiet;

    [Inject]
    private NotificationController NotificationController { get; set; } = null!;

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    /// <summary>The lock of everything that has no rule of its own.</summary>
    public bool Locked
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                Dispatcher.Dispatch(new UITutorialEvent(value ? UITutorialEvent.LOCKED : UITutorialEvent.UNLOCKED));
            }
        }
    }

    /// <summary>The lock of taps that would open or close tooltips.</summary>
    public bool LockedInteractionTooltip { get; set; }

    /// <summary>Whether a tap must do nothing now.</summary>
    public bool Check() => Refuse(Locked);

    /// <summary>Whether a tap on this target must do nothing now. Its last rule counts more than the general lock.</summary>
    public bool IsLocked(UITutorialLockTargetType target) => Refuse(LastRule(target)?.Locked ?? Locked);

    /// <summary>Locks or unlocks one target until the result is disposed.</summary>
    public IDisposable CreateFineTuningRule(UITutorialLockTargetType target, bool locked)
    {
        var rule = new FineTuningRule(target, locked, RemoveDisposedRules);
        _fineRules.Add(rule);
        return rule;
    }

    /// <summary>Ends the last rule for a target, if there is one.</summary>
    public void RemoveFineTuningRule(UITutorialLockTargetType target) => LastRule(target)?.Dispose();

    /// <summary>Refuses taps without a word until the result is disposed: no hand shows anything, the player is only to watch.</summary>
    public IDisposable KeepQuiet()
    {
        _quiet++;
        return new Disposable(() => _quiet--);
    }

    /// <summary>Says what comes first, and the lesson's hand shows it at once.</summary>
    public void ShowTutorialAlert()
    {
        if (_quiet == 0)
        {
            NotificationController.Show("tutor.lock.hint").SafeForget();
            Dispatcher.Dispatch(new UITutorialEvent(UITutorialEvent.REFUSED));
        }
    }

    private FineTuningRule? LastRule(UITutorialLockTargetType target) =>
        _fineRules.FindLast(rule => rule.LockTargetType == target);

    private void RemoveDisposedRules() => _fineRules.RemoveAll(rule => rule.Disposed);

    private bool Refuse(bool locked)
    {
        if (locked)
        {
            ShowTutorialAlert();
        }

        return locked;
    }

    private sealed class FineTuningRule(UITutorialLockTargetType target, bool locked, Action ended) : Disposable(ended)
    {
        public UITutorialLockTargetType LockTargetType { get; } = target;

        public bool Locked { get; } = locked;
    }
}

/// <summary>What a tutorial can lock by itself, or leave open while all else is locked.</summary>
public enum UITutorialLockTargetType
{
    HUDMergeButton = 0,
    QuestWidget = 1,
}

public sealed class UITutorialEvent(string type) : Event(type)
{
    public const string LOCKED = "UITutorialEvent.LOCKED";
    public const string UNLOCKED = "UITutorialEvent.UNLOCKED";

    /// <summary>The player has tried something else than what a lesson shows.</summary>
    public const string REFUSED = "UITutorialEvent.REFUSED";
}
