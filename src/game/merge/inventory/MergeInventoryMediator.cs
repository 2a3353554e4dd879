namespace Game.Inventory;

/// <summary>Runs the merge inventory, where items wait beside the board.</summary>
public sealed class MergeInventoryMediator
{
    public bool HasFreeCell => true;

    public void ShowInventory()
    {
    }
}
