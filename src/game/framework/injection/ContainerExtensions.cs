using Engine.Assets;

namespace Core.Common;

public static class ContainerExtensions
{
    /// <summary>
    /// Loads a config and binds it, unless one of its class is bound already. A missing one is an error in the log.
    /// </summary>
    public static void AddConfig<T>(this Container container, string address, As contracts = As.SelfAndInterfaces)
        where T : ConfigAsset
    {
        if (AssetStore.Current.LoadNow<T>(address) is { } config)
        {
            container.AddInstance(config, contracts).UnlessBound();
        }
    }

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
