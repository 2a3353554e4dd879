/*
 * Sends highlight events for a button and watches the firefly that flies to it. The constructor
 * builds the services, starts the manager and places an anchored button whose reaction raises a
 * counter. The tests then let time pass and compare that counter with the fireflies still active
 * in the effects container.
 */
using Core.Events;
using Core.GameState;
using Core.PlayerProfile;
using Core.Setup;
using Core.UI.Components;
using Engine.Injection;
using Engine.Input;
using Engine.Scenes;
using Engine.Ui;
using Game.Common;
using Game.FlyItems;
using Game.Tutorial;

public sealed class UIHighlightManagerTests : FlightFixture
{
    private readonly Ui _button;
    private int _reached;

    public UIHighlightManagerTests()
    {
        // Effects are put straight under the pool's transform because Fireflies searches only the
        // direct children there.
        Container.AddInstance(new State { UIEffectsContainer = Pool.Transform });
        Container.Install<SetupInstaller>();
        Container.Install<ProfileInstaller>();
        Container.Get<ISetupManager>().Setup();
        Container.Add<UIHighlightManager>(As.Self).Eager();
        _button = new Ui(Pool.SceneObject).Child("Button").At(500, 300);
        _button.Add<Anchor>().SetId("Button");
        _button.Add<AnchorReaction>().Reaction = () => _reached++;
    }

    /// <summary>
    /// Names are cut at the first space, so a trailing number does not matter to the comparison.
    /// </summary>
    private IEnumerable<string> Fireflies => Pool.Transform.Children
        .Where(child => child.SceneObject.IsActive && child.SceneObject.Get<IFlyItem>() is not null)
        .Select(child => child.SceneObject.Name.Split(' ')[0]);

    [Fact]
    public void A_firefly_shows_the_way_and_the_place_reacts_when_it_arrives()
    {
        Highlight();
        Assert.Equal(["FireflyOverlay"], Fireflies);

        Seconds(1.5);
        Assert.Equal(1, _reached);
        Assert.Empty(Fireflies);
    }

    [Fact]
    public void It_leaves_as_soon_as_the_player_does_anything()
    {
        Highlight();
        Seconds(0.3);
        InputState.Current.Report(Key.Enter);
        Frames(3);
        Assert.Empty(Fireflies);

        // The wait covers the whole flight time of the first test, so a reaction that was merely
        // late would still be counted.
        Seconds(1.5);
        Assert.Equal(0, _reached);
    }

    [Fact]
    public void After_the_tutorial_it_flies_below_the_veils()
    {
        // The mark has to be in the profile before the event is sent, since it decides which of
        // the two fireflies is launched.
        Container.Get<IProfileManager>().Get<GameTutorialRecord>().AddKey(GameTutorialCommonMarks.P001PeTutorial64A);
        Highlight();
        Assert.Equal(["Firefly"], Fireflies);
    }

    private void Highlight() => Container.Get<EventDispatcher>()
        .Dispatch(new UIHighlightEvent(UIHighlightEvent.HIGHLIGHT_WITH_TRAIL, "Button"));

    private sealed class State : IGameStateContext
    {
        public Transform? UIEffectsContainer { get; set; }

        public string AnalyticsSource => "test";
    }
}
