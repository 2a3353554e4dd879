namespace Engine.Injection;

/// <summary>
/// Binds what one feature brings. It is injected first, so it can ask for configs that an earlier installer bound.
/// </summary>
public abstract class Installer
{
    /// <summary>The container to fill.</summary>
    protected Container Container { get; private set; } = null!;

    /// <summary>Adds the feature's bindings to <see cref="Container"/>.</summary>
    public abstract void Install();

    internal void InstallInto(Container container)
    {
        Container = container;
        container.Inject(this);
        Install();
    }
}
