/*
 * Plays the barrel lesson from a board that is already open, with the quest active but level 5 not
 * yet given. The constructor waits until the player's attention is free, then opens the board. One
 * test adds the ingredients and the level and plays to the end, the other adds the ingredients
 * behind an open window.
 */
using Engine.Assets;
using Engine.Input;
using Game.Expedition.Advisor;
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
        // The ingredients come before the level, so the lesson has its costs while the workshop is
        // still in the fog.
        Give("1 Pots3", "1 Garden2");
        Get<PlayerController>().ProvideLevel(5);
        PlayUntil(() => IsPassed(Lesson));
        Assert.Empty(Leftovers.Find());
    }

    [Fact]
    public void Who_gets_the_last_ingredient_in_a_window_over_the_board_is_led_on_when_it_is_closed()
    {
        Host.Tap("Energy/More");
        Host.Seconds(1);
        Give("1 Pots3", "1 Garden2");
        Host.Seconds(2);
        // While the window is open, the lesson must not have left anything on the screen.
        Assert.Empty(Leftovers.Find());
        Host.Press(Key.Escape);
        Host.Until(() => Get<AdvisorController>().GetLifecycle<TutorialUiHandModel>()?.Anchor == "MergeBoardBack");
    }
}
