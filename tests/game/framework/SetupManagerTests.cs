/*
 * Checks when the setup manager starts services, going by the ids they grant and depend on. The
 * attributes form a chain: Profile needs nothing, Consent needs Profile, and Social needs both.
 * Each service counts its starts and returns a flow that stays open until the test completes its
 * Outcome, so the tests settle services one at a time and see what that sets off. Witness records
 * the success and failure events in a list shared through the container.
 */
using Core.Events;
using Core.Setup;
using Engine.Flows;
using Engine.Injection;

/// <summary>In which order start-up services begin, and what their outcome means for the others.</summary>
public sealed class SetupManagerTests : GameFixture
{
    private readonly Container _container = new();
    private readonly List<string> _events = [];

    public SetupManagerTests()
    {
        _container.Install<EventsInstaller>();
        _container.Install<SetupInstaller>();
        // Has to be bound before Witness is created, whose constructor takes it.
        _container.AddInstance(_events, As.Self);
        _container.Create<Witness>();
    }

    private ISetupManager Manager => _container.Get<ISetupManager>();

    [Fact]
    public void A_service_starts_once_when_the_last_of_its_dependencies_has_succeeded()
    {
        var (profile, consent, both) = (Add<Profile>(), Add<Consent>(), Add<Social>());
        Manager.Setup();
        Assert.Equal((1, 0, 0), (profile.Starts, consent.Starts, both.Starts));

        // Completing the outcome carries the manager on within the same call, so Consent has
        // started by the next line without a frame passing.
        profile.Outcome.TrySetResult(true);
        Assert.Equal((1, 1, 0), (profile.Starts, consent.Starts, both.Starts));

        consent.Outcome.TrySetResult(true);
        Assert.Equal((1, 1, 1), (profile.Starts, consent.Starts, both.Starts));
        Assert.Equal(["SetupEvent.SUCCESS Profile", "SetupEvent.SUCCESS GDPR"], _events);
    }

    /// <summary>
    /// A service can fail by returning false or by an exception. Both are announced in the same
    /// way, but only the exception also appears among the logged errors.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_failed_service_is_announced_once_and_its_dependants_never_start(bool throws)
    {
        var (profile, consent) = (Add<Profile>(), Add<Consent>());
        Manager.Setup();

        _ = throws ? profile.Outcome.TrySetException(new IOException("broken")) : profile.Outcome.TrySetResult(false);
        // The second run must neither start the failed service again nor repeat its announcement.
        Manager.Setup();

        Assert.Equal(["SetupEvent.FAILURE Profile"], _events);
        Assert.Equal((1, 0), (profile.Starts, consent.Starts));
        Assert.False(Manager.IsReady(SetupID.Profile));
        Assert.Equal(throws, Errors.Any(error => error.Contains("broken")));
    }

    [Fact]
    public void A_late_comer_starts_at_once_if_it_can()
    {
        Manager.Setup();

        // The tuple is evaluated from left to right: Consent is added while Profile is not ready
        // and has to wait, then Profile, which needs nothing, starts while being added.
        Assert.Equal((0, 1), (Add<Consent>().Starts, Add<Profile>().Starts));
    }

    [Fact]
    public void Progress_is_the_share_of_ids_that_are_ready()
    {
        // Outcomes may be completed before Setup runs; the manager then receives flows that have
        // already ended.
        Add<Profile>().Outcome.TrySetResult(true);
        Add<Consent>().Outcome.TrySetResult(true);
        Manager.Setup();

        // The expected share depends on the length of ID_LIST, so adding ids to that list changes
        // it.
        Assert.Equal(0.5f, Manager.Progress(RequiredSetup.ID_LIST));
        // An empty list counts as fully done, so there is no division by zero.
        Assert.Equal(1, Manager.Progress([]));
        Assert.True(Manager.IsReady([]));
        Assert.True(Manager.IsReady([SetupID.Profile, SetupID.GDPR]));
        Assert.False(Manager.IsReady(RequiredSetup.ID_LIST));
    }

    [Fact]
    public void A_service_bound_as_setupable_is_made_and_registered_when_the_container_starts()
    {
        _container.AddSetupable<Profile>();
        // Starting the container creates the service and makes it known to the manager, so it has
        // to come before Setup.
        _container.Start();
        Manager.Setup();

        Assert.Equal(1, _container.Get<Profile>().Starts);
    }

    /// <summary>
    /// Creating a service through its factory also registers it with the manager, which is why the
    /// tests never do that themselves.
    /// </summary>
    private T Add<T>()
        where T : class, ISetupable => _container.Create<SetupFactory<T>>().Create();

    private abstract class Service : ISetupable
    {
        public FlowSource<bool> Outcome { get; } = new();

        public int Starts { get; private set; }

        public Flow<bool> Setup()
        {
            Starts++;
            return Outcome.Flow;
        }
    }

    [Setup(Grant = [SetupID.Profile])]
    private sealed class Profile : Service;

    [Setup(Grant = [SetupID.GDPR], Dependency = [SetupID.Profile])]
    private sealed class Consent : Service;

    [Setup(Dependency = [SetupID.GDPR, SetupID.Profile])]
    private sealed class Social : Service;

    private sealed class Witness(List<string> events)
    {
        [EventHandler(SetupEvent.SUCCESS)]
        [EventHandler(SetupEvent.FAILURE)]
        private void OnSetup(string type, IReadOnlyList<SetupID> setupIDs)
        {
            // Social grants no id, so an event about it would have nothing to name and is left out
            // of the record.
            if (setupIDs.Count > 0)
            {
                events.Add($"{type} {string.Join(' ', setupIDs)}");
            }
        }
    }
}
