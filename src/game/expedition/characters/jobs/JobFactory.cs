/*
 * Creates jobs through the container and sets IsCancelable before the caller gets them.
 */
namespace Game.Expedition.Entities.Jobs;

public sealed class JobFactory(Container instantiator)
{
    public T Create<T>(bool isCancelable)
        where T : class, IJob
    {
        var job = instantiator.Create<T>();
        job.IsCancelable = isCancelable;
        return job;
    }
}
