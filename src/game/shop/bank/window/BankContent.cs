using Bank.View;
using Core.UI.ModuleInjection;

namespace Bank;

/// <summary>A group of tiles in the window.</summary>
public sealed partial class BankContent : UIModule<BankContentModule>
{
    private const float ShowNextBundleDelay = 0.05f;

    private BundleListView _bundles = null!;

    /// <summary>Puts the tiles in their places, where nobody sees them yet.</summary>
    public Flow Spawn() => _bundles.Spawn(Injection.Bundles);

    /// <summary>Lets them appear, one after the other.</summary>
    public async Flow AnimateList()
    {
        foreach (var tile in _bundles.ActiveInstances<BundleView>())
        {
            await Flow.Delay(ShowNextBundleDelay, DestroyToken);
            tile.Show();
        }
    }
}
