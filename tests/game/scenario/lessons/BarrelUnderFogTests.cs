using Engine.Assets;
using Game.Profile;
using Game.Quests;
using Game.UI;

/// <summary>The lesson about the first barrel begins while the workshop still lies in the fog, which a new level is about to lift.</summary>
public sealed class BarrelUnderFogTests : HomeFixture
{
    private const string Lesson = "LootboxProductionTutorial";

    public BarrelUnderFogTests()
        : base("M_001ML_Quest10", Lesson)
    {
        var quest = AssetStore.Current.LoadNow<QuestConfig>("Expeditions/M_001ML/Quests/M_001ML_Quest10")!.Reference;
        PlayUntil(() => Get<QuestManager>().IsQuestActivated(quest) && Get<Attention>() is { IsFree: true, IsAwaited: false });
        Host.Tap("Merge board");
        Host.Seconds(1.5);
    }

    [Fact]
    public void The_fog_lifts_first_and_then_the_lesson_leads_on()
    {
        Give("1 Pots3", "1 Garden2");
        Get<PlayerController>().ProvideLevel(5);
        PlayUntil(() => IsPassed(Lesson));
        Assert.Empty(Leftovers.Find());
    }
}
