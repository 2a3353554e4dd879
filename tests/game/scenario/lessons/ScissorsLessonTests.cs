/*
 * Buys the first scissors on the marsh's board and follows the lesson about them. The constructor
 * does everything up to the purchase, so each test begins with the first speech already due. From
 * there the player either makes the cut or leaves the board, and both must complete the lesson and
 * leave nothing on the screen.
 */
using Core.Items;
using Core.PlayerProfile;
using Engine.Assets;
using Game;
using Game.Boosters;
using Game.Expedition.Advisor;
using Game.Location;
using Game.Tutorial;
using Shared.TaskUtils;

/// <summary>Somebody on the marsh's board buys the first scissors.</summary>
public sealed class ScissorsLessonTests : BoardFixture
{
    public ScissorsLessonTests()
    {
        Get<LocationManager>().Unlock("P_002MM");
        // Entering is not awaited here; the seconds that follow let it happen.
        Get<GameStarter>().Enter("P_002MM").SafeForget();
        Host.Seconds(3);
        Host.Tap("Merge board");
        Host.Seconds(1);

        // There is enough of one piece.
        Board("a4 a3 a3");
        // The coins have to be there before the purchase, which is confirmed with the Buy button.
        Get<ItemManager>().Apply(new Transaction(ConsumablePack.Parse("1000 Coin"), "test"));
        Get<BoostersController>().PurchaseBooster(Scissors);
        Host.Seconds(1);
        Host.Tap("Buy");
        Host.Seconds(2);
    }

    private static ItemReference Scissors => Get<BoostersConfig>().Boosters[0].Item;

    [Fact]
    public void Hands_lead_from_the_button_to_the_first_cut_and_the_player_keeps_the_scissors()
    {
        Assert.True(Host.Shows("Scissors. They"));
        Host.Tap("Scissors/Button");
        Host.Seconds(1);
        Assert.True(Host.Shows("Drop them"));

        // The last point of the hand's path is where the scissors should land: cell (1, 0), the
        // first a3.
        var target = Get<AdvisorController>().GetLifecycle<TutorialUIMoveHandModel>()!.Points[^1];
        Assert.Equal(Screen.Grid.GetCell(1, 0)!.Transform.Position, target);

        // Once beside it.
        Drag(4, 3, 3, 3);
        Host.Seconds(0.5);
        // Starts at (3, 3), where the missed drop left the scissors. The a3 at (1, 0) becomes two
        // a2, one in its place and one below it at (1, 1).
        Drag(3, 3, 1, 0);
        Host.Seconds(2);
        Assert.Equal(["a4 a2 a3", ". a2"], Look());
        // The amount still equals what one purchase gives, so the lesson's cut cost none.
        Assert.Equal(Get<BoostersConfig>().GetConfig(Scissors).PurchaseAmount, Amount(Scissors));
        AssertOver();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_leaves_the_board_instead_is_free(bool hasTaken)
    {
        if (hasTaken)
        {
            Host.Tap("Scissors/Button");
            Host.Seconds(1);
        }

        Host.Tap("Page/Home");
        AssertOver();
    }

    private void AssertOver()
    {
        Host.Seconds(1);
        Assert.True(Get<IProfileManager>().Get<TutorialProfile>().IsCompleted(
            AssetStore.Current.LoadNow<TutorialScriptDescriptor>("Expeditions/P_002MM/Lessons/BoosterScissorsTutorial")!.Reference));
        Assert.Empty(Leftovers.Find());
    }
}
