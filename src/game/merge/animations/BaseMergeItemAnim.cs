namespace Game.Merge.Animations;

/// <summary>An endless movement with which an item draws attention to itself.</summary>
public abstract class BaseMergeItemAnim
{
    public abstract MergeItemAnimationState State { get; }

    public abstract void RunAnim();

    /// <summary>Ends it and puts the item back.</summary>
    public abstract void Reset();
}

public enum MergeItemAnimationState
{
    Nope = 0,
    Idle = 1,
    Bounce = 2,
    Move = 3,
}
