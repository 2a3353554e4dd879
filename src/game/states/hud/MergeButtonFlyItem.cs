using System.Numerics;
using Core.Common.Animations;
using Core.Items;
using Core.UI.Components;
using Engine.Motion;

namespace Game.Meta.UI;

/// <summary>An item that has landed on the merge button. It goes when no more of it have come for a while.</summary>
public sealed partial class MergeButtonFlyItem : Component
{
    public const string ANIM_EVENT = "AnimCompletedEvent";

    private const string ShowTrigger = "Show";
    private const string HideTrigger = "Hide";
    private const float TICK = 0.2f;
    private const float Duration = 3;

    private CancellationTokenSource? _cancellationTokenSource;
    private int _prevValue;
    private double _lastLanding;
    private ItemPackView _itemView = null!;
    [Awaits(ANIM_EVENT)]
    private AnimatorAsyncProxy _animatorProxy = null!;

    /// <summary>It begins to show.</summary>
    public event Action<MergeButtonFlyItem>? Appear;

    /// <summary>It no longer stands for its item.</summary>
    public event Action<MergeButtonFlyItem>? Disappear;

    /// <summary>Whether it is shown, or still leaves.</summary>
    public bool IsBusy { get; private set; }

    /// <summary>Whether more of the item can be added here.</summary>
    public bool IsActive { get; private set; }

    public ItemReference? Reference { get; private set; }

    /// <summary>Shows an amount, or more of the same item; it never counts down.</summary>
    public void SetItem(ConsumablePack pack)
    {
        Reference = pack.Reference;
        _lastLanding = Clock.Current.Time;
        if (!IsActive || pack.Amount > _prevValue)
        {
            _prevValue = pack.Amount;
            _itemView.Setup(pack);
        }
    }

    public async Flow ActivateItem()
    {
        var token = BeginCycle();
        IsBusy = IsActive = true;
        Appear?.Invoke(this);
        await _animatorProxy.SetTrigger(ShowTrigger, ANIM_EVENT, token);
        while (Clock.Current.Time - _lastLanding < Duration)
        {
            await Flow.Delay(TICK, token);
        }

        await Leave(token);
    }

    public Flow HideItem() => IsActive ? Leave(BeginCycle()) : Flow.Completed;

    /// <summary>Is gone at once, and free for another item.</summary>
    public void ResetItem()
    {
        CancelAndDispose(ref _cancellationTokenSource);
        IsBusy = IsActive = false;
        Reference = null;
        _prevValue = 0;
        _animatorProxy.SceneObject.Get<Engine.Motion.Animator>()!.Rebind();
    }

    public void SetAnchorY(float y)
    {
        var rect = SceneObject.Rect;
        rect.AnchoredPosition = new Vector2(rect.AnchoredPosition.X, y);
    }

    private async Flow Leave(CancellationToken token)
    {
        IsActive = false;
        Reference = null;
        Disappear?.Invoke(this);
        await _animatorProxy.SetTrigger(HideTrigger, ANIM_EVENT, token);
        IsBusy = false;
    }

    private CancellationToken BeginCycle()
    {
        CancelAndDispose(ref _cancellationTokenSource);
        _cancellationTokenSource = new CancellationTokenSource();
        return _cancellationTokenSource.Token;
    }
}
