/*
 * Builds the cheat controls for the fill mode, storages, items and two resets. Their callbacks act
 * on the live Record, Config and View. The storage controls share the captured variables chosen
 * and amount, so the dropdown decides what the other two work on. Items are given through
 * ItemManager, whereas storages are written straight to the record and the cell. ResetBoard swaps
 * the contents of Record and keeps the object itself.
 */
using Core.Admin.Cheat;
using Core.Common.Extensions;
using Core.Items;
using Engine.Assets;
using Game.Merge.Configs;
using Game.Merge.Data;
using Game.Merge.Events;

namespace Game.Merge;

/// <summary>The board's page in the developer menu.</summary>
public sealed partial class MergeBoardManager : ICheatProvider
{
    private const string AlternativeBoard = "Admin/AlternativeBoard";
    private const int NewStorageAmount = 5;

    private List<CheatItem>? _cheats;

    /// <summary>
    /// The controls are built on first use and then kept, along with what was chosen in them; only
    /// the CheatList around them is new each time.
    /// </summary>
    public IEnumerable<CheatList> Cheats => [new CheatList("Merge", _cheats ??= [.. BuildCheats()])];

    private IEnumerable<CheatItem> BuildCheats()
    {
        yield return BuildFillMode();
        yield return BuildStorages();
        yield return BuildItems();
        yield return new CheatItem.Button("Reset Merge Board", () => ResetBoard(Config));
        yield return new CheatItem.Button(
            "Load alternative Meta Merge Board", () => ResetBoard(AssetStore.Current.LoadNow<MergeBoardConfig>(AlternativeBoard)));
    }

    private static CheatItem.Button BuildFillMode()
    {
        // The callback changes the label of its own button, so the variable has to be declared
        // before the button is built. It is set by the time of a click.
        CheatItem.Button button = null!;
        return button = new CheatItem.Button(Label(), () =>
        {
            MergeItemProvider.FillMode = MergeItemProvider.FillMode == MergeFillMode.FillBoardFirst
                ? MergeFillMode.FillStorageFirst
                : MergeFillMode.FillBoardFirst;
            button.Label = Label();
        }, CheatAction.None);

        static string Label() => "Alternative Fill Mode: "
            + (MergeItemProvider.FillMode == MergeFillMode.FillBoardFirst ? "Enabled" : "Disabled");
    }

    private CheatItem.GroupV BuildStorages()
    {
        var names = Config.StorageItems.Select(storage => storage.StorageItem.AssetName).ToList();
        var chosen = names.FirstOrDefault("");
        var amount = new CheatItem.IncrementInt(0, SetAmount, 1, 5) { Action = CheatAction.Hide };
        // Choose writes to amount, so it can't run before amount exists.
        Choose(chosen);
        return new CheatItem.GroupV(
            new CheatItem.GroupH(
                new CheatItem.Dropdown(chosen, names, Choose),
                new CheatItem.Button("Create Storage", Create))
            { Title = "Storage" },
            amount);

        CheatAction Create()
        {
            var next = CreateStorage(chosen);
            // Reads the amount again, as the board may have had no such storage until now.
            Choose(chosen);
            return next;
        }

        string Choose(string name)
        {
            chosen = name;
            amount.Value = FindStorage(name)?.GetComponent<StorageItemComponent>()?.Amount ?? 0;
            return name;
        }

        int SetAmount(int value)
        {
            if (FindStorage(chosen) is not { } storage)
            {
                Log.Error($"Storage {chosen} not found");
                return value;
            }

            // Fill takes a difference, not a total: going from 5 to 3 passes -2.
            Record.Fill(storage, value - storage.GetComponent<StorageItemComponent>()!.Amount);
            GetItemCell(storage)!.UpdateContentView();
            Dispatcher.Dispatch(new MergeItemEvent(MergeItemEvent.UPDATED, storage));
            return value;
        }
    }

    /// <summary>
    /// Of several storages with one name, the first found is used. The component is required
    /// because SetAmount reads its Amount without a check.
    /// </summary>
    private MergeItemRecord? FindStorage(string name) => Record.Board.Values.FirstOrDefault(
        item => item.Reference.AssetName == name && item.HasComponent<StorageItemComponent>());

    private CheatAction CreateStorage(string name)
    {
        if (Config.StorageItems.FirstOrDefault(storage => storage.StorageItem.AssetName == name) is not { } definition)
        {
            return CheatAction.None;
        }

        if (GetEmptyCell(default, includeOrigin: true) is not { } cell)
        {
            Log.Info($"[Merge] MergeBoardManager: not enough empty space for {name}!");
            return CheatAction.Hide;
        }

        var item = new MergeItemRecord(definition.StorageItem, cell.Position);
        item.AddComponent(new StorageItemComponent(definition.ContentItem, NewStorageAmount));
        // Both steps are needed: FindStorage searches the record, while the cell shows the item.
        Record.AddItem(item);
        cell.SetItem(item);
        return CheatAction.Hide;
    }

    private CheatItem.GroupV BuildItems()
    {
        var items = Config.Chains.SelectMany(chain => chain.Stages).Select(stage => stage.Item)
            .Concat(Config.Factories.Select(factory => factory.FactoryItem)).ToList();
        // The config must have at least one stage or factory, since an empty list throws here.
        var chosen = items[0];
        return new CheatItem.GroupV(
            new CheatItem.Dropdown(chosen.AssetName, items.Select(item => item.AssetName), Choose),
            new CheatItem.IncrementInt(1, Give, 1, 5) { Action = CheatAction.Hide })
        { Title = "Merge Board Items" };

        string Choose(string name)
        {
            chosen = items.Find(item => item.AssetName == name)!;
            return name;
        }

        // Returns the amount asked for, even for a factory: 5 gives one and still returns 5.
        int Give(int amount)
        {
            // One factory is enough for anybody.
            ItemManager.Apply(new Transaction(
                new ConsumablePack(chosen, Config.IsFactory(chosen) ? 1 : amount), TransactionSource.ADMIN));
            return amount;
        }
    }

    private void ResetBoard(MergeBoardConfig? layout)
    {
        // A null layout leaves the old board as it is, because nothing has been removed yet.
        if (layout is not null)
        {
            // The ids are copied first, so that the removals don't disturb the collection being
            // walked.
            Record.Board.Keys.ToList().ForEach(id => Record.RemoveItem(id));
            layout.Create().Board.Values.ForEach(Record.AddItem);
            View.Refresh();
            // Runs after the refresh, so listeners hear of the new amounts once the view has been
            // updated. An item whose count is the same as before gets no event.
            TellChanges(isRestored: true);
        }
    }
}
