namespace Game.FlyItems;

/// <summary>Starts flights, and can end all of them.</summary>
public sealed class FlySystem
{
    private readonly List<IAnimatorController> _controllers = [];
    private CancellationTokenSource? _cancellationTokenSource;

    public void Install(IAnimatorController controller)
    {
        if (!_controllers.Contains(controller))
        {
            _controllers.Add(controller);
        }
    }

    public void Uninstall(IAnimatorController controller) => _controllers.Remove(controller);

    /// <summary>
    /// Flies, and gives back what ends on arrival. It never ends for a flight that was broken off before its last step.
    /// </summary>
    /// <param name="request">What flies, where and how.</param>
    /// <param name="awaiter">The flight begins when this has ended.</param>
    /// <param name="order">Higher ones are drawn above lower ones.</param>
    /// <param name="token">Breaks the flight off.</param>
    public FlowSource Play(
        AnimationData request, FlowSource? awaiter = null, int order = 0, CancellationToken token = default)
    {
        var completion = new FlowSource();
        if (_controllers.Find(controller => controller.AnimatorType == request.GetType()) is { } controller)
        {
            _cancellationTokenSource ??= new CancellationTokenSource();
            Fly(_cancellationTokenSource.Token).SafeForget();
        }
        else
        {
            completion.TrySetResult();
        }

        return completion;

        async Flow Fly(CancellationToken all)
        {
            using var either = CancellationTokenSource.CreateLinkedTokenSource(all, token);
            await controller.Play(request, awaiter, completion, order, either.Token);
        }
    }

    /// <summary>Breaks off every flight that has been started so far.</summary>
    public void TerminateAll() => CancelAndDispose(ref _cancellationTokenSource);
}
