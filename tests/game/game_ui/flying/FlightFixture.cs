/*
 * Builds a scene in which coins can fly to a counter. The constructor sets the content, installs
 * effects and flights, registers the map and at last builds a pill whose icon is the landing place
 * for Coin. Derived tests either call Give, which sends out a TransactionEvent, or start flights
 * themselves through Flights.
 */
using Core.Events;
using Core.Items;
using Engine.Assets;
using Engine.Drawing;
using Engine.Injection;
using Engine.Scenes;
using Engine.Text;
using Engine.Ui;
using Game.Effects;
using Game.FlyItems;
using Game.Look;
using Game.UI.UIFlyManager;

/// <summary>The game's own flights and effects, with an empty map and a counter for coins.</summary>
public abstract class FlightFixture : ViewFixture
{
    /// <summary>
    /// Must stay above Coin, which reads it: static initializers run in the order of the text, so
    /// Coin would otherwise meet null.
    /// </summary>
    private static readonly AssetStore s_content = AssetStore.OfProgram(typeof(SwarmsConfig).Assembly);

    protected FlightFixture()
    {
        AssetStore.Current = s_content;
        Screen.Resize(1600, 900);
        LoadedScenes.Current.Active.Create("Camera").Add<Camera>();
        Container.Install<EffectsInstaller>();
        Container.Install<FlyItemsInstaller>();
        Map = new MapOfTest();
        Container.AddInstance(Map);
        Container.Add<UIFlyManager>().Eager();
        Effects.Initialize();

        var pill = new Ui(Pool.SceneObject).Child("Coins").Anchor(1, 1).At(-260, -80);
        pill.Pill("items/coin").Get<Label>().Text = "125";
        // The landing place belongs to the icon, so flights aim there and not at the pill as a
        // whole.
        Counter = new Ui(pill.Element.Transform.Find("Icon")!.SceneObject).LandingPlace(Coin);
        // The pill was built by hand and not by the container, so its components get their
        // dependencies here, after the last one was added.
        Container.InjectTree(pill);
        Frames(2);
    }

    protected static ItemReference Coin { get; } = new(s_content.Catalogue.Find("Common/Items/Coin")!.Guid);

    protected MapOfTest Map { get; }

    protected Ui Counter { get; }

    protected EffectsManager Effects => Container.Get<EffectsManager>();

    protected FlySystem Flights => Container.Get<FlySystem>();

    /// <summary>Lets the player have some coins, and everybody hear of it.</summary>
    protected Transaction Give(int coins, TransactionContext context)
    {
        var transaction = new Transaction(new ConsumablePack(Coin, coins), "test", context);
        // The event is what sets off flights; the context tells where they start.
        Container.Get<EventDispatcher>().Dispatch(new TransactionEvent(transaction));
        return transaction;
    }

    protected sealed class MapOfTest : IWorldViewContainer
    {
        public Transform Container { get; } = LoadedScenes.Current.Active.Create("Map").Transform;
    }
}
