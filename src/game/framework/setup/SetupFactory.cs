namespace Core.Setup;

/// <summary>Makes a start-up service and registers it.</summary>
public sealed class SetupFactory<T>(Container instantiator, ISetupManager setupManager)
    where T : class, ISetupable
{
    public T Create()
    {
        var service = instantiator.Create<T>();
        setupManager.Register(service);
        return service;
    }
}
