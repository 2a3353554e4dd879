using Core.Common;
using Core.Items;
using Driver;
using Engine.Assets;
using Engine.Platform;
using Game;
using Game.Quests;
using Game.UI;
using Xunit.Abstractions;

/// <summary>Plays the whole story, from the first start to the last quest, with a kill and a new start after each quest.</summary>
[Trait(SharedTests.Length, "a whole story")]
public sealed class CourseTests(ITestOutputHelper output) : IDisposable
{
    private const int Endless = 500;

    // Seconds. No quest is meant to take longer, whatever it wants.
    private const double Grind = 300;
    private const double Detour = 5 * Grind;

    // The first quests need what lies there.
    private const int Lessons = 3;

    private readonly string _folder = Directory.CreateTempSubdirectory("course-test-").FullName;
    private readonly HashSet<QuestReference> _concluded = [];
    private DateTimeOffset? _time;
    private double _played;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void The_story_can_be_played_to_its_end_by_its_quests_alone()
    {
        while (PlayUntilNextQuestIsOver(Grind))
        {
        }
    }

    /// <summary>Whatever somebody has merged too far or thrown away, arrows lead them to more, on every expedition.</summary>
    [Fact]
    public void Nobody_runs_out_of_anything()
    {
        while (PlayUntilNextQuestIsOver(Detour, isWasteful: _concluded.Count >= Lessons))
        {
        }
    }

    [Fact]
    public void Who_never_restarts_is_shown_one_thing_at_a_time()
    {
        using var game = Start();
        var player = new SensiblePlayer(game);
        var spectator = new Spectator(game);
        ContainerContext.Instance.Container!.Parent!.Inject(spectator);
        var last = StoryQuests.Last;
        for (var deeds = 0; !StoryQuests.IsConcluded(last); deeds++)
        {
            Assert.True(deeds < Endless * 10, $"stuck: {player.Thoughts}");
            player.Act();
        }

        output.WriteLine($"{game.Clock.RealTime / 60:0} minutes, {spectator.Shows} shows");
        Assert.Empty(spectator.Collisions);
        Assert.Empty(spectator.SilentRewards);

        // Whoever had forgotten to let go of the player's attention would keep all others waiting.
        for (var deeds = 0; !Get<Attention>().IsFree; deeds++)
        {
            Assert.True(deeds < 20, $"Something is still shown: {player.Thoughts}");
            player.Act();
        }
    }

    private static int Amount(string item) => Get<ItemManager>()
        .Get<ConsumablePack>(AssetStore.Current.LoadNow<Item>("Common/Items/" + item)!.Reference).Amount;

    /// <summary>False when the story has come to its end.</summary>
    private bool PlayUntilNextQuestIsOver(double most, bool isWasteful = false)
    {
        using var game = Start();
        if (StoryQuests.All.All(quest => _concluded.Contains(quest) || AssetStore.Current.LoadNow<QuestConfig>(quest.Guid)!.Type == QuestType.SideQuest))
        {
            return false;
        }

        if (isWasteful && Application.Current.Tags["MState"] == "CoreState")
        {
            SensiblePlayer.LoseEverything();
        }

        var player = new SensiblePlayer(game);
        var (begin, energy, coins) = (game.Clock.RealTime, Amount("Energy"), Amount("Coin"));
        QuestReference? over = null;
        for (var deeds = 0; over is null; deeds++)
        {
            Assert.True(deeds < Endless, $"stuck after {_concluded.Count} quests: {player.Thoughts}");
            player.Act();
            over = StoryQuests.Concluded.FirstOrDefault(quest => !_concluded.Contains(quest));
        }

        _concluded.Add(over);
        var seconds = game.Clock.RealTime - begin;
        _played += seconds;
        output.WriteLine(
            $"{over.AssetName,-18} {seconds,4:0} s, until minute {_played / 60,2:0} {Amount("Energy") - energy,5} energy {Amount("Coin") - coins,5} coins");
        Assert.True(seconds < most, $"{over.AssetName} takes {seconds:0} seconds: {player.Thoughts}");
        game.Seconds(2.5);
        _time = game.Clock.Now;
        game.Kill(_folder);
        return true;
    }

    private void GoOn()
    {
        if (Clock.Current is HandClock clock)
        {
            clock.Start = _time ?? clock.Start;
        }

        GameProgram.Start();
    }

    private HeadlessHost Start()
    {
        var game = new HeadlessHost(GoOn, _folder);
        game.Arrive();
        game.Seconds(0.5);
        return game;
    }
}
