/*
 * Checks that windows for a new level or a reward chest wait until the player has let go of the
 * piece in hand, and that the level bar shows the right rest of experience. Gifts are applied
 * straight through the item manager, so the window's timing depends on the touch alone.
 */
using Core.Items;
using Engine.Input;
using Engine.Text;
using Game.Profile;

/// <summary>What the player has earned opens over the board, and waits for their hands.</summary>
public sealed class BoardWindowTests : HomeBoardFixture
{
    [Theory]
    [InlineData("500 Experience", "LevelUpWindow/Continue")]
    [InlineData("1 PorchChest", "RewardChestPopup/Body/Open")]
    public void It_opens_when_the_piece_in_the_hand_lies_on_the_board(string gift, string button)
    {
        Board("b1");
        Touch(0, 0, TouchPhase.Began);
        Touch(3, 2, TouchPhase.Held);
        Touch(4, 3, TouchPhase.Held);
        Assert.True(Get<ItemManager>().Apply(new Transaction(ConsumablePack.Parse(gift), "test")));
        // Half a minute with the finger still down shows that the window is held back by the drag
        // and isn't merely slow.
        Host.Seconds(30);
        Assert.Null(Host.TryFind(button));
        Touch(4, 3, TouchPhase.Ended);
        Assert.Equal(["", "", "", ". . . . b1"], Look());
        Host.Until(() => Host.CanTap(button));
    }

    [Fact]
    public void The_bar_behind_a_new_level_shows_only_what_counts_for_the_next_one()
    {
        Board("b1");
        Get<PlayerController>().PlayerRecord.Level = 3;
        Assert.True(Get<ItemManager>().Apply(new Transaction(ConsumablePack.Parse("115 Experience"), "test")));
        Host.Until(() => Host.CanTap("LevelUpWindow/Continue"));
        Host.Seconds(1);
        // Of the 115 points the bar may show just 5, both behind the open window and after it has
        // closed.
        Assert.Equal("5", ReadBar());
        Host.Tap("LevelUpWindow/Continue");
        Host.Seconds(2);
        Assert.Equal("5", ReadBar());
    }

    private string ReadBar() => Host.Find("MergeScreen/Level/Bar/Amount").Get<Label>()!.Text;
}
