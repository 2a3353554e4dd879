/*
 * Checks that the location manager, built from JSON assets in a container, gives each configured
 * location a model and a record, announces changes of state, keeps them over a restart and serves
 * the texts of a place. The constructor writes the assets, opens them and only then starts a
 * session, because Install loads the map from those assets. Tests that need a restart save the
 * profile, let frames pass and call Start again; Locations asks the container on every use, so it
 * isn't tied to the session before.
 */
using Core.Common;
using Core.Events;
using Core.Localization;
using Engine.Assets;
using Engine.Injection;
using Game.Core;
using Game.Location;
using Game.Meta;

public sealed class LocationManagerTests : PlayFixture
{
    private readonly List<string> _told = [];

    public LocationManagerTests()
    {
        Write("Home", """{ "$type": "HomeLocationConfig", "id": "home" }""");
        Write("Reef", """{ "$type": "ExpeditionLocationConfig", "id": "reef", "localizationConfig": "ReefTexts" }""");
        Write("ReefTexts", """
            { "$type": "LocalizationConfig", "localizations": [{ "locale": "EN", "asset": "ReefEn" }, { "locale": "DE", "asset": "ReefDe" }] }
            """);
        // The pair of key and text stands in the comment ahead of an empty JSON object, and
        // Localize is expected to find it there.
        Write("ReefEn", "/*\nrock = Rock\n*/ {}");
        Write("ReefDe", "/*\nrock = Fels\n*/ {}");
        Write("Map", """{ "$type": "LocationConfigMap", "homeLocation": "Home", "locations": ["Reef"] }""");
        OpenContent();
        Start();
    }

    private LocationManager Locations => Container.Get<LocationManager>();

    [Fact]
    public void With_the_profile_every_location_gets_its_record()
    {
        Assert.Equal(["home", "reef"], Locations.Models.Select(model => model.ID));
        Assert.All(Locations.Models, model => Assert.Equal(LocationState.PENDING_UNLOCK, model.Record.State));
        Assert.IsType<MetaRecord>(Locations.Get("home").Record);
        Assert.Same(Locations.Get("reef"), Locations.Get<CoreModel>("reef"));
    }

    [Fact]
    public void A_change_of_state_is_saved_and_told()
    {
        Locations.Unlock("reef");
        Locations.PutTheLocationOnEndTimer("reef");
        Assert.Equal(["LocationEvent.UNLOCK reef", "LocationEvent.TIMER_START reef"], _told);

        // The timer runs for one day from the call, so the expected end is taken before the frames
        // and the restart can move the clock on.
        var end = TimeMachine.NowSeconds() + TimeMachine.DAY_IN_S;
        Profile.ForceSave();
        Frames(2);
        Start();
        Assert.Equal(LocationState.ACTIVE_ON_END_TIMER, Locations.Get("reef").Record.State);
        Assert.Equal(end, Locations.Get("reef").Record.EndTime);
        Assert.IsType<CoreRecord>(Locations.Get("reef").Record);
    }

    [Fact]
    public void The_last_day_of_a_place_does_not_last_for_months_after_a_clock_that_was_ahead()
    {
        // The stored end lies 91 days beyond the unshifted clock. After the restart it has to be
        // one day from the time that then holds.
        TimeMachine.Timelapse = 90 * TimeMachine.DAY_IN_S;
        Locations.PutTheLocationOnEndTimer("reef");
        Profile.ForceSave();
        Frames(2);
        Start();
        Assert.Equal(TimeMachine.NowSeconds() + TimeMachine.DAY_IN_S, Locations.Get("reef").Record.EndTime);
    }

    [Fact]
    public void Nobody_sails_to_a_place_that_is_on_no_map()
    {
        Locations.SetDestination("reef");
        // The refusal must come before anything is assigned, so the earlier destination survives
        // it.
        Assert.Throws<InvalidOperationException>(() => Locations.SetDestination("atlantis"));
        Assert.Equal("reef", Locations.Location);
    }

    [Fact]
    public void A_location_has_its_texts_on_every_visit_in_the_language_of_now()
    {
        var texts = Container.Get<LocalizationManager>();
        Assert.Equal("Rock", texts.Localize("rock"));

        Locations.Get("reef").Dispose();
        texts.Set(Locale.DE);
        // A key without a text comes back as itself, which shows that Dispose took the texts away
        // and that a change of language alone doesn't bring them back.
        Assert.Equal("rock", texts.Localize("rock"));
        Locations.Get("reef").ServeTexts();
        Assert.Equal("Fels", texts.Localize("rock"));
    }

    protected override void Install(Container container)
    {
        container.AddInstance(AssetStore.Current.LoadNow<LocationConfigMap>("Map")!);
        container.Install<LocalizationInstaller>();
        container.Add<LocationManager>(As.Self).Eager();
        container.Add<MetaModelFactory>(As.Interfaces).Eager();
        container.Add<CoreModelFactory>(As.Interfaces).Eager();
        // Nothing asks for the listener, so it has to be eager, and it hears events only once it
        // is injected.
        container.AddFactory(made => { var ear = new Ear(_told); made.Inject(ear); return ear; }).Eager();
    }

    private sealed class Ear(List<string> told)
    {
        [EventHandler(LocationEvent.UNLOCK)]
        [EventHandler(LocationEvent.TIMER_START)]
        private void Hear(LocationEvent happened) => told.Add($"{happened.Type} {happened.LocationID}");
    }
}
