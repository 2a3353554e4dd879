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
    public void Whoever_follows_the_hints_has_long_to_play_and_frees_the_whole_board(bool home)
    {
        using var game = Play();
        if (home)
        {
            game.Tap("Travel");
            Arrive(game, "MetaState");
        }

        game.Tap("Merge board");
        game.Seconds(0.5);
        var moves = 0;
        while (Get<MergeHintSearch>().FindHint() is { Type: not MergeHintType.HomeButton } hint)
        {
            Follow(game, hint);
            moves++;
        }

        Assert.InRange(moves, 400, 1000);
        Assert.DoesNotContain(
            Get<IMergeContext>().Record.Board.Values, item => item.IsLockedOrHidden() && !item.IsRestricted());
    }

    private static void Follow(HeadlessHost game, MergeHintData hint)
    {
        var from = PointOf(game, hint.ItemA!);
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
