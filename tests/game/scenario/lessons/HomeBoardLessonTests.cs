/*
 * Checks two lessons on the home board: the bubble about the first bonus item, and the hand that
 * leads from a quest's card to the window about an item. MergeForBonus and OpenBoardWithWish each
 * bring one of them about from a prepared board or quest. The tests then follow the lesson or go
 * another way, and AssertOver checks that it is passed and has left nothing behind.
 */
using Core.Items;
using Core.PlayerProfile;
using Engine.Assets;
using Engine.Scenes;
using Game.Expedition.Advisor;
using Game.Location;
using Game.Merge;
using Game.Merge.UI;
using Game.Profile;
using Game.Quests;
using Game.Tutorial;

/// <summary>What the board at home says about bonus items, and about the items on the cards of quests.</summary>
public sealed class HomeBoardLessonTests : HomeBoardFixture
{
    private const string Bonus = "BonusItemTutorial";
    private const string Goal = "ItemInfoPopupTutorial";

    [Fact]
    public void The_first_bonus_item_has_a_bubble_until_it_is_used()
    {
        MergeForBonus();
        Assert.True(Host.Shows("A little extra. Tap it twice to keep it."));
        var bonus = Record.Board.Values.Single(item => Config.IsBonusItem(item.Reference)).Position;
        Tap(bonus.X, bonus.Y);
        // One tap isn't enough to end the lesson; only the second uses the item.
        Assert.NotNull(Host.TryFind("CharacterBubble"));
        Tap(bonus.X, bonus.Y);
        AssertOver(Bonus);
    }

    [Fact]
    public void The_bubble_follows_its_bonus_item_and_goes_with_it()
    {
        MergeForBonus();
        var bonus = Record.Board.Values.Single(item => Config.IsBonusItem(item.Reference));
        var place = bonus.Position;
        // The merge left a2 at (1, 0). Dropping it on the bonus item swaps the two, so the bonus
        // item is now at (1, 0) and a2 where that was; the next drag moves a2 on to (8, 6).
        Drag(1, 0, place.X, place.Y);
        Assert.Equal(new AxialPosition(1, 0), bonus.Position);
        Drag(place.X, place.Y, 8, 6);
        Assert.Equal(Item("a2"), At(8, 6)!.Reference);
        Assert.NotNull(Host.TryFind("CharacterBubble"));

        // A pack of -1 takes the bonus item away without any tap, and the lesson must end all the
        // same.
        Get<ItemManager>().Apply(new Transaction(new ConsumablePack(bonus.Reference, -1), TransactionSource.ADMIN));
        AssertOver(Bonus);
    }

    [Fact]
    public void The_bubble_goes_when_the_player_leaves_it()
    {
        MergeForBonus();
        Host.Tap("Page/Home");
        AssertOver(Bonus);
    }

    [Fact]
    public void A_hand_opens_the_window_about_an_item_that_a_quest_asks_for()
    {
        OpenBoardWithWish();
        // Makes sure that it is the tap below that ends the lesson, and not something before it.
        Assert.False(IsPassed(Goal));
        Host.Tap("Goal/Tray");
        AssertOver(Goal);
        Assert.NotNull(Host.TryFind(nameof(ItemInfoPopup)));
    }

    [Fact]
    public void The_hand_is_in_the_window_also_when_many_cards_stand_above_the_item()
    {
        // Three of a2 cover any one of the wishes for two, while the wish for a3 stays open.
        Get<ItemManager>().Apply(new Transaction(new ConsumablePack(Item("a2"), 3), TransactionSource.ADMIN));
        for (var i = 0; i < 6; i++)
        {
            Want("a2", 2, "Other" + i);
        }

        OpenBoardWithWish();
        // Single also fails when two hands are active at once. The point must lie between 0 and
        // 890 in height, or the tap would miss the window.
        var goal = Host.PointOf(LoadedScenes.Current.FindAll<TutorialUiHand>().Single(hand => hand.IsActiveAndEnabled).SceneObject);
        Assert.InRange(goal.Y, 0, 890);
        Host.Tap(goal);
        AssertOver(Goal);
        Assert.NotNull(Host.TryFind(nameof(ItemInfoPopup)));
    }

    [Fact]
    public void Who_suddenly_has_the_item_is_free()
    {
        OpenBoardWithWish();
        // The wish is fulfilled without the window ever being opened, so the lesson has nothing
        // left to show.
        Get<ItemManager>().Apply(new Transaction(new ConsumablePack(Item("a3"), 1), TransactionSource.ADMIN));
        Host.Seconds(2);
        AssertOver(Goal);
    }

    private void MergeForBonus()
    {
        // Must be set before the merge, as the merge is what brings the bonus item.
        Get<IProfileManager>().Get<GameFeaturesRecord>().BonusItemsUnlocked = true;
        Board("a1 a1");
        Drag(0, 0, 1, 0);
        Host.Seconds(1);
    }

    private void OpenBoardWithWish()
    {
        var quest = AssetStore.Current.LoadNow<QuestConfig>("Expeditions/M_001ML/Quests/M_001ML_Quest03")!.Reference;
        Get<LocationManager>().Get<IMergeExpeditionModel>("M_001ML")!.Record.QuestProfile.Get(quest).Status = QuestStatus.Concluded;
        Want("a3", 1);
        // Leaves the board and opens it again, so that it opens with the quest concluded and the
        // wish already there.
        Host.Tap("Page/Home");
        Host.Seconds(1);
        Host.Tap("Merge board");
        Host.Seconds(3);
    }

    private void AssertOver(string lesson)
    {
        // Lessons end some frames after what ends them, so a second passes before the check.
        Host.Seconds(1);
        Assert.True(IsPassed(lesson));
        Assert.Empty(Leftovers.Find());
    }

    private static bool IsPassed(string lesson) => Get<IProfileManager>().Get<TutorialProfile>()
        .IsCompleted(AssetStore.Current.LoadNow<TutorialScriptDescriptor>("Expeditions/M_001ML/Lessons/" + lesson)!.Reference);
}
