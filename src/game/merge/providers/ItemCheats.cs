/*
 * Builds a cheat group with a dropdown of items and a number field for the amount of the chosen
 * one. The local functions share the selected item and the field: Select shows how many are owned,
 * and Give applies a change.
 */
using Core.Admin.Cheat;
using Core.Items;

namespace Game.Merge;

/// <summary>The entries with which developers give themselves items.</summary>
internal static class ItemCheats
{
    public static IEnumerable<CheatItem> Build(string title, IReadOnlyList<ItemReference> items, ItemManager manager)
    {
        // An empty list gives no entry at all; otherwise the first item starts out selected.
        if (items is not [var selected, ..])
        {
            yield break;
        }

        CheatItem.IncrementInt amount = null!;
        amount = new(1, Give, 1, 5) { Action = CheatAction.Hide };
        yield return new CheatItem.GroupV(
            new CheatItem.Dropdown(selected.AssetName, items.Select(item => item.AssetName), Select), amount)
        { Title = title };

        string Select(string name)
        {
            selected = items.First(item => item.AssetName == name);
            amount.Value = AmountOf(selected);
            return name;
        }

        int Give(int value)
        {
            // A transaction takes the difference, not the total: with 5 shown and 8 entered, it
            // gives 3. The count is then read back, so a refused change shows what is really
            // owned.
            manager.Apply(new Transaction(new ConsumablePack(selected, value - amount.Value), TransactionSource.ADMIN));
            return AmountOf(selected);
        }

        int AmountOf(ItemReference item) => manager.Get<ConsumablePack>(item).Amount;
    }
}
