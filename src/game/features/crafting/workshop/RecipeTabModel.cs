using Core.Localization;
using Game.Crafting.Configs;

namespace Game.Crafting.UI;

/// <summary>One of the recipes among which the player chooses.</summary>
public sealed class RecipeTabModel(CraftRecipe recipe, RecipeStateModel state, Action<RecipeTabModel>? clickCallback)
{
    private bool _selected;

    public event Action? SelectedChange;

    public CraftRecipe Recipe { get; } = recipe;

    public RecipeStateModel State { get; } = state;

    /// <summary>What a tap is answered with, if it chooses nothing.</summary>
    public LocalizationText Refusal { get; init; }

    public bool Selected
    {
        get => _selected;
        set
        {
            _selected = value;
            SelectedChange?.Invoke();
        }
    }

    public void Click() => clickCallback?.Invoke(this);
}
