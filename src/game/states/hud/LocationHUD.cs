using Bank;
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
    private const float Patience = 1;

    [Inject]
    protected IGameStateManager StateManager { get; private set; } = null!;

    [Inject]
    private Container Container { get; set; } = null!;

    [Inject]
    private IMergeContext Context { get; set; } = null!;

    [Inject]
    private QueueWindowManager WindowManager { get; set; } = null!;

    [Inject]
    private BankMediator BankMediator { get; set; } = null!;

    [Inject]
    private IGameStateContext StateContext { get; set; } = null!;

    [Inject]
    private UITutorialLocker UITutorialLocker { get; set; } = null!;

    public override void OnBackButton()
    {
    }

    public void ShowBank() => ShowBank(BankPopupModel.COIN);

    public void ShowEnergyBank() => ShowBank(BankPopupModel.ENERGY);

    /// <summary>Explains what is spent on the map.</summary>
    public void ShowMetaEnergy()
    {
        if (!UITutorialLocker.Check())
        {
            WindowManager.Show(new MetaEnergyInfoPopupModel(), Patience);
        }
    }

    protected override async Flow ShowInitiation()
    {
        await base.ShowInitiation();
        Context.MergeScreen?.Hide().SafeForget();
        await InjectWidgets(Container.GetAll<HudWidget>());
    }

    private void ShowBank(string type)
    {
        if (!UITutorialLocker.Check())
        {
            BankMediator.Show(new BankPopupModel(StateContext.AnalyticsSource, type), Patience);
        }
    }
}
