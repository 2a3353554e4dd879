/*
 * Shows one factory item in a panel with five states. Setting Item leads to UpdateItem, which
 * fetches the factory component and a recipe, and UpdateState then picks the state from these two.
 * While the factory works, each timer update goes through ShowCost, which asks for the price again
 * and may swap the button. The end of the timer and SpeedUp both lead back to UpdateState.
 */
using Core.Common;
using Core.Items;
using Core.UI.Components;
using Core.UI.StateView;
using Engine.Text;
using Game.Merge.Configs;
using Game.Merge.Data;
using Game.Merge.Events;
using Game.UI;

namespace Game.Merge.UI;

/// <summary>What a factory needs, how long it still works, or what can be taken out of it.</summary>
public sealed partial class MergeFactoryInfo : Component, IMergeItemInfo
{
    private const string Recipe = "Recipe";
    private const string Progress = "Progress";
    private const string ProgressFree = "ProgressFree";
    private const string Finished = "Finished";
    private const string Undefined = "Undefined";

    private MergeItemRecord _item = null!;
    private FactoryItemComponent _component = null!;
    /// <summary>
    /// The recipe in work, or else the first one configured for this factory. Null when there is
    /// neither, which shows as Undefined unless a product is waiting.
    /// </summary>
    private MergeFactoryRecipe? _recipe;
    private StateViewContainer _stateView = null!;
    private ListView _ingredientsList = null!;
    private ItemView _resultItem = null!;
    private ItemView _progressItem = null!;
    private ItemView _producedItem = null!;
    private Timer _timer = null!;
    private Label _speedUpCost = null!;

    public MergeItemRecord Item
    {
        set => UpdateItem(value);
    }

    [Inject]
    private IMergeContext Context { get; set; } = null!;

    [Inject]
    private MergeBoardManager MergeBoardManager { get; set; } = null!;

    [Inject]
    private UITutorialLocker UITutorialLocker { get; set; } = null!;

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    private MergeBoardConfig Config => Context.Config.MergeBoard;

    public void UpdateItem(MergeItemRecord item)
    {
        _item = item;
        // The item must have this component: the next statement reads it unchecked.
        _component = item.GetComponent<FactoryItemComponent>()!;

        // An empty factory shows what it could do.
        _recipe = _component.Recipe is { } reference
            ? Config.GetFactoryRecipe(reference)
            : Config.GetFactory(item.Reference)?.Recipes.FirstOrDefault();
        UpdateState();
    }

    protected override void OnEnable()
    {
        // Taken off again in OnDisable, so that a panel enabled twice does not handle each update
        // twice.
        _timer.TimerUpdate += OnTimerUpdate;
        _timer.TimerComplete += OnTimerComplete;
    }

    protected override void OnDisable()
    {
        _timer.TimerUpdate -= OnTimerUpdate;
        _timer.TimerComplete -= OnTimerComplete;
    }

    private void UpdateState()
    {
        // The order matters. A finished product is shown even if no recipe was found, and the null
        // check comes before the two branches that need a recipe.
        if (_component.IsFinished)
        {
            _timer.Reset();
            _producedItem.Item = _component.Result;
            _stateView.State = Finished;
        }
        else if (_recipe is null)
        {
            _stateView.State = Undefined;
        }
        else if (_component.IsCrafting)
        {
            _progressItem.Item = _component.Result;
            ShowCost(_recipe);
            // The lambda reads the field on each call, so after UpdateItem it gives the time of
            // the new item.
            _timer.Countdown(() => _component.TimeLeft, Time.WidgetFormat);
        }
        else
        {
            ShowRecipe(_recipe);
        }
    }

    private void ShowCost(MergeFactoryRecipe recipe)
    {
        var cost = MergeBoardManager.GetSpeedUpCost(_component, recipe);
        _speedUpCost.Text = $"{cost}";
        // A cost of 5 gives Progress with the price "5"; a cost of 0 gives ProgressFree, whose
        // button shows no price.
        _stateView.State = cost > 0 ? Progress : ProgressFree;
    }

    private void ShowRecipe(MergeFactoryRecipe recipe)
    {
        _stateView.State = Recipe;
        _resultItem.Item = recipe.Result;
        _ingredientsList.Spawn<MergeFactoryIngredientModel, MergeFactoryIngredientView>(
            [.. recipe.Ingredients.SelectMany(GetIngredients)]).SafeForget();
    }

    /// <summary>One slot for each piece of the ingredient; those that are there come first.</summary>
    private IEnumerable<MergeFactoryIngredientModel> GetIngredients(ConsumablePack ingredient)
    {
        // With an amount of 3 and one piece placed, the slots get 1, 0, 0. Pieces beyond the
        // amount add no slot.
        var placed = _component.Ingredients.Count(item => item.Equals(ingredient.Reference));
        return Enumerable.Range(0, ingredient.Amount).Select(index => new MergeFactoryIngredientModel(
            new ConsumablePack(ingredient.Reference, 1), index < placed ? 1 : 0));
    }

    private void OnTimerUpdate(Timer timer)
    {
        if (_component.IsCrafting && _recipe is not null)
        {
            ShowCost(_recipe);
        }
    }

    private void OnTimerComplete(Timer timer)
    {
        // UpdateState reads the component afresh, so the panel turns to Finished only if the
        // component itself says so.
        Dispatcher.Dispatch(new MergeFactoryEvent(MergeFactoryEvent.READY, _component.Recipe));
        UpdateState();
    }

    private void SpeedUp()
    {
        // A true answer from the locker means that the tap is ignored.
        if (!UITutorialLocker.Check())
        {
            MergeBoardManager.SpeedUpFactory(_item);
            UpdateState();
        }
    }
}
