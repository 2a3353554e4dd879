using System.Globalization;
using Core.Common;
using Core.GameState;
using Core.JsonCore;
using Core.PlayerProfile;
using Driver;
using Game;
using Game.Meta;
using Game.Profile;
using Game.UI.Transition;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Shared.TaskUtils;

/// <summary>
/// The whole game in the hands of somebody without any sense, from one start to the next. MONKEYS=500 in the environment
/// lets 500 of them play, each differently.
/// </summary>
public sealed class MonkeyTests : IDisposable
{
    private const int Starts = 3;
    private const int Deeds = 300;

    private static readonly int s_monkeys =
        int.Parse(Environment.GetEnvironmentVariable("MONKEYS") ?? "4", CultureInfo.InvariantCulture);

    private readonly string _folder = Directory.CreateTempSubdirectory("monkey-test-").FullName;

    // Makes each state fail that finds the one before it still in memory.
    public MonkeyTests() => Constants.Debug = true;

    public void Dispose()
    {
        Constants.Debug = false;
        Directory.Delete(_folder, recursive: true);
    }

    [Fact]
    public void Whatever_a_player_does_the_game_comes_to_rest_and_saves_all_that_they_have()
    {
        for (var seed = 0; seed < s_monkeys; seed++)
        {
            var random = new Random(seed);
            var folder = Path.Combine(_folder, $"{seed}");
            for (var start = 0; start < Starts; start++)
            {
                var held = Play(folder, random, growsUp: start == 1, $"Monkey {seed} at start {start}");
                var saved = Records(File.ReadAllText(Path.Combine(folder, Constants.PROFILE_FILE_NAME)));
                Assert.Equal(held, saved);
            }
        }
    }

    /// <summary>Gives what the player had in the end.</summary>
    private static string Play(string folder, Random random, bool growsUp, string name)
    {
        using var game = new HeadlessHost(() => GameProgram.Start(), folder);
        var monkey = new Monkey(game, random);
        try
        {
            if (growsUp)
            {
                GrowUp(game);
            }

            monkey.Play(random.Next(Deeds));
            monkey.Settle();
        }
        catch (Exception error)
        {
            throw new InvalidOperationException($"{name} broke the game. It did this: {string.Join(", ", monkey.Deeds)}", error);
        }

        var profile = Get<ProfileManager>().Profile;
        return Records(Json.Serialize(profile, Formatting.None));
    }

    private static string Records(string profile) => JObject.Parse(profile)["Records"]!.ToString();

    /// <summary>Takes the player home, where all has been done, to their first daily tasks.</summary>
    private static void GrowUp(HeadlessHost game)
    {
        game.Until(StartedGames.IsInPlace);
        HomeFixture.SkipTo(quest: "", lesson: "DailyTasksTutorial");
        var level = Get<PlayerController>();
        level.ProvideLevel(6);
        Get<IGameStateManager>().Enter<MetaState, DefaultTransition>().SafeForget();
        game.Seconds(4);
        for (var player = new SensiblePlayer(game); level.PlayerRecord.Level < 6;)
        {
            player.Act();
        }
    }
}
