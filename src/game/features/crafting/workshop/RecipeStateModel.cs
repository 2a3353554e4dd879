using Core.Items;
using Game.Processes;

namespace Game.Crafting.UI;

/// <summary>What a workshop has to do with one of its recipes now.</summary>
/// <param name="pack">What the recipe yields.</param>
/// <param name="isLocked">Whether it can't be made here yet.</param>
public sealed class RecipeStateModel(ConsumablePack pack, bool isLocked = false)
{
    public event Action? ProcessItemChange;

    public event Action? CompletedChange;

    public ConsumablePack Pack { get; } = pack;

    /// <summary>The time that it still takes, while it is being made.</summary>
    public IProcessItem? ProcessItem { get; private set; }

    /// <summary>Whether it waits to be taken.</summary>
    public bool IsCompleted { get; private set; }

    public bool IsLocked { get; } = isLocked;

    public bool IsInProgress => ProcessItem is not null;

    public void UpdateProcess(IProcessItem? item)
    {
        ProcessItem = item;
        ProcessItemChange?.Invoke();
    }

    public void Complete() => Set(isCompleted: true);

    public void Reset() => Set(isCompleted: false);

    private void Set(bool isCompleted)
    {
        IsCompleted = isCompleted;
        ProcessItem = null;
        CompletedChange?.Invoke();
    }
}
