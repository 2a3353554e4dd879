namespace Core.Setup;

public sealed class SetupInstaller : Installer
{
    public override void Install() => Container.Add<SetupManager>(As.Interfaces).Eager();
}

public static class SetupBindingExtensions
{
    /// <summary>Binds a start-up service. It is made, and registered, when the container starts.</summary>
    public static Binding AddSetupable<T>(this Container container, As contracts = As.SelfAndInterfaces)
        where T : class, ISetupable =>
        container.AddFactory(own => own.Create<SetupFactory<T>>().Create(), contracts).Eager();
}
