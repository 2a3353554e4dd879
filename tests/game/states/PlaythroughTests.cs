using Game.Location;
using Game.Merge;

public sealed class PlaythroughTests : LocationFixture
{
    [Fact]
    public void What_a_player_merges_is_still_there_after_a_journey_and_after_the_next_start()
    {
        using (var game = Play())
        {
            game.Tap("Merge board");
            game.Seconds(0.5);
            game.Drag("Cells/2,1", "Cells/4,1");
            game.Seconds(1);
            Assert.Equal("Shells2", ItemAt(4, 1));
            Assert.Null(ItemAt(2, 1));
            game.Tap("Page/Home");
            game.Seconds(0.5);

            game.Tap("Travel");
            Arrive(game, "MetaState");
            Assert.NotEqual("Shells2", ItemAt(4, 1));
            game.Tap("Travel");
            Arrive(game, "CoreState");
            Assert.Equal("Shells2", ItemAt(4, 1));
        }

        using (Play())
        {
            Assert.Equal("Shells2", ItemAt(4, 1));
        }
    }

    [Fact]
    public void The_next_start_leads_to_where_the_player_was()
    {
        using (var game = Play())
        {
            game.Tap("Travel");
            Arrive(game, "MetaState");
        }

        using (Play("MetaState"))
        {
            Assert.Equal("M_001ML", Get<IMergeContext>().Config.ID);
        }
    }

    private static string? ItemAt(int x, int y) => Get<IMergeContext>().Record.Board.Values
        .FirstOrDefault(item => item.Position == new AxialPosition(x, y))?.Reference.AssetName;
}
