using System.Numerics;
using Core.Common.Components;
using Core.Items;
using Core.UI.Components.Widget;
using Core.UI.Components.Window;
using Core.UI.ModuleInjection;
using Core.UI.StateView;
using Engine.Motion;
using Engine.Ui;

namespace Bank;

/// <summary>
/// The shop. It opens folded; the last tile unfolds it. Behind each tab lies a window of its own, filled anew at every visit.
/// </summary>
public sealed partial class BankPopup : Window<BankPopupModel>, IWidgetVisibilityController
{
    private ScrollView _scrollRect = null!;
    private UIModuleInjector _moduleInjector = null!;
    private StateViewContainer _buttonContainer = null!;
    private Dictionary<string, ItemReference[]> _hudStates = [];
    private BankModel _bank = null!;
    private Flow _farewell = Flow.Completed;

    [Inject]
    private BankShelves Shelves { get; set; } = null!;

    [Inject]
    private BankTracker Tracker { get; set; } = null!;

    [Inject]
    private WidgetController WidgetController { get; set; } = null!;

    /// <summary>Lights up the counters of what is bought and paid with here.</summary>
    public WidgetState GetWidgetVisibility(string guid) =>
        _hudStates.GetValueOrDefault(Model?.Type ?? "")?.Any(item => item.Guid == guid) == true ? WidgetState.Short : WidgetState.Veil;

    protected override void OnCreate()
    {
        base.OnCreate();
        SceneObject.Rect.SizeChanged += FitScreen;
    }

    /// <summary>Whoever waits for the end of the visit goes on, also when there is no shop to show.</summary>
    protected override async Flow Initialize()
    {
        // The last visit may have ended unfolded.
        Container.Root!.SizeDelta = s_foldedSize;
        try
        {
            await SetUp();
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Log.Exception(error, $"[Bank] The shop stays closed: {error.Message}");
            Model.Pass();
        }
    }

    protected override async Flow ShowCompletion()
    {
        Tracker.Track("bank_show", _bank);
        await base.ShowCompletion();
        Model.BankUpdated += ChangeTab;
        await Animate();
    }

    protected override Flow HideInitiation()
    {
        // One goes while the other comes, so that it stays dim behind them.
        _farewell = Model.Farewell?.Invoke() ?? Flow.Completed;
        return base.HideInitiation();
    }

    protected override async Flow HideCompletion()
    {
        Tracker.Track("bank_hide", _bank);
        Model.BankUpdated -= ChangeTab;

        // What was bought lands on counters of their usual size.
        WidgetController.Remove(this);
        await _farewell;
    }

    private void OpenDefaultBank() => Model.ChangeBank(BankPopupModel.COIN);

    private void OpenEnergyBank() => Model.ChangeBank(BankPopupModel.ENERGY);

    private void ChangeTab() => ShowTab().SafeForget();

    private async Flow ShowTab()
    {
        await SetUp();
        Tracker.Track("bank_change_tab", _bank);
        await Animate();
    }

    private async Flow SetUp()
    {
        _bank = Shelves.Generate(Model);
        _buttonContainer.State = Model.Type;
        _bank.MoreBundle?.OnClick = Unfold;
        WidgetController.Update(this);
        await Fill(_bank.Folded);
        Resize(s_foldedSize);
    }

    private void Unfold()
    {
        _bank.State = BankState.Unfolded;
        Tracker.Track("bank_more", _bank);
        ShowUnfolded().SafeForget();
    }

    private async Flow ShowUnfolded()
    {
        await Fill(_bank.Unfolded);
        Resize(FittingSize);
        await Animate();
    }

    private void FitScreen()
    {
        if (_bank is { State: BankState.Unfolded })
        {
            Container.Root!.SizeDelta = FittingSize;
        }
    }

    private void Resize(Vector2 size) => Container.Root!.SizeTo(size, UnfoldTime).With(Ease.OutCubic);

    /// <summary>Puts other tiles up. Until all are there, the player can't ask for others again, or both would stand side by side.</summary>
    private async Flow Fill(List<BankContentModule> modules)
    {
        using var block = EventSystemContainer.Block(this);
        _moduleInjector.RejectAll();
        foreach (var module in modules)
        {
            // All tiles made in one frame would be felt.
            await Flow.NextFrame(Model.CancellationToken);
            if (await _moduleInjector.Inject(module) is BankContent content)
            {
                await content.Spawn();
            }
        }

        Layouts.Current.Rebuild();
        ScrollToStart();
    }

    /// <summary>Lets the tiles appear. Until all are there, a tap would hit another one than the player meant.</summary>
    private async Flow Animate()
    {
        using var block = EventSystemContainer.Block(this);
        var visit = Model;
        visit.IsAnimating = true;
        await Flow.EndOfFrame(DestroyToken);
        ScrollToStart();
        foreach (var content in _moduleInjector.Get<BankContent>().ToList())
        {
            await content.AnimateList();
        }

        visit.IsAnimating = false;
    }

    private void ScrollToStart()
    {
        _scrollRect.StopMovement();
        _scrollRect.NormalizedPosition = new Vector2(_scrollRect.Content!.Pivot.X, 0);
    }
}
