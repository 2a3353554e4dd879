using Core.GameState;
using Core.UI.Components.HUD;
using Game.Merge;

namespace Game.Common;

/// <summary>The HUD over a location's map. The merge board closes whenever it shows.</summary>
public abstract class LocationHUD : HUD
{
    [Inject]
    protected IGameStateManager StateManager { get; private set; } = null!;

    [Inject]
    private IMergeContext Context { get; set; } = null!;

    public override void OnBackButton()
    {
    }

    protected override async Flow ShowInitiation()
    {
        await base.ShowInitiation();
        Context.MergeScreen?.Hide().SafeForget();
    }
}
