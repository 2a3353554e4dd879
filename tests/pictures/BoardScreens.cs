using Core.Events;
using Core.Items;
using Core.PlayerProfile;
using Core.UI.Components.Window;
using Driver;
using Engine.Assets;
using Engine.Scenes;
using Game.Boosters;
using Game.Location;
using Game.Merge;
using Game.Merge.Data;
using Game.Merge.UI;
using Game.Profile;
using Game.Tutorial;
using Game.UI;

/// <summary>Everything that the merge board at home says about its items, beginning and ending at home.</summary>
internal static class BoardScreens
{
    public static IReadOnlyList<Screen> All { get; } =
    [
        new("board_home", game =>
        {
            var items = Get<Game.Items.ItemConfig>();
            Get<ItemManager>().Apply(new Transaction(
                [new ConsumablePack(items.Energy, -30), new ConsumablePack(items.Coin, 1_234_567)], TransactionSource.ADMIN));
            game.Tap("Merge board");
            game.Seconds(1);
        }),
        new("panel_item", game => Look(game, "Garden1"), "item.garden.1"),
        new("panel_net", game => Look(game, "Pots2", new LockedItemComponent()), "item.pots.2"),
        new("panel_fog", game => Look(game, "Pots2", new HiddenItemComponent()), "ui.merge.item.info.hidden"),
        new("panel_bonus", game => Look(game, "CoinPile"), "ui.merge.bonusitem.again.coin"),
        new("panel_storage", game => Look(game, "SeedSack", new StorageItemComponent(Item("Garden1"), 75)), "ui.merge.storage.info.full"),
        new("panel_lootbox", game =>
        {
            Get<IProfileManager>().Get<GameFeaturesRecord>().LootboxUnlocked = true;
            Get<IProfileManager>().Get<MergeLootboxRecord>().Add(Item("Lootbox"), 2);
            Get<EventDispatcher>().Dispatch(new LootboxEvent(LootboxEvent.UNLOCKED));
            Look(game, "Lootbox", new LootboxItemComponent(1, 6));
        }, "ui.merge.lootbox.info"),
        new("panel_scissors", game => Look(game, "Scissors", new BoosterItemComponent(BoosterType.Scissors)), "booster.scissors.description"),
        new("panel_factory", game => Look(game, "Factory", new FactoryItemComponent()), "item.factory"),
        new("panel_last_stage", game => Look(game, "Garden7"), "ui.merge.item.info.maxed"),
        new("panel_trashed", game =>
        {
            game.Tap("Trash");
            game.Seconds(0.3);
        }, "ui.merge.item.info.removed"),
        new("panel_level", game => Look(game, "Garden4", new RestrictedItemComponent(12)), "ui.merge.item.info.restricted"),
        new("panel_storage_empty", game =>
        {
            Look(game, "SeedSack", new StorageItemComponent(Item("Garden1"), 0));
            TapCell(game, Place.X, Place.Y);
        }, "ui.merge.storage.info.empty"),
        new("panel_factory_busy", game =>
        {
            Get<IProfileManager>().Get<GameTutorialRecord>().AddKey(GameTutorialCommonMarks.MergeFactoryTutorial);
            Put("Garden2", 2, 2);
            Put("Pots2", 4, 2);
            Put("Pots2", 5, 2);
            Look(game, "Factory", new FactoryItemComponent());
            Drag(game, 2, 2, Place.X, Place.Y);
            Drag(game, 4, 2, Place.X, Place.Y);
            Drag(game, 5, 2, Place.X, Place.Y);
            game.Until(() => At(Place)!.GetComponent<FactoryItemComponent>()!.IsCrafting, 1);
            TapCell(game, Place.X, Place.Y);
        }, "item.factory"),
        new("panel_factory_free", game => game.Seconds(35), "item.factory"),
        new("panel_factory_ready", game => game.Seconds(26), "ui.merge.factory.finished"),
        new("window_factory", game => OpenInfo(game), "ui.merge.factory.info.title"),
        new("window_lootbox", game =>
        {
            CloseWindow(game);
            Look(game, "Lootbox", new LootboxItemComponent(1, 6));
            OpenInfo(game);
        }, "ui.merge.lootbox.info.inside"),
        new("window_bonus", game =>
        {
            CloseWindow(game);
            Look(game, "CoinPile");
            OpenInfo(game);
        }, "item.coin_pile"),
        new("window_made_item", game =>
        {
            CloseWindow(game);
            var (made, board) = (Item("Pots4"), Get<IMergeContext>().Config.MergeBoard);
            Get<WindowManager>().Show(
                ItemInfoPopupModel.CreateFactory(made, board.GetChain(made)!, board.Factories[0], ItemInfoSource.MergeScreen));
            game.Seconds(0.6);
        }, "ui.merge.item.info.source"),
        new("window_closet", game =>
        {
            CloseWindow(game);
            Put("Garden2", 2, 2);
            Put("Bakes4", 4, 2);
            Look(game, "Closet", new InventoryItemComponent());
            Drag(game, 2, 2, Place.X, Place.Y);
            Drag(game, 4, 2, Place.X, Place.Y);
            TapCell(game, Place.X, Place.Y);
            TapCell(game, Place.X, Place.Y);
            game.Seconds(0.5);
        }, "ui.merge.inventory.tip"),
        new("board_cut", game =>
        {
            CloseWindow(game);
            Put("Scissors", 5, 2, new BoosterItemComponent(BoosterType.Scissors));
            Put("Garden7", Place.X, Place.Y);
            game.Drag(PointOf(game, 5, 2), PointOf(game, Place.X, Place.Y));
            game.Seconds(0.3);
        }),
    ];

