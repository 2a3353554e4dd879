/*
 * Shows a price of several things and takes them one by one. Each show hides the bubble, fills the
 * list with fresh models and views, and only then lets the base class pop it in; the tutorial's
 * hand may follow. Taps on slots go to the item models. When the READY event names this object,
 * the interaction starts and the bubble closes.
 */
using System.Numerics;
using Core.Common.Scopes;
using Engine.Ui;
using Game.Expedition.Entities;
using Game.Expedition.Features.Interaction.Events;
using Game.Merge.Configs;
using Game.Requirements;
using Game.Tutorial;

namespace Game.Expedition.MapTooltips.UI;

/// <summary>Shows each thing that an object wants. A tap gives it; when all has been given, the work begins.</summary>
public sealed partial class MapComplexInteractionTooltip : MapTooltipBase<MapComplexInteractionTooltipModel>
{
    private const float DelayOfHand = 0.25f;

    private readonly List<IMapInteractionTooltipItemModel> _models = [];
    /// <summary>
    /// Finds the view of a model. ShowItems clears it and the list's Spawn fills it again, so it
    /// holds only what is shown now.
    /// </summary>
    private readonly Dictionary<IMapInteractionTooltipItemModel, MapInteractionTooltipItemBase> _views = [];

    private ComplexInteractionListView _itemList = null!;
    private CanvasGroup _itemsCanvasGroup = null!;
    private MapComplexInteractionTooltipTutorial _complexTutorial = null!;
    private InteractionRewardSubTooltip _interactionRewardSubTooltip = null!;

    /// <summary>What the object wants, in the order of its price.</summary>
    public IReadOnlyList<IMapInteractionTooltipItemModel> Models => _models;

    [Inject]
    private Container Container { get; set; } = null!;

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    [Inject]
    private RequirementChecker Checker { get; set; } = null!;

    [Inject]
    private GameTutorialTracker TutorialTracker { get; set; } = null!;

    [Inject]
    private ViewRequirements Requirements { get; set; } = null!;

    /// <summary>
    /// Needs a model from the current Models; for one without a view the lookup throws.
    /// </summary>
    public Vector3 GetViewPosition(IMapInteractionTooltipItemModel model) => _views[model].Center;

    public override void OnTooltipTap()
    {
        // With CheckItems the tap is for the whole price and takes the base path. Otherwise it
        // goes to one thing that isn't collected yet. The sort is stable, so among those the
        // player has enough of, the first in the price wins: if A is lacking and B and C are
        // there, B is tapped.
        if (Model.CheckItems)
        {
            base.OnTooltipTap();
        }
        else
        {
            // As with any other price, a tap on the object pays. What the player lacks comes last.
            _models.Where(static item => !item.IsCollected).Select(item => _views[item])
                .OrderByDescending(static view => view.Parts.IsComplete).First().OnTap();
        }
    }

    protected override async Flow ShowInitiation()
    {
        // The base goes first because it sets Zoom, which writes the scale and would undo the zero
        // set at the end.
        await base.ShowInitiation();
        _interactionRewardSubTooltip.SceneObject.SetActive(false);
        _complexTutorial.SceneObject.SetActive(false);
        _itemsCanvasGroup.Alpha = 0;
        this.Widen(GetWidth(Model.Items.Count));

        // It pops in when there is something in it.
        Transform.LocalScale = Vector3.Zero;
    }

    protected override async Flow ShowCompletion()
    {
        Dispatcher.Dispatch(new MapComplexInteractionTooltipEvent(MapComplexInteractionTooltipEvent.SHOW_ITEMS));
        Model.ResetTimer();
        // Must be done before the base completes the show: the base may answer an early tap at
        // once, and OnTooltipTap then looks into _models and _views.
        await ShowItems();
        _itemsCanvasGroup.Alpha = 1;
        await base.ShowCompletion();
        if (Checker.Check(Requirements.ComplexTooltipTutorial))
        {
            await Flow.Delay(DelayOfHand);
            // This check decides only whether the step is tracked; the hand appears either way.
            if (Checker.Check(Requirements.ComplexTooltipTutorialEvent))
            {
                SendTutorialEvent(TutorialShowEvent);
            }

            _complexTutorial.SceneObject.SetActive(true);
            _complexTutorial.StartMoving(force: true);
        }
    }

    private async Flow ShowItems()
    {
        _models.Clear();
        _views.Clear();
        using var scope = ListScope<Flow>.Create(out var tasks);
        foreach (var pack in Model.Items)
        {
            var item = new MapInteractionTooltipItemModel(Model, pack, Model.OnTooltipItemTap, OnItemFilled);
            // Each view completes this when it has its icon and has drawn itself. Waiting for all
            // of them below keeps half-filled slots from being seen.
            tasks.Add(item.Initialize.Flow);
            Container.Inject(item);
            _models.Add(item);
        }

        await _itemList.Spawn(_models, _views.Add);
        await _interactionRewardSubTooltip.Initialize(Model);
        await Flow.WhenAll(tasks);
    }

    private void OnItemFilled()
    {
        if (Checker.Check(Requirements.ComplexTooltipTutorial))
        {
            SendTutorialEvent(TutorialFillItem);
        }
    }

    private void SendTutorialEvent(string step) => TutorialTracker.Track(step);

    [EventHandler(InteractionEvent.READY)]
    private async Flow OnReady(IEntity entity)
    {
        if (Model?.Entity != entity)
        {
            return;
        }

        await Flow.NextFrame();
        // The model is read again after the wait, as it may have gone in that frame. The bubble
        // closes only if the interaction did start.
        if (Model?.StartInteraction() == true)
        {
            MapTooltipController.CloseActiveTooltip(entity);
            MapTooltipController.RemovePermanentTooltip(entity).SafeForget();
        }
    }
}
