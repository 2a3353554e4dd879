namespace Core.UI.ModuleInjection;

/// <summary>Says which module to show, where, and in which order among its neighbours.</summary>
public interface IUIModuleInjection
{
    /// <summary>The address of the module's template.</summary>
    object? Key { get; }

    /// <summary>The slot that the module goes into.</summary>
    string RootID { get; }

    /// <summary>Tells modules of one slot apart.</summary>
    string InstanceID { get; }

    int Order { get; }
}
