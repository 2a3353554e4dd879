using Core.Common;
using Core.Items;
using Driver;
using Engine.Assets;
using Engine.Platform;
using Game;
using Game.Expedition;
using Game.Location;
using Game.Merge;
using Game.Quests;
using Xunit.Abstractions;

/// <summary>Plays the game from the first start on, and starts it anew after each quest.</summary>
public sealed class CourseTests(ITestOutputHelper output) : IDisposable
{
    private const int PlayedQuests = 13;

    private static readonly string[] s_places = ["P_001PE", "M_001ML", "P_002MM"];

    private readonly string _folder = Directory.CreateTempSubdirectory("course-test-").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void The_course_can_be_played_by_its_quests_alone()
    {
        var concluded = new HashSet<QuestReference>();
        while (concluded.Count < PlayedQuests)
        {
            using var game = Start();
            var player = new SensiblePlayer(game);
            var (begin, energy, coins) = (game.Clock.RealTime, Amount("Energy"), Amount("Coin"));
            QuestReference? next = null;
            for (var deeds = 0; next is null; deeds++)
            {
                player.Act();
                next = ContainerContext.Instance.Container is null ? null : Concluded().FirstOrDefault(quest => !concluded.Contains(quest));
                Assert.True(deeds < 500, $"stuck after {concluded.Count} quests: {player.Thoughts}");
            }

            concluded.Add(next);
            output.WriteLine(
                $"{next.AssetName,-18} {game.Clock.RealTime - begin,6:0} s {Amount("Energy") - energy,5} energy {Amount("Coin") - coins,5} coins");
            game.Seconds(2.5);
        }
    }

    private static int Amount(string item) => ContainerContext.Instance.Container!.Get<ItemManager>()
        .Get<ConsumablePack>(AssetStore.Current.LoadNow<Item>("Common/Items/" + item)!.Reference).Amount;

    private static IEnumerable<QuestReference> Concluded()
    {
        var locations = ContainerContext.Instance.Container!.Get<LocationManager>();
        foreach (var place in s_places)
        {
            var profile = locations.Get<IMergeExpeditionModel>(place)!.Record.QuestProfile;
            foreach (var quest in AssetStore.Current.LoadNow<ExpeditionAssetsConfig>($"Locations/{place}_Assets")!.Quests)
            {
                if (profile.IsConcluded(quest.Reference))
                {
                    yield return quest.Reference;
                }
            }
        }
    }

    private HeadlessHost Start()
    {
        var game = new HeadlessHost(() => GameProgram.Start(), _folder);
        game.Until(() => game.Services.Question is not null || IsPlaying);
        if (game.Services.Question is not null)
        {
            game.Services.Answer(0);
        }

        game.Until(() => IsPlaying);
        game.Seconds(0.5);
        return game;
    }

    private static bool IsPlaying => Application.Current.Tags.GetValueOrDefault("MState") is "CoreState" or "MetaState";
}
