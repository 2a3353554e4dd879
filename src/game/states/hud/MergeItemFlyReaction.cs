/*
 * Counts a granted item up above the merge button, step by step as its flights land. Observe gives
 * each flight its share of the amount, and ShowWhenLanded waits for that flight, then raises the
 * view already active for the item or starts a free one. The views answer through Appear and
 * Disappear, which lead to Add and Remove; these keep _stack ordered from oldest to newest and
 * have MoveStack slide each view to its place. The views are reused, so OnDisable resets them all.
 */
using System.Numerics;
using Core.Items;
using Engine.Motion;
using Game.FlyItems;

namespace Game.Meta.UI;

/// <summary>Shows above the merge button what has landed there, the newest nearest to it.</summary>
public sealed class MergeItemFlyReaction : ExpeditionItemsFlyReaction
{
    private const float DurationMove = 0.25f;

    private readonly List<MergeButtonFlyItem> _stack = [];
    private Tween? _animation;

    public required IReadOnlyList<MergeButtonFlyItem> ItemsViews { get; init; }

    /// <summary>How many are shown at a time.</summary>
    public required int MaxItems { get; init; }

    /// <summary>The height of the newest.</summary>
    public required float InitPosition { get; init; }

    /// <summary>The distance from one to the next.</summary>
    public required float AnchorYOffset { get; init; }

    [Inject]
    private ItemManager ItemManager { get; set; } = null!;

    protected override void Observe(TransactionContext context, IPack pack)
    {
        base.Observe(context, pack);
        if (pack is not ConsumablePack given || context.GetAnimationSources(pack.Reference)?.ToList() is not { } flights)
        {
            return;
        }

        // The number grows with each landing, from what the player had before to what they have now.
        var before = ItemManager.Get<ConsumablePack>(given.Reference).Amount - given.Amount;
        for (var i = 0; i < flights.Count; i++)
        {
            // Multiplying before dividing keeps the rounding from losing anything: 5 given over 3
            // flights with 2 before shows 3, 5 and 7, so the last landing reaches the full amount.
            var landed = given.Amount * (i + 1) / flights.Count;
            ShowWhenLanded(flights[i], new ConsumablePack(given.Reference, before + landed)).SafeForget();
        }
    }

    protected override void OnCreate()
    {
        foreach (var view in ItemsViews)
        {
            view.Appear += Add;
            view.Disappear += Remove;
        }
    }

    protected override void OnDisable()
    {
        _animation?.Kill();
        // ResetItem raises no Disappear, so the stack has to be emptied here.
        _stack.Clear();
        foreach (var view in ItemsViews)
        {
            view.ResetItem();
        }
    }

    private async Flow ShowWhenLanded(Flow flight, ConsumablePack pack)
    {
        await flight;
        if (!IsActiveAndEnabled)
        {
            return;
        }

        if (ItemsViews.FirstOrDefault(view => view.IsActive && pack.Reference.Equals(view.Reference)) is { } shown)
        {
            shown.SetItem(pack);
        }
        else if (ItemsViews.FirstOrDefault(view => !view.IsBusy) is { } free)
        {
            // The item comes first, as it sets the landing time from which ActivateItem counts its
            // wait. With no free view, this landing is not shown.
            free.SetItem(pack);
            free.ActivateItem().SafeForget();
        }
    }

    private void Add(MergeButtonFlyItem view)
    {
        if (_stack.Count == MaxItems)
        {
            // The oldest leaves the stack before it hides, so the Disappear it raises finds
            // nothing to remove and starts no second move.
            var oldest = _stack[0];
            _stack.RemoveAt(0);
            oldest.HideItem().SafeForget();
        }

        _stack.Add(view);
        view.SetAnchorY(InitPosition);
        MoveStack();
    }

    private void Remove(MergeButtonFlyItem view)
    {
        if (_stack.Remove(view))
        {
            MoveStack();
        }
    }

    private void MoveStack()
    {
        _animation?.Kill();
        var moves = new Sequence();
        for (var i = 0; i < _stack.Count; i++)
        {
            // With three views, index 0 stands two offsets above InitPosition, index 1 one offset,
            // and index 2 right at it.
            var height = InitPosition + (AnchorYOffset * (_stack.Count - 1 - i));
            moves.Insert(0, _stack[i].SceneObject.Rect.SlideTo(new Vector2(0, height), DurationMove).With(Ease.InOutSine));
        }

        _animation = moves.LiveWith(this);
    }
}
