using Core.GameState;
using Core.UI.Components.HUD;
using Game.Merge;
using Game.Meta.UI;
using Game.UI;
using Game.UI.Queue;

namespace Game.Common;

/// <summary>The HUD over a location's map. The merge board closes whenever it shows.</summary>
public abstract partial class LocationHUD : HUD
{
    [Inject]
    protected IGameStateManager StateManager { get; private set; } = null!;

    [Inject]
    private Container Container { get; set; } = null!;

    [Inject]
    private IMergeContext Context { get; set; } = null!;

    [Inject]
    private QueueWindowManager WindowManager { get; set; } = null!;

    [Inject]
    private UITutorialLocker UITutorialLocker { get; set; } = null!;

    public override void OnBackButton()
    {
    }

    /// <summary>Explains what is spent on the map.</summary>
    public void ShowMetaEnergy()
    {
        if (!UITutorialLocker.Check())
        {
            WindowManager.Show(new MetaEnergyInfoPopupModel(), timeout: 1);
        }
    }

    protected override async Flow ShowInitiation()
    {
        await base.ShowInitiation();
        Context.MergeScreen?.Hide().SafeForget();
        await InjectWidgets(Container.GetAll<HudWidget>());
    }
}
