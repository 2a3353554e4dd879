namespace Core.UI.ModuleInjection;

/// <summary>
/// Derive from it to carry what the module shows. That data takes no part in equality: equal injections mean the same
/// module.
/// </summary>
public class UIModuleInjection(object? key, string rootID, string instanceID, int order) : IUIModuleInjection
{
    public object? Key { get; } = key;

    public string RootID { get; } = rootID;

    public string InstanceID { get; } = instanceID;

    public int Order { get; } = order;

    public sealed override bool Equals(object? obj) =>
        obj is UIModuleInjection other
        && Equals(other.Key, Key)
        && other.RootID == RootID
        && other.InstanceID == InstanceID
        && other.Order == Order;

    public sealed override int GetHashCode() => HashCode.Combine(Key, RootID, InstanceID, Order);
}
