namespace Game.Expedition.Entities.Jobs;

/// <summary>Several jobs, one after the other. The first that fails ends all.</summary>
public sealed class CompositeJob : Job
{
    private IEnumerable<IJob> _jobs = [];

    public CompositeJob Build(IEnumerable<IJob> jobs)
    {
        _jobs = jobs;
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
