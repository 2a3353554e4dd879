using Core.Items;
using Engine.Input;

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
        Host.Seconds(30);
        Assert.Null(Host.TryFind(button));
        Touch(4, 3, TouchPhase.Ended);
        Assert.Equal(["", "", "", ". . . . b1"], Look());
        Host.Until(() => Host.CanTap(button));
    }
}
