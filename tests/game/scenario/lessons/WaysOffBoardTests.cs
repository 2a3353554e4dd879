/*
 * Leaves the merge board in the middle of a lesson, by the quest's card, the button or Escape, and
 * checks that the lesson can still be played to its end. The base class holds the test, and xUnit
 * runs its four cases for each derived class. Those name the quest, the tutorial to begin with and
 * the one that must be passed, and bring the player to the board in GoToBoardWithAll.
 */
using Core.UI.Components;
using Engine.Input;
using Engine.Scenes;
using Game.Merge;
using Game.Profile;
using Game.UI;

/// <summary>Lessons that lead off the board. Each goes on wherever the player has got to, and on whichever way.</summary>
public abstract class WaysOffBoardTests(string quest, string first, string last) : HomeFixture(quest, first)
{
    /// <summary>
    /// The anchor of the quest's card, such as "M_001ML_Quest02_Center".
    /// </summary>
    private readonly string _card = quest + "_Center";

    [Theory]
    [InlineData("card", 4)]
    [InlineData("button", 4)]
    [InlineData("Escape", 4)]
    [InlineData("Escape", 0.3)] // Before a hand shows the way.
    public void The_lesson_goes_on_for_whoever_has_left_by(string way, double pause)
    {
        GoToBoardWithAll();
        Host.Seconds(pause);
        switch (way)
        {
            case "card":
                Host.Tap(Host.PointOf(((Component)AnchorManager.GetAnchor(_card)!).SceneObject));
                break;
            case "button":
                Host.Tap("Page/Home");
                break;
            default:
                Host.Press(Key.Escape);
                break;
        }

        Host.Seconds(2);
        // If the board were still open, the rest would not test a lesson that goes on elsewhere.
        Assert.False(Get<IMergeContext>().IsBoardOpen);
        PlayUntil(() => IsPassed(last), deeds: 20);
        Host.Seconds(3);
        Assert.Empty(Leftovers.Find());
    }

    /// <summary>
    /// Must return with the board open and the quest's items given, as the test leaves the board
    /// right afterwards.
    /// </summary>
    protected abstract void GoToBoardWithAll();
}

/// <summary>
/// The one lesson here that ends with another tutorial than it begins with, so the hand-over
/// between the two is played as well.
/// </summary>
public sealed class WayToToastTests() : WaysOffBoardTests("M_001ML_Quest02", "FarmContent14Tutorial", "FarmContent15Tutorial")
{
    protected override void GoToBoardWithAll()
    {
        HearPeopleOut();
        Give("2 Bakes2");
        OpenBoard();
    }
}

public sealed class WayToCottageTests() : WaysOffBoardTests("M_001ML_Quest03", "UpgradeBuildingTutorial", "UpgradeBuildingTutorial")
{
    protected override void GoToBoardWithAll()
    {
        HearPeopleOut();
        OpenBoard();
        Give("1 Pots4", "1 Bakes3", "1 Garden3");
    }
}

public sealed class WayToBarrelTests() : WaysOffBoardTests("M_001ML_Quest10", "LootboxProductionTutorial", "LootboxProductionTutorial")
{
    protected override void GoToBoardWithAll()
    {
        // Until the workshop is out of the fog, and the player has seen that.
        Get<PlayerController>().ProvideLevel(5);
        PlayUntil(() => Get<PlayerController>().PlayerRecord.Level == 5 && Get<Attention>() is { IsFree: true, IsAwaited: false });
        OpenBoard();
        Give("1 Pots3", "1 Garden2");
    }
}
