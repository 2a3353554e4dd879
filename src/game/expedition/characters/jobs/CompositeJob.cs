namespace Game.Expedition.Entities.Jobs;

/// <summary>Several jobs, one after the other. The first that fails ends all.</summary>
public sealed class CompositeJob : Job
{
    private IEnumerable<IJob> _jobs = [];

    /// <summary>What all of them are done for.</summary>
    public IEntity? Target { get; private set; }

    public CompositeJob Build(IEnumerable<IJob> jobs, IEntity? target = null)
    {
        (_jobs, Target) = (jobs, target);
        return this;
    }

    protected override async Flow<bool> OnExecuteAsync(CancellationToken token)
    {
        foreach (var job in _jobs)
        {
            var run = job.ExecuteAsync();
            if (await IsBrokenOff(run.AttachToken(token)) || !run.Result)
            {
                return false;
            }
        }

        return true;
    }

    protected override void OnCancel()
    {
        foreach (var job in _jobs)
        {
            job.Cancel();
        }
    }
}
