using Core.Common.Scopes;
using Game.Expedition.Entities.Jobs;

namespace Game.Expedition.Entities.Behaviours;

/// <summary>Somebody who lives and works on the island. Without anything to do they think of something themselves.</summary>
public sealed partial class Character : EntityBehaviour, INavigateJobRunner, ITapHandler
{
    private const float RestAfterWork = 2;
    private const float Rest = 5;

    private readonly List<IJob> _jobs = [];
    private bool _isActive;
    private bool _isJobRunning;

    [Inject]
    public JobFactory JobFactory { get; private set; } = null!;

    public bool IsBusy { get; private set; }

    /// <summary>Whoever is under fog rests there, and nobody can call them.</summary>
    public bool IsUnderFog
    {
        get;
        set
        {
            field = value;
            if (value)
            {
                CancelAll(onlyCancellable: false);
            }
            else
            {
                WakeUp().SafeForget();
            }
        }
    }

    /// <summary>Drops the work on one thing. Whatever else they were asked to do is still to be done.</summary>
    public void CancelJobs(IEntity target) => Cancel(job => job is CompositeJob work && work.Target == target);

    public void CancelAll(bool onlyCancellable) => Cancel(job => job.IsCancelable || !onlyCancellable);

    public Flow<bool> RunJobAsync(IJob job)
    {
        if (!_isActive || IsUnderFog || (IsBusy && job.IsCancelable))
        {
            job.Cancel();
            return Flow.FromResult(false);
        }

        // A cancelled job ends at once, and the next one must be there then.
        _jobs.Add(job);
        IsBusy = !job.IsCancelable;
        Cancel(other => other.IsCancelable && other != job);
        if (!_isJobRunning)
        {
            RunJobsAsync().SafeForget();
        }

        return job.GetTask();
    }

    public void RunRandomJob()
    {
        if (!_isActive || IsUnderFog)
        {
            return;
        }

        IJob job = Rng.Range(0, 4) switch
        {
            0 => JobFactory.Create<StayIdleEmotionJob>(isCancelable: true).Build(this),
            1 => JobFactory.Create<NavigateToRandomAxialPositionJob>(isCancelable: true).Build(this, _minRadius, _maxRadius),
            _ => CreateRest(Rest),
        };
        RunJobAsync(job).SafeForget();
    }

    /// <summary>Answers a tap.</summary>
    public void Execute(bool userInput)
    {
        if (_jobs is not [TapJob, ..])
        {
            RunJobAsync(JobFactory.Create<TapJob>(isCancelable: true).Build(this)).SafeForget();
        }
    }

    protected override Flow OnStartAsync(CancellationToken token)
    {
        _isActive = true;
        RunJobAsync(CreateRest(Rest)).SafeForget();
        return Flow.Completed;
    }

    protected override Flow OnStopAsync(CancellationToken token)
    {
        _isActive = false;
        CancelAll(onlyCancellable: false);
        return _jobs.Count == 0 ? Flow.Completed : Flow.WaitUntil(() => _jobs.Count == 0, token);
    }

    protected override void OnDestroy()
    {
        _isActive = false;
        CancelAll(onlyCancellable: false);
    }

    private StayIdleJob CreateRest(float seconds) => JobFactory.Create<StayIdleJob>(isCancelable: true).Build(this, seconds);

    // Fog goes with the whole island, too, and then nobody wakes up.
    private async Flow WakeUp()
    {
        await Flow.NextFrame(DestroyToken);
        await RunJobAsync(CreateRest(Rest));
    }

    private async Flow RunJobsAsync()
    {
        _isJobRunning = true;
        var begin = Clock.Current.Frame;
        IJob? last = null;
        while (_jobs.Count > 0)
        {
            last = _jobs[0];
            try
            {
                await last.ExecuteAsync();
            }
            catch (Exception error)
            {
                if (error is not OperationCanceledException)
                {
                    Log.Exception(error);
                }
            }

            _jobs.Remove(last);
        }

        var wasBusy = IsBusy || last is TapJob;
        _isJobRunning = false;
        IsBusy = false;
        if (begin == Clock.Current.Frame)
        {
            // Nothing that they thought of could be done. They shouldn't think all day.
            await Flow.NextFrame();
        }

        if (!_isActive || _isJobRunning || IsUnderFog)
        {
            return;
        }

        if (wasBusy)
        {
            RunJobAsync(CreateRest(RestAfterWork)).SafeForget();
        }
        else
        {
            RunRandomJob();
        }
    }

    private void Cancel(Predicate<IJob> isMeant)
    {
        using var scope = ListScope<IJob>.Create(out var jobs);
        jobs.AddRange(_jobs);

        // From the last to the first, so that none of them begins when the one before it ends.
        for (var i = jobs.Count - 1; i >= 0; i--)
        {
            if (isMeant(jobs[i]))
            {
                jobs[i].Cancel();
            }
        }
    }
}
