using Engine.Assets;
using Game.Crafting;
using Game.Crafting.Configs;
using Game.Expedition;
using Game.Expedition.Advisor;
using Game.Quests;

/// <summary>The talk about the old lens, and the hand that leads to the kitchen after it.</summary>
public sealed class OldLensTests() : HomeFixture("M_001ML_Quest12", OldLens)
{
    private const string OldLens = "QuestScenarioTutorial";

    private static bool IsHandShown => Get<AdvisorController>().IsActive<TutorialHandEntityModel>();

    [Fact]
    public void The_hand_goes_when_the_kitchen_works_and_comes_again_until_the_quest_is_over()
    {
        for (var visits = 0; visits < 2; visits++)
        {
            PlayUntil(() => IsHandShown);
            Restart();
        }

        PlayUntil(() => IsHandShown);
        var kitchen = Get<IExpeditionContext>().Model!.Map!.Entities.Single(thing => thing.EntityConfig.AssetName == "M_001ML_Kitchen_02");
        Get<CraftingManager>().StartCraft(kitchen.InstanceId, AssetStore.Current.LoadNow<CraftRecipe>("Crafting/Recipes/Toast")!);
        Host.Seconds(0.5);
        Assert.False(IsHandShown);
        Assert.False(IsPassed(OldLens));

        Get<QuestManager>().Quests.Single().Task!.Complete();
        PlayUntil(() => IsPassed(OldLens));
        Assert.Empty(Leftovers.Find());
    }
}
