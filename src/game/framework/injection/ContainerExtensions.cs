namespace Core.Common;

public static class ContainerExtensions
{
    /// <summary>Binds the components that a binding component names. Repeating it changes nothing.</summary>
    public static void Bind(this Container container, ContainerBinding binding)
    {
        if (!binding.IsEnabled)
        {
            return;
        }

        if (binding.Components.Count == 0)
        {
            Log.Warning($"[Container] {binding.SceneObject.Name} has a binding without components");
        }

        foreach (var component in binding.Components)
        {
            if (component.IsAlive())
            {
                container.AddInstance(component, binding.Contracts).WithId(binding.Identifier);
            }
            else
            {
                Log.Warning($"[Container] {binding.SceneObject.Name} has a binding with a missing component");
            }
        }
    }
}