    // Where the item lies that a picture is about.
    private static readonly (int X, int Y) Place = (3, 2);

    /// <summary>The board of the place where the player is.</summary>
    private static MergeScreen Board => LoadedScenes.Current.Find<MergeScreen>(includeInactive: true)!;

    /// <summary>Puts an item on the board and selects it.</summary>
    public static void Look(HeadlessHost game, string name, params IMergeRecordComponent[] components)
    {
        Put(name, Place.X, Place.Y, components);
        TapCell(game, Place.X, Place.Y);
    }

    public static void TapCell(HeadlessHost game, int x, int y)
    {
        game.Tap(PointOf(game, x, y));
        game.Seconds(0.4);
    }

    /// <summary>Merges two of these.</summary>
    public static void Merge(HeadlessHost game, string name)
    {
        Put(name, 2, 2);
        Put(name, Place.X, Place.Y);
        Drag(game, 2, 2, Place.X, Place.Y);
    }

    /// <summary>Drops an item onto a free cell, and goes on at once.</summary>
    public static void Drop(HeadlessHost game, string name)
    {
        Put(name, 2, 2);
        Remove(3, 3);
        game.Drag(PointOf(game, 2, 2), PointOf(game, 3, 3));
    }

    /// <summary>Merges that item with another one, and goes on at once.</summary>
    public static void DropOnItsLike(HeadlessHost game, string name)
    {
        Put(name, Place.X, Place.Y);
        game.Drag(PointOf(game, 3, 3), PointOf(game, Place.X, Place.Y));
    }

    public static void CloseWindow(HeadlessHost game)
    {
        game.Tap("Body/Close");
        game.Seconds(0.5);
    }

    private static void OpenInfo(HeadlessHost game)
    {
        game.Tap("Page/Info/Info");
        game.Seconds(0.6);
    }

    private static void Drag(HeadlessHost game, int fromX, int fromY, int toX, int toY)
    {
        game.Drag(PointOf(game, fromX, fromY), PointOf(game, toX, toY));
        game.Seconds(0.4);
    }

    private static System.Numerics.Vector2 PointOf(HeadlessHost game, int x, int y) =>
        game.PointOf(Board.Grid.GetCell(x, y)!.SceneObject);

    private static void Put(string name, int x, int y, params IMergeRecordComponent[] components)
    {
        Remove(x, y);
        var item = new MergeItemRecord(Item(name), new AxialPosition(x, y));
        Array.ForEach(components, component => item.AddComponent(component));
        Get<IMergeContext>().Record.AddItem(item);
        Board.Refresh();
    }

    private static void Remove(int x, int y)
    {
        if (At((x, y)) is { } old)
        {
            Get<IMergeContext>().Record.RemoveItem(old.Id);
            Board.Refresh();
        }
    }

    private static MergeItemRecord? At((int X, int Y) place) => Get<IMergeContext>().Record.Board.Values
        .FirstOrDefault(item => item.Position == new AxialPosition(place.X, place.Y));

    private static ItemReference Item(string name) => new(AssetStore.Current.Catalogue.Find($"Common/Items/{name}")!.Guid);
}
