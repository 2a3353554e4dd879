using Core.Items;
using Core.PlayerProfile;
using Engine.Assets;
using Game.Expedition;
using Game.Expedition.Entities;
using Game.Expedition.Features.Interaction;
using Game.Merge.Configs;
using Game.Quests;
using Game.TamselECS;
using Game.Tutorial;

/// <summary>The real game at home, for somebody who has done whatever comes before a quest.</summary>
public abstract class LaterAtHomeFixture : HomeFixture
{
    protected static IEntity? Find(string blueprint) =>
        Get<IExpeditionContext>().Model!.Map!.Entities.FirstOrDefault(thing => thing.EntityConfig.AssetName == blueprint);

    protected static void Give(params string[] packs) =>
        Assert.True(Get<ItemManager>().Apply(new Transaction([.. packs.Select(ConsumablePack.Parse)], "test")));

    /// <summary>Goes on at a quest when people have said what they want, and only these lessons are still to come.</summary>
    protected void SkipTo(string quest, params string[] lessons)
    {
        var place = AssetStore.Current.LoadNow<MergeExpeditionAssetsConfig>("Locations/M_001ML_Assets")!;
        var quests = Get<IExpeditionContext>().Model!.Record.QuestProfile;
        foreach (var earlier in place.Quests.Select(settings => settings.Reference).TakeWhile(reference => reference.AssetName != quest))
        {
            quests.Get(earlier).Status = QuestStatus.Concluded;
        }

        var tutorials = Get<IProfileManager>().Get<TutorialProfile>();
        place.TutorialConfig!.Tutorials.ToList().ForEach(other => tutorials.CompleteTutorial(other.Reference));
        place.TutorialConfig.TutorialScripts.Where(script => !lessons.Contains(script.AssetName)).ToList()
            .ForEach(other => tutorials.CompleteTutorial(other.Reference));

        SaveAndRestart();
        PlayUntil(() => Host.TryFind("Stage/Box/Text") is null);
    }

    protected void SaveAndRestart()
    {
        Host.Seconds(3);
        Restart();
    }

    /// <summary>Puts what it becomes into the place of a thing, as if the player had paid for it.</summary>
    protected void Improve(string blueprint, string next)
    {
        Get<IEcsController>().GetEntity(Find(blueprint)!.InstanceId).Add<InteractionVerified>();
        Host.Until(() => Find(next) is not null, seconds: 60);
        Host.Seconds(2);
    }
}
