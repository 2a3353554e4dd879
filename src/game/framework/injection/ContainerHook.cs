namespace Core.Common;

/// <summary>Makes its scene's container the present one. The scene calls it when it is built.</summary>
public sealed class ContainerHook : Component
{
    [Inject]
    private Container Container { get; set; } = null!;

    public void Hook() => ContainerContext.Instance.Container = Container;
}
