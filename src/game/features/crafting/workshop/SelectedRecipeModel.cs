using Game.Crafting.Configs;
using Game.Expedition.Configs;

namespace Game.Crafting.UI;

/// <summary>What the player can do with the chosen recipe.</summary>
public enum SelectedRecipeStatus
{
    Available = 0,

    /// <summary>Something is missing, or the workshop has other things to do.</summary>
    Disabled = 1,
    InProgress = 2,
    ReadyToCollect = 3,
}

/// <param name="recipe">The chosen recipe.</param>
/// <param name="state">What its tab shows too.</param>
/// <param name="status">What can be done now.</param>
/// <param name="speedUpSettings">What it costs not to wait.</param>
/// <param name="forceFreeButton">Whether that is free all the time.</param>
public sealed class SelectedRecipeModel(
    CraftRecipe recipe, RecipeStateModel state, SelectedRecipeStatus status, SpeedUpSettings speedUpSettings, bool forceFreeButton)
{
    public event Action? StatusChange;

    public CraftRecipe Recipe { get; } = recipe;

    public RecipeStateModel State { get; } = state;

    public SelectedRecipeStatus Status { get; private set; } = status;

    public SpeedUpSettings SpeedUpSettings { get; } = speedUpSettings;

    public bool ForceFreeButton { get; } = forceFreeButton;

    public void ChangeStatus(SelectedRecipeStatus status)
    {
        Status = status;
        StatusChange?.Invoke();
    }
}
