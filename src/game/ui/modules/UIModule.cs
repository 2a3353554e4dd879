namespace Core.UI.ModuleInjection;

public interface IUIModule
{
    string InstanceID { get; }
}

/// <summary>
/// A piece of a view that is put into it during play: a counter of the HUD, the content of a tooltip. Derive from
/// <see cref="UIModule{T}"/>.
/// </summary>
public abstract class UIModule : Component, IUIModule
{
    /// <summary>The address of the module's template; needed only where another template puts the module into a slot.</summary>
    public string AssetKey { get; init; } = "";

    /// <summary>The key of the injections that a module in a slot waits for.</summary>
    public string RuntimeKey
    {
        get
        {
            if (AssetKey.Length > 0)
            {
                return AssetKey;
            }

            var name = GetType().FullName!;
            Log.Error($"[{nameof(UIModule)}] AssetKey is not defined, using type name {name}");
            return name;
        }
    }

    public virtual string InstanceID { get; internal set; } = "";

    public int Order { get; internal set; }

    /// <summary>Shows what the injection says; called again whenever the same module is injected anew.</summary>
    public virtual Flow Initialize(IUIModuleInjection injection) => Flow.Completed;

    /// <summary>Takes leave, perhaps with some motion, and then makes the call.</summary>
    public virtual void Despawn(Action callback) => callback();
}

/// <summary>Override <see cref="Initialize"/>, call the base first and fill the module from <see cref="Injection"/>.</summary>
public abstract class UIModule<T> : UIModule
    where T : class, IUIModuleInjection
{
    protected T Injection { get; private set; } = null!;

    public override Flow Initialize(IUIModuleInjection injection)
    {
        Injection = injection as T ?? throw new ArgumentException("Invalid argument type", nameof(injection));
        return Flow.Completed;
    }
}
