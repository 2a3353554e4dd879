/*
 * Plays the boards of a new game by doing just what the hints say, and checks how far that leads.
 * FollowHints makes moves until no hint is left or the hint is the home button. Then the test
 * gives the player finds, as a journey to the island would, and goes on until nothing is left to
 * free. The bounds on moves and journeys keep the start from becoming too short or too long.
 */
using Core.Items;
using Driver;
using Engine.Scenes;
using Game.Merge;
using Game.Merge.Data;
using Game.Merge.MergeHints;
using Game.UI;

/// <summary>The boards that new players find.</summary>
public sealed class StarterBoardTests : LocationFixture
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_follows_the_hints_soon_needs_the_island_and_with_its_help_frees_the_whole_board(bool home)
    {
        using var game = Play();
        if (home)
        {
            game.Tap("Travel");
            Arrive(game, "MetaState");
        }

        game.Tap("Merge board");
        game.Seconds(0.5);
        Assert.InRange(FollowHints(game), 15, 100);
        var journeys = 0;
        // The limit ends the loop on a board that can't be freed, and the range check below then
        // fails.
        for (; IsAnythingLeft() && journeys < 100; journeys++)
        {
            // Each journey brings 8 of whatever each configured storage contains.
            var finds = Get<IMergeContext>().Config.MergeBoard.StorageItems.Select(storage => new ConsumablePack(storage.ContentItem, 8));
            Get<ItemManager>().Apply(new Transaction(finds, TransactionSource.ADMIN));
            FollowHints(game);
        }

        Assert.InRange(journeys, 5, 50);
    }

    /// <summary>
    /// Restricted pieces are left out, as they may stay closed on a board that counts as freed.
    /// </summary>
    private static bool IsAnythingLeft() =>
        Get<IMergeContext>().Record.Board.Values.Any(item => item.IsLockedOrHidden() && !item.IsRestricted());

    private static int FollowHints(HeadlessHost game)
    {
        var moves = 0;
        // Searched anew after each move, because the move changes what can be done next.
        while (Get<MergeHintSearch>().FindHint() is { Type: not MergeHintType.HomeButton } hint)
        {
            Follow(game, hint);
            moves++;
        }

        return moves;
    }

    private static void Follow(HeadlessHost game, MergeHintData hint)
    {
        var from = PointOf(game, hint.ItemA!);
        // Two items mean a merge or a move of the first onto the second, a single one is tapped.
        if (hint.ItemB is { } target)
        {
            game.Drag(from, PointOf(game, target));
        }
        else
        {
            game.Tap(from);
        }
    }

    private static System.Numerics.Vector2 PointOf(HeadlessHost game, MergeItemRecord item) =>
        game.PointOf(LoadedScenes.Current.Find<MergeScreen>()!.Grid.GetCell(item)!.SceneObject);
}
