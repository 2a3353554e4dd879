/*
 * Starts services in dependency order without working that order out beforehand: each success
 * calls Setup again, which starts the waiting services whose dependencies are now granted. Until
 * the first Setup call, Register only records a service. The statuses in _data steer it all, since
 * a service starts only from Waiting. A failure leaves its dependents waiting until Retry resets
 * it.
 */
using System.Reflection;

namespace Core.Setup;

public sealed class SetupManager : ISetupManager
{
    private readonly OrderedDictionary<ISetupable, SetupData> _data = [];
    private bool _initialized;

    public event Action<ISetupable>? OnSetupableBegin;

    public event Action<ISetupable>? OnSetupableEnd;

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    public bool IsReady(SetupID id) =>
        _data.Values.Any(data => data.Status == SetupStatus.Success && data.Grant.Contains(id));

    /// <summary>
    /// No dependencies, null or empty, count as ready.
    /// </summary>
    public bool IsReady(IReadOnlyList<SetupID>? ids) => ids is null || ids.All(IsReady);

    /// <summary>
    /// Two ready ids of four give 0.5; an empty list counts as complete instead of dividing by
    /// zero.
    /// </summary>
    public float Progress(IReadOnlyList<SetupID> ids) =>
        ids.Count == 0 ? 1 : (float)ids.Count(IsReady) / ids.Count;

    public void Register(ISetupable service)
    {
        var declaration = service.GetType().GetCustomAttribute<SetupAttribute>()
            ?? throw new InvalidOperationException($"{service.GetType().Name} has no [Setup].");
        var data = new SetupData(declaration);
        _data[service] = data;
        if (_initialized)
        {
            StartIfReady(service, data);
        }
    }

    public void Setup()
    {
        _initialized = true;
        // Loops over a copy, because a service or listener may register another one meanwhile,
        // which would break the enumeration.
        foreach (var (service, data) in _data.ToArray())
        {
            StartIfReady(service, data);
        }
    }

    public void Retry()
    {
        foreach (var data in _data.Values.Where(data => data.Status == SetupStatus.Failure))
        {
            data.Status = SetupStatus.Waiting;
        }

        Setup();
    }

    private void StartIfReady(ISetupable service, SetupData data)
    {
        if (data.Status == SetupStatus.Waiting && IsReady(data.Dependencies))
        {
            Start(service, data).SafeForget();
        }
    }

    private async Flow Start(ISetupable service, SetupData data)
    {
        // Set before the service runs, so that a nested Setup call can't start it twice.
        data.Status = SetupStatus.Loading;
        if (await Prepare(service))
        {
            // Set before the event and Setup, so that listeners and dependents already find the
            // grants ready.
            data.Status = SetupStatus.Success;
            Dispatcher.Dispatch(new SetupEvent(SetupEvent.SUCCESS, data.Grant));
            Setup();
        }
        else
        {
            data.Status = SetupStatus.Failure;
            Dispatcher.Dispatch(new SetupEvent(SetupEvent.FAILURE, data.Grant));
        }
    }

    private async Flow<bool> Prepare(ISetupable service)
    {
        try
        {
            var start = Clock.Current.RealTime;
            OnSetupableBegin?.Invoke(service);
            var result = await service.Setup();
            // Raised for a result of false too; only an exception skips it.
            OnSetupableEnd?.Invoke(service);
            var time = Clock.Current.RealTime - start;
            Log.Info($"[Loading] {service.GetType().Name}, result: {result}, time: {time:0.###} sec");
            return result;
        }
        catch (Exception error)
        {
            // Errors from the service or from a handler of the two events end here as a failure,
            // so Start can still record it.
            Log.Error(error.ToString());
            return false;
        }
    }
}
