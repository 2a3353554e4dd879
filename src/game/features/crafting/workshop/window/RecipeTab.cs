/*
 * Binds a recipe to a tab: its name, its dish, what it yields and whether it is chosen. Initialize
 * follows the model's SelectedChange and hands the recipe's state to the display, which keeps
 * itself up to date from then on. A tap goes either to the model or to a tooltip.
 */
using Core.UI.Components;
using Core.UI.StateView;
using Core.UI.Tooltips.Components;
using Engine.Ui;

namespace Game.Crafting.UI;

/// <summary>A recipe to choose.</summary>
public sealed partial class RecipeTab : ListViewComponent<RecipeTabModel>
{
    public const string SELECTED = "Selected";
    public const string NOT_SELECTED = "NotSelected";

    private StateViewContainer _stateViewContainer = null!;
    private RecipeStateDisplay _state = null!;
    private LocalizationModule _name = null!;
    private Image _dish = null!;
    private SceneObject _gain = null!;
    private TooltipPresenter _tooltip = null!;
    private RecipeTabModel? _shown;

    public override Flow Initialize()
    {
        // A tab can be given another model, and the former one must no longer change its
        // highlight.
        _shown?.SelectedChange -= ShowSelected;
        _shown = Model;
        _shown.SelectedChange += ShowSelected;
        _name.UpdateKey(Model.Recipe.Name);
        _dish.Picture = Model.Recipe.Sprite;

        // A single thing is the dish itself.
        _gain.SetActive(Model.Recipe.Product.Amount > 1);
        _state.Model = Model.State;
        ShowSelected();
        return Flow.Completed;
    }

    protected override void OnDestroy() => _shown?.SelectedChange -= ShowSelected;

    private void ShowSelected() => _stateViewContainer.State = Model.Selected ? SELECTED : NOT_SELECTED;

    private void OnClick()
    {
        // A valid refusal text takes the place of the click: the player reads the reason and the
        // model hears nothing.
        if (Model.Refusal.IsValid)
        {
            _tooltip.ShowTooltip(Model.Refusal);
        }
        else
        {
            Model.Click();
        }
    }
}
