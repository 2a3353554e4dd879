/*
 * Follows a recipe that exists only for a quest, from the moment the kitchen offers it until it is
 * gone from the list. The constructor prepares the kitchen, the ingredients and the open window,
 * so the test starts at the recipe tabs. It then watches two things: which recipes are on offer,
 * and how many pieces the quest still reports as missing.
 */
using Core.UI.Components.Window;
using Engine.Scenes;
using Game.Crafting.UI;
using Game.Expedition.Features.Interaction;
using Game.FlyItems;
using Game.Quests;
using Game.TamselECS;

/// <summary>A quest wants a lens out of the kitchen. Nobody else has any use for one.</summary>
public sealed class LensTests : HomeFixture
{
    private const string Window = "ProductionBuildingPopup";
    private const string Main = "Buttons/Main";

    public LensTests()
        : base("M_001ML_Quest12", lesson: "")
    {
        // Has to come before Open, which needs the kitchen's next blueprint, M_001ML_Kitchen_03,
        // to stand on the map.
        Get<IEcsController>().GetEntity(Find("M_001ML_Kitchen_02")!.InstanceId).Add<InteractionVerified>();
        Give("2 Pots4", "2 Garden3", "2 Bakes2");
        HearPeopleOut();
        Open();
    }

    private static IEnumerable<RecipeTab> Recipes => LoadedScenes.Current.FindAll<RecipeTab>().Where(tab => tab.IsActiveAndEnabled);

    /// <summary>
    /// Adds up the pieces the quest still asks for. Single throws unless the quest is there exactly
    /// once, so this can be read only while it runs.
    /// </summary>
    private static int Missing =>
        ((IQuestObjectiveRecipe)Get<QuestManager>().Quests.Single(quest => quest.Reference.AssetName == "M_001ML_Quest12").Task!)
        .GetMissing().Sum(pack => pack.Amount);

    [Fact]
    public void The_kitchen_opens_on_it_asks_for_its_pieces_once_and_makes_no_other_one()
    {
        Assert.Equal("ReefLens", Recipes.Single(tab => tab.Model.Selected).Model.Recipe.Id);
        Assert.Equal(2, Missing);
        Host.Tap(Main);
        Host.Seconds(1);
        // Once the recipe has started, nothing is missing any more, and that must still hold when
        // it is done a minute later, before the lens is collected.
        Assert.Equal(0, Missing);
        Host.Seconds(60);
        Assert.Equal(0, Missing);

        // It flies to the quest, which goes on without a look at the kitchen.
        Host.Tap(Main);
        Host.Until(() => LoadedScenes.Current.Find<UIFlyItem>() is not null);
        Host.Seconds(1);
        Assert.Null(Host.TryFind(Window));
        Open();
        // With the lens delivered its recipe is off the list and only the ordinary ones remain.
        Assert.Equal(["Toast", "Pancakes", "Picnic"], Recipes.Select(tab => tab.Model.Recipe.Id));
    }

    private void Open()
    {
        Get<WindowManager>().Show(new ProductionBuildingModel(Find("M_001ML_Kitchen_03")!));
        Host.Seconds(1);
    }
}
