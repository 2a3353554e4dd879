using Engine.Assets;
using Game.Crafting;
using Game.Crafting.Configs;
using Game.Expedition.Advisor;
using Game.Quests;

/// <summary>The talk about the old lens, and the hand that leads to the kitchen after it.</summary>
public sealed class OldLensTests() : HomeFixture("M_001ML_Quest12", OldLens)
{
    private const string OldLens = "QuestScenarioTutorial";

    private static bool IsHandShown => Get<AdvisorController>().IsActive<TutorialHandEntityModel>();

    [Fact]
    public void A_hand_leads_to_the_kitchen_in_each_visit_until_the_quest_is_over()
    {
        PlayUntil(() => IsHandShown);
        Restart();
        PlayUntil(() => IsHandShown);
        Get<CraftingManager>().StartCraft(Find("M_001ML_Kitchen_02")!.InstanceId, AssetStore.Current.LoadNow<CraftRecipe>("Crafting/Recipes/Toast")!);
        Host.Seconds(0.5);
        Assert.False(IsHandShown);
        Assert.False(IsPassed(OldLens));

        Get<QuestManager>().Quests.Single().Task!.Complete();
        PlayUntil(() => IsPassed(OldLens));
        Assert.Empty(Leftovers.Find());
    }
}
