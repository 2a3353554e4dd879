/*
 * Writes a small set of items and their config as JSON into a temporary folder and opens an
 * AssetStore on it. Start then builds a container with events, setup, profile and items on top.
 * The data folder of the base fixture outlives each container, so a second Start finds what the
 * first one saved. A test that writes further content has to open the store again, through
 * OpenContent or LoadAnew, to be sure of reading it.
 */
using Core.Events;
using Core.Items;
using Core.PlayerProfile;
using Core.Setup;
using Engine.Assets;
using Engine.Files;
using Engine.Injection;

/// <summary>
/// The services that hold what a player has, on a content folder of their own. <see cref="Start"/> is the start of the
/// program; call it again for the next one.
/// </summary>
public abstract class PlayFixture : GameFixture
{
    private readonly string _content = Directory.CreateTempSubdirectory("content-test-").FullName;

    protected PlayFixture()
    {
        Write("Items", """
            [
              { "$type": "Item", "$name": "Coin" },
              { "$type": "Item", "$name": "Energy" },
              { "$type": "Item", "$name": "Hat" },
              { "$type": "Item", "$name": "Stranger" }
            ]
            """);
        // Stranger is missing from "items" on purpose of the tests: it exists as an asset, but the
        // config doesn't list it. Energy begins at its maximum of 100, coins at 50.
        Write("Common/Configs/ItemConfig", """
            {
              "$type": "Game.Items.ItemConfig",
              "items": ["Items/Coin", "Items/Energy", "Items/Hat"],
              "coin": "Items/Coin",
              "energy": "Items/Energy",
              "rechargeables": [{ "item": "Items/Energy", "interval": 300, "maximum": 100 }],
              "initialItems": [
                { "$type": "ConsumablePack", "reference": "Items/Coin", "amount": 50 },
                { "$type": "ConsumablePack", "reference": "Items/Energy", "amount": 100 }
              ]
            }
            """);
        OpenContent();
    }

    /// <summary>
    /// The guid is looked up in the current store at each call, so a store must be open.
    /// </summary>
    protected static ItemReference Coin => new(GuidOf("Items/Coin"));

    protected static ItemReference Energy => new(GuidOf("Items/Energy"));

    protected static ItemReference Hat => new(GuidOf("Items/Hat"));

    protected static ItemReference Stranger => new(GuidOf("Items/Stranger"));

    /// <summary>
    /// Empty at first, so that Start and Dispose have something to dispose of even before the first
    /// start. The properties below ask the current container each time; a service kept from before
    /// a Start belongs to a disposed one.
    /// </summary>
    protected Container Container { get; private set; } = new();

    protected ProfileManager Profile => Container.Get<ProfileManager>();

    protected ItemManager Items => Container.Get<ItemManager>();

    protected EventDispatcher Dispatcher => Container.Get<EventDispatcher>();

    public override void Dispose()
    {
        // The base comes last: it still listens to the log while the container is disposed of, and
        // it may throw for an unexpected error.
        Container.Dispose();
        AssetStore.Current = null!;
        Directory.Delete(_content, recursive: true);
        base.Dispose();
    }

    protected void Start(bool setup = true)
    {
        Container.Dispose();
        Container = new Container();
        Container.Install<EventsInstaller>();
        Container.Install<SetupInstaller>();
        Container.Install<ProfileInstaller>();
        Container.Install<ItemsInstaller>();
        // Before Container.Start, so that a test's own services start together with the others.
        Install(Container);
        Container.Start();
        if (setup)
        {
            Container.Get<ISetupManager>().Setup();
        }
    }

    /// <summary>Adds the services that a test looks at.</summary>
    protected virtual void Install(Container container)
    {
    }

    protected void Quit() => Dispatcher.Dispatch(new SignalEvent(Core.Common.ApplicationEventSignal.QUIT));

    protected int Amount(ItemReference item) => Items.Get<ConsumablePack>(item).Amount;

    protected bool Give(ItemReference item, int amount) =>
        Items.Apply(new Transaction(new ConsumablePack(item, amount), TransactionSource.ADMIN));

    protected void Write(string name, string json) => SafeFile.Write(Path.Combine(_content, name + ".json"), json);

    protected void WriteText(string name, string text) => SafeFile.Write(Path.Combine(_content, name + ".txt"), text);

    /// <summary>Loads a config as it was last written.</summary>
    protected T LoadAnew<T>(string name)
        where T : ConfigAsset
    {
        OpenContent();
        return AssetStore.Current.LoadNow<T>(name)!;
    }

    /// <summary>
    /// GetType gives the concrete test class even in this constructor, so the store also gets the
    /// assembly of the tests.
    /// </summary>
    protected void OpenContent() => AssetStore.Current = new AssetStore(_content, typeof(Item).Assembly, GetType().Assembly);

    private static string GuidOf(string key) => AssetStore.Current.Catalogue.Find(key)!.Guid;
}
