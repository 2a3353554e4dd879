using Core.GameState;
using Core.Items;
using Core.PlayerProfile;
using Driver;
using Engine.Assets;
using Engine.Platform;
using Game;
using Game.Expedition;
using Game.Expedition.Entities;
using Game.Location;
using Game.Merge;
using Game.Merge.Configs;
using Game.Meta;
using Game.Quests;
using Game.Tutorial;
using Game.UI.Transition;
using Shared.TaskUtils;

/// <summary>The real game at home, for somebody who has just come from the reef and does what hands show.</summary>
public abstract class HomeFixture : IDisposable
{
    private const int ColdKitchen = 13;
    private const int WarmKitchen = 500000;

    private static readonly string[] s_learnt =
    [
        GameTutorialCommonMarks.P001PEQuest02, GameTutorialCommonMarks.P001PeTutorial64A, GameTutorialCommonMarks.P001PEQuest010T01,
        GameTutorialCommonMarks.M002MLQuest02Search, GameTutorialCommonMarks.P001PEQuest012T01,
    ];

    private readonly string _folder = Directory.CreateTempSubdirectory("home-test-").FullName;

    /// <param name="quest">The first that isn't over.</param>
    /// <param name="lesson">The first that thinks and hasn't been learnt.</param>
    /// <param name="missed">Earlier ones that never came.</param>
    protected HomeFixture(string quest = "M_001ML_Quest01", string lesson = "FarmContent11Tutorial", params string[] missed)
    {
        Host = new HeadlessHost(() => GameProgram.Start(), _folder);
        Host.Until(() => Host.Services.Question is not null);
        Host.Services.Answer(0);
        Host.Until(() => Place == "CoreState");
        Array.ForEach(s_learnt, Get<IProfileManager>().Get<GameTutorialRecord>().AddKey);
        SkipTo(quest, lesson, missed);
        GoHome();

        // Until the place is saved.
        Host.Seconds(2.5);
        Player = new SensiblePlayer(Host);
    }

    protected HeadlessHost Host { get; private set; }

    internal SensiblePlayer Player { get; private set; }

    private static string? Place => Application.Current.Tags.GetValueOrDefault("MState");

    public void Dispose()
    {
        Host.Dispose();
        Directory.Delete(_folder, recursive: true);
        GC.SuppressFinalize(this);
    }

    /// <param name="lesson">Its name in the home's Lessons.json.</param>
    protected static bool IsPassed(string lesson) => Get<IProfileManager>().Get<TutorialProfile>()
        .IsCompleted(AssetStore.Current.LoadNow<TutorialScriptDescriptor>("Expeditions/M_001ML/Lessons/" + lesson)!.Reference);

    /// <summary>The key of the step that a lesson is at; none before it begins, and when it is over.</summary>
    protected static string? StepOf(string lesson) => Get<IProfileManager>().Get<TutorialProfile>().ScriptsRecord
        .Find(AssetStore.Current.LoadNow<TutorialScriptDescriptor>("Expeditions/M_001ML/Lessons/" + lesson)!.Reference)?.Step;

    protected static IEntity? Find(string blueprint) =>
        Get<IExpeditionContext>().Model!.Map!.Entities.FirstOrDefault(thing => thing.EntityConfig.AssetName == blueprint);

    protected static void Give(params string[] packs) =>
        Assert.True(Get<ItemManager>().Apply(new Transaction([.. packs.Select(ConsumablePack.Parse)], "test")));

    /// <summary>Takes all that the player has of an item.</summary>
    protected static void Take(string item)
    {
        var all = Get<ItemManager>().Get<ConsumablePack>(AssetStore.Current.LoadNow<Item>("Common/Items/" + item)!.Reference);
        Assert.True(Get<ItemManager>().Apply(new Transaction(all.Negate(), "test")));
    }

    /// <summary>Ends the game as if it had been killed, and starts it again.</summary>
    /// <param name="rest">Seconds before the player does anything. Lessons wait until they have seen where they are.</param>
    protected void Restart(double rest = 1)
    {
        var time = Host.Clock.Now;
        Host.Kill(_folder);
        Host = new HeadlessHost(
            () =>
            {
                ((HandClock)Clock.Current).Start = time;
                GameProgram.Start();
            },
            _folder);
        Host.Until(() => Place is "MetaState" or "CoreState");
        Host.Seconds(rest);
        Player = new SensiblePlayer(Host);
    }

    protected void GoHome()
    {
        Get<IGameStateManager>().Enter<MetaState, DefaultTransition>().SafeForget();
        Host.Until(() => Place == "MetaState");
    }

    protected void OpenBoard()
    {
        Host.Until(() => Host.CanTap("Merge board"));
        Host.Tap("Merge board");
        Host.Seconds(2);
        Assert.True(Get<IMergeContext>().IsBoardOpen);
    }

    /// <summary>Lets people say what the quest is about.</summary>
    protected void HearPeopleOut()
    {
        Host.Until(() => Host.TryFind("Stage/Box/Text") is not null);
        PlayUntil(() => Host.TryFind("Stage/Box/Text") is null);
    }

    /// <summary>Lets the player act until something is so.</summary>
    protected void PlayUntil(Func<bool> condition, int deeds = 60)
    {
        for (; !condition(); deeds--)
        {
            Assert.True(deeds > 0, $"The player is stuck: {Player.Thoughts}");
            Player.Act();
        }
    }

    /// <summary>
    /// Between all sensible deeds the player does anything else, now and then gives the game to somebody without any sense, or
    /// ends it.
    /// </summary>
    protected void MisbehaveUntil(Func<bool> condition, Random random) => PlayUntil(
        () =>
        {
            Mischief.Do(Host, random);
            if (random.Next(3) == 0)
            {
                var monkey = new Monkey(Host, random);
                monkey.Play(random.Next(20));
                monkey.LetGo();
                Host.Seconds(1);
            }

            if (Application.Current.IsQuitAsked || random.Next(12) == 0)
            {
                Restart();
            }

            return condition();
        },
        deeds: 200);

    /// <summary>Lets the player have done at home what comes before a quest, and before a lesson.</summary>
    public static void SkipTo(string quest, string lesson, params string[] missed)
    {
        var assets = AssetStore.Current.LoadNow<MergeExpeditionAssetsConfig>("Locations/M_001ML_Assets")!;
        var home = Get<LocationManager>().Get<IMergeExpeditionModel>("M_001ML")!.Record;
        foreach (var over in assets.Quests.TakeWhile(settings => settings.Reference.AssetName != quest))
        {
            home.QuestProfile.Get(over.Reference).Status = QuestStatus.Concluded;
        }

        if (quest != "M_001ML_Quest01")
        {
            home.AddRemovedEntities(ColdKitchen);
            home.AddAddedEntities(new EntityRecord(WarmKitchen, "Expeditions/M_001ML/Views/M_001ML_Kitchen_02", new AxialPosition(9, 13)));
            Get<IProfileManager>().Get<TutorialProfile>().CompleteTutorial(assets.TutorialConfig!.Tutorials[0].Reference);
        }

        foreach (var learnt in assets.TutorialConfig!.TutorialScripts.TakeWhile(script => script.AssetName != lesson)
            .Where(script => !missed.Contains(script.AssetName)))
        {
            Get<IProfileManager>().Get<TutorialProfile>().CompleteTutorial(learnt.Reference);
        }
    }
}
