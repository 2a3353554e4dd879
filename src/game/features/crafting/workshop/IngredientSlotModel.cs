using Core.Items;

namespace Game.Crafting.UI;

/// <summary>One thing that a recipe needs.</summary>
/// <param name="item">The thing.</param>
/// <param name="available">How many the player has.</param>
/// <param name="required">How many are needed.</param>
/// <param name="inProgress">Whether it has been used already.</param>
public sealed class IngredientSlotModel(ItemReference item, int available, int required, bool inProgress)
{
    public event Action? InProgressChange;

    public ItemReference Item { get; } = item;

    public int Available { get; } = available;

    public int Required { get; } = required;

    public bool InProgress { get; private set; } = inProgress;

    public void SetInProgress(bool inProgress)
    {
        InProgress = inProgress;
        InProgressChange?.Invoke();
    }
}
