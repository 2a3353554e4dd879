using Core.UI.ModuleInjection;

namespace Bank;

/// <summary>A group of tiles of one size.</summary>
public sealed class BankContentModule(IReadOnlyList<Bundle> bundles, object key, string instanceId, int order)
    : UIModuleInjection(key, Root, instanceId, order)
{
    /// <summary>The place in the window for all of them.</summary>
    public const string Root = "content";

    public IReadOnlyList<Bundle> Bundles { get; } = bundles;
}
