/*
 * Checks that merging yields a bonus item once the unlocking quest has been passed, and still does
 * when the saved flag is lost. CountBonusesOfMerge does one merge on a fresh board, so its result
 * is what that merge gave; Enter changes the place between counts.
 */
using Core.PlayerProfile;
using Engine.Platform;
using Game;
using Game.Profile;
using Game.Quests;
using Shared.TaskUtils;

public sealed class BonusItemTests : BoardFixture
{
    private GameFeaturesRecord Features => Get<IProfileManager>().Get<GameFeaturesRecord>();

    [Fact]
    public void Merges_give_bonus_items_to_everybody_who_is_past_the_quest_that_unlocks_them()
    {
        Assert.Equal(0, CountBonusesOfMerge("a1"));

        Story.Add("Gifts", """
            "task": { "$type": "TutorialTaskConfig", "name": "ui.ok", "icon": "items/coin", "hidden": true },
            "conclusionSteps": [{ "$type": "UnlockBonusItemsStepConfig" }]
            """);
        Get<QuestManager>().SetDirty();
        Host.Seconds(1);
        Assert.Equal(1, CountBonusesOfMerge("a1"));

        Enter("M_001ML", "MetaState");
        // Clears the flag while the quest is already behind the player; entering the next place
        // must make bonuses work again.
        Features.BonusItemsUnlocked = false;
        Enter("P_001PE", "CoreState");
        Host.Tap("Merge board");
        Host.Seconds(0.5);
        Assert.Equal(1, CountBonusesOfMerge("a2"));
    }

    private int CountBonusesOfMerge(string item)
    {
        Board($"{item} {item}");
        Drag(0, 0, 1, 0);
        return Record.Board.Values.Count(piece => Config.IsBonusItem(piece.Reference));
    }

    private void Enter(string place, string state)
    {
        Get<GameStarter>().Enter(place).SafeForget();
        // Entering runs on its own after the call, so the state tag is awaited before the board is
        // used.
        Host.Until(() => Application.Current.Tags["MState"] == state);
        Host.Seconds(2);
    }
}
