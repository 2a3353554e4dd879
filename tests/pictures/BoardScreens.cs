using Core.Events;
using Core.Items;
using Core.PlayerProfile;
using Core.UI.Components.Window;
using Driver;
using Engine.Assets;
using Engine.Scenes;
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
    public static IReadOnlyList<(string Name, Action<HeadlessHost> Show)> All { get; } =
    [
        ("board_home", game =>
        {
            var items = Screens.Get<Game.Items.ItemConfig>();
            Screens.Get<ItemManager>().Apply(new Transaction(
                [new ConsumablePack(items.Energy, -30), new ConsumablePack(items.Coin, 1_234_567)], TransactionSource.ADMIN));
            game.Tap("Merge board");
            game.Seconds(1);
        }),
        ("panel_item", game => TapCell(game, 3, 3)),
        ("panel_net", game => TapCell(game, 0, 2)),
        ("panel_fog", game => TapCell(game, 0, 0)),
        ("panel_bonus", game => TapCell(game, 5, 5)),
        ("panel_storage", game => TapCell(game, 2, 4)),
        ("panel_lootbox", game =>
        {
            Screens.Get<IProfileManager>().Get<GameFeaturesRecord>().LootboxUnlocked = true;
            Screens.Get<IProfileManager>().Get<MergeLootboxRecord>().Add(Item("Lootbox"), 2);
            Screens.Get<EventDispatcher>().Dispatch(new LootboxEvent(LootboxEvent.UNLOCKED));
            TapCell(game, 5, 4);
        }),
        ("panel_scissors", game => TapCell(game, 4, 6)),
        ("panel_factory", game => TapCell(game, 0, 3)),
        ("panel_last_stage", game =>
        {
            Put("Garden7", 3, 2);
            TapCell(game, 3, 2);
        }),
        ("panel_trashed", game =>
        {
            game.Tap("Trash");
            game.Seconds(0.3);
        }),
        ("panel_level", game =>
        {
            Put("Garden4", 3, 2, new RestrictedItemComponent(12));
            TapCell(game, 3, 2);
        }),
        ("panel_storage_empty", game =>
        {
            Put("SeedSack", 4, 2, new StorageItemComponent(Item("Garden1"), 0));
            TapCell(game, 4, 2);
            TapCell(game, 4, 2);
        }),
        ("panel_factory_busy", game =>
        {
            Screens.Get<IProfileManager>().Get<GameTutorialRecord>().AddKey(GameTutorialCommonMarks.MergeFactoryTutorial);
            Put("Garden2", 2, 2);
            Put("Garden2", 5, 2);
            Drag(game, 3, 3, 0, 3);
            Drag(game, 2, 2, 0, 3);
            Drag(game, 5, 2, 0, 3);
            TapCell(game, 0, 3);
        }),
        ("panel_factory_free", game => game.Seconds(46)),
        ("panel_factory_ready", game => game.Seconds(15)),
        ("window_factory", game => OpenInfo(game)),
        ("window_lootbox", game =>
        {
            CloseWindow(game);
            TapCell(game, 5, 4);
            OpenInfo(game);
        }),
        ("window_bonus", game =>
        {
            CloseWindow(game);
            TapCell(game, 5, 5);
            OpenInfo(game);
        }),
        ("window_made_item", game =>
        {
            CloseWindow(game);
            var board = Screens.Get<IMergeContext>().Config.MergeBoard;
            Screens.Get<WindowManager>().Show(
                ItemInfoPopupModel.CreateFactory(Item("Garden3"), board.Chains[0], board.Factories[0], ItemInfoSource.MergeScreen));
            game.Seconds(0.6);
        }),
        ("window_closet", game =>
        {
            CloseWindow(game);
            Drag(game, 4, 3, 0, 6);
            Drag(game, 3, 5, 0, 6);
            TapCell(game, 0, 6);
            TapCell(game, 0, 6);
            game.Seconds(0.5);
        }),
        ("board_cut", game =>
        {
            CloseWindow(game);
            Put("Garden7", 3, 3);
            game.Drag(PointOf(game, 4, 6), PointOf(game, 3, 3));
            game.Seconds(0.3);
        }),
    ];

    /// <summary>The board of the place where the player is.</summary>
    private static MergeScreen Board => LoadedScenes.Current.Find<MergeScreen>(includeInactive: true)!;

    public static void TapCell(HeadlessHost game, int x, int y)
    {
        game.Tap(PointOf(game, x, y));
        game.Seconds(0.4);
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
        var item = new MergeItemRecord(Item(name), new AxialPosition(x, y));
        Array.ForEach(components, component => item.AddComponent(component));
        Screens.Get<IMergeContext>().Record.AddItem(item);
        Board.Refresh();
    }

    private static ItemReference Item(string name) => new(AssetStore.Current.Catalogue.Find($"Common/Items/{name}")!.Guid);
}
