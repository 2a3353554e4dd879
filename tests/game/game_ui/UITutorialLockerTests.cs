/*
 * Checks how a general lock and the rules for single targets combine, and which changes are told
 * to listeners. The container creates the locker beside a NotificationController, because asking
 * about a locked target also brings up a hint. Listener is injected into the same container and
 * writes down the events it hears.
 */
using Core.Events;
using Engine.Scenes;
using Game.UI;
using Game.UI.Notifications;

public sealed class UITutorialLockerTests : ViewFixture
{
    private readonly UITutorialLocker _locker;

    public UITutorialLockerTests()
    {
        Engine.Assets.AssetStore.Current = null;
        Container.Add<NotificationController>();
        Container.Add<UITutorialLocker>();
        _locker = Container.Get<UITutorialLocker>();
    }

    [Theory]
    [InlineData(false, null, false)]
    [InlineData(true, null, true)]
    [InlineData(true, false, false)]
    [InlineData(false, true, true)]
    public void A_target_s_own_rule_counts_more_than_the_general_lock(bool general, bool? own, bool expected)
    {
        _locker.Locked = general;
        if (own is { } locked)
        {
            _locker.CreateFineTuningRule(UITutorialLockTargetType.QuestWidget, locked);
        }

        // The order within the tuple matters: IsLocked is called first and brings up the hint that
        // HintIsShown then looks for.
        Assert.Equal((expected, expected), (_locker.IsLocked(UITutorialLockTargetType.QuestWidget), HintIsShown()));
        // A target without a rule and Check both follow the general lock, whatever the rule for
        // the other target says.
        Assert.Equal(general, _locker.IsLocked(UITutorialLockTargetType.HUDMergeButton));
        Assert.Equal(general, _locker.Check());
    }

    [Fact]
    public void Of_several_rules_for_a_target_the_last_one_counts_until_it_ends()
    {
        const UITutorialLockTargetType Target = UITutorialLockTargetType.QuestWidget;
        _locker.CreateFineTuningRule(Target, locked: true);
        var last = _locker.CreateFineTuningRule(Target, locked: false);
        Assert.False(_locker.IsLocked(Target));

        // Ending the newer rule brings back the older one, which locks. The second Dispose must do
        // nothing, or it would take the older rule away too.
        last.Dispose();
        last.Dispose();
        Assert.True(_locker.IsLocked(Target));

        _locker.RemoveFineTuningRule(Target);
        _locker.RemoveFineTuningRule(Target);
        // With no rule left the general lock decides, and it is off from the start.
        Assert.False(_locker.IsLocked(Target));
    }

    [Fact]
    public void Only_a_change_of_the_general_lock_is_told()
    {
        var listener = new Listener();
        Container.Inject(listener);

        // The lock starts open, so the first false and the second true change nothing: four
        // assignments make two events.
        foreach (var value in new[] { false, true, true, false })
        {
            _locker.Locked = value;
        }

        Assert.Equal([UITutorialEvent.LOCKED, UITutorialEvent.UNLOCKED], listener.Told);
    }

    private static bool HintIsShown() => LoadedScenes.Current.Find<Notification>() is not null;

    private sealed class Listener
    {
        public List<string> Told { get; } = [];

        [EventHandler(UITutorialEvent.LOCKED)]
        [EventHandler(UITutorialEvent.UNLOCKED)]
        public void Hear(UITutorialEvent change) => Told.Add(change.Type);
    }
}
