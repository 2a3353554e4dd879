using Core.UI.Components;
using Core.UI.StateView;

namespace Game.Crafting.UI;

/// <summary>A recipe to choose.</summary>
public sealed partial class RecipeTab : ListViewComponent<RecipeTabModel>
{
    public const string SELECTED = "Selected";
    public const string NOT_SELECTED = "NotSelected";

    private StateViewContainer _stateViewContainer = null!;
    private RecipeStateDisplay _state = null!;
    private LocalizationModule _name = null!;
    private RecipeTabModel? _shown;

    public override Flow Initialize()
    {
        _shown?.SelectedChange -= ShowSelected;
        _shown = Model;
        _shown.SelectedChange += ShowSelected;
        _name.UpdateKey(Model.Recipe.Name);
        _state.Model = Model.State;
        ShowSelected();
        return Flow.Completed;
    }

    protected override void OnDestroy() => _shown?.SelectedChange -= ShowSelected;

    private void ShowSelected() => _stateViewContainer.State = Model.Selected ? SELECTED : NOT_SELECTED;

    private void OnClick() => Model.Click();
}
