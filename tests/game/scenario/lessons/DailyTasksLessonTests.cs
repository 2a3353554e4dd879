/*
 * Plays the daily tasks lesson from the moment the player reaches level 6. The constructor gives
 * that level and waits until it is saved, so a test may restart the game without losing it. The
 * tests then let the player follow the hands up to a condition, or step in by a tap, a change of
 * language or a restart. How far the lesson has come is read from its step, from the record of the
 * tasks and from what is on the screen.
 */
using System.Numerics;
using Core.Localization;
using Game.DailyTasks;
using Game.DailyTasks.Controller;
using Game.Expedition.Advisor;
using Game.Profile;

/// <summary>The lesson that leads to the first list of daily tasks.</summary>
public sealed class DailyTasksLessonTests : HomeFixture
{
    private const string Lesson = "DailyTasksTutorial";
    private const string List = "DailyTasksView";

    // After the last quest nobody wants anything.
    public DailyTasksLessonTests()
        : base("", Lesson)
    {
        var player = Get<PlayerController>();
        player.ProvideLevel(6);
        PlayUntil(() => player.PlayerRecord.Level == 6);

        // Until the level is saved.
        Host.Seconds(2.5);
    }

    private static DailyTasksController Controller => Get<DailyTasksController>();

    /// <summary>
    /// Reads the saved record and not the screen, so it holds after a restart too. Without a closed
    /// energy task it is false.
    /// </summary>
    private static bool IsFirstCollected => Controller.DailyTasksRecord.Tasks.Any(task => task is { DailyTaskType: DailyTaskType.SpendEnergy, IsClosed: true });

    [Fact]
    public void With_level_6_hands_lead_to_the_list_and_through_its_window()
    {
        PlayUntil(() => Host.TryFind(List) is not null);
        PlayUntil(() => IsFirstCollected);
        PlayUntil(() => Host.TryFind("DailyTasksInfoPopup") is not null);
        PlayUntil(() => Host.TryFind(List) is null);
        Host.Seconds(2);
        Assert.True(IsPassed(Lesson));
        Assert.Empty(Leftovers.Find());
        // By now the last task in the list has counted one step, which collecting the first task
        // should bring.
        Assert.Equal(1, Controller.TaskModels[^1].Record.Current);
        // The list must not come back by itself once the lesson is over.
        Host.Seconds(10);
        Assert.Null(Host.TryFind(List));
    }

    [Fact]
    public void A_tap_anywhere_leads_on_from_the_gifts_without_a_word()
    {
        PlayUntil(() => IsFirstCollected);
        Host.Until(() => Host.Shows(Get<ILocalizationManager>().Localize("ui.merge.dailytasks.tutor.step3")));
        Host.Seconds(1);
        // A point close to the corner, away from the button that a hand would show.
        Host.Tap(new Vector2(5, 5));
        Host.Seconds(0.5);
        // The hint for forbidden taps must stay away, as this tap is a proper way to go on.
        Assert.False(Host.Shows(Get<ILocalizationManager>().Localize("tutor.lock.hint")));
        Assert.True(Get<AdvisorController>().IsActive<TutorialUiHandModel>());
    }

    [Fact]
    public void The_finger_stays_at_its_button_when_another_language_turns_the_list_round()
    {
        // The language changes while the arrow is in sight, so the finger has to follow a button
        // that moves to the other side.
        PlayUntil(() => Host.TryFind("CharacterBubble/Arrow") is not null);
        Get<LocalizationManager>().Set(Locale.AR);
        Host.Seconds(1);
        PlayUntil(() => IsFirstCollected, deeds: 5);
    }

    [Fact]
    public void A_list_that_the_player_opens_before_the_hand_comes_is_explained_at_once()
    {
        PlayUntil(() => StepOf(Lesson) == "Step0");
        Host.Seconds(2.5);
        Restart(rest: 0);
        // The log tells that the lesson runs again, although no hand is there yet. A tap before
        // that would test a list opened without a lesson.
        Host.Until(() => Host.Log.Any(line => line.Text.StartsWith("Running tutorial " + Lesson, StringComparison.Ordinal)));
        Host.Tap("DailyTasks/Button");
        Host.Until(() => Host.TryFind("CharacterBubble/Arrow") is not null);
        PlayUntil(() => IsPassed(Lesson));
        Assert.Empty(Leftovers.Find());
    }

    [Fact]
    public void Who_ends_the_game_on_the_way_keeps_the_list_and_what_they_have_collected()
    {
        PlayUntil(() => StepOf(Lesson) == "Step0");
        Host.Seconds(4);
        Restart();
        PlayUntil(() => IsFirstCollected);
        Host.Seconds(3);
        Restart();
        // Nobody acts after this second start. Time alone must be enough for the lesson to count
        // as passed.
        Host.Seconds(5);
        Assert.True(IsPassed(Lesson));
        Assert.True(IsFirstCollected);
        Assert.Empty(Leftovers.Find());
    }

    [Theory]
    [MemberData(nameof(UnrulyPlayerTests.Seeds), MemberType = typeof(UnrulyPlayerTests))]
    public void Nobody_gets_stuck_who_does_something_else(int seed)
    {
        MisbehaveUntil(() => IsPassed(Lesson), new Random(seed));
        Host.Seconds(5);
        Assert.Empty(Leftovers.Find());
    }
}
