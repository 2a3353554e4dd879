namespace Game.FlyItems;

/// <summary>Flies one kind of request.</summary>
public interface IAnimatorController
{
    /// <summary>The exact class of the requests.</summary>
    Type AnimatorType { get; }

    /// <summary>Flies once the awaited source has ended, and ends the other one on arrival.</summary>
    Flow Play(AnimationData request, FlowSource? awaiter, FlowSource completion, int order, CancellationToken token);
}
