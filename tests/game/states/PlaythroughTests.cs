/*
 * Plays across journeys and restarts to see that merged items and the player's place are kept.
 * Both tests play a first game to its end and then start another on the same folder, reading the
 * board through the IMergeContext.
 */
using Game.Location;
using Game.Merge;
using Game.Merge.Data;

public sealed class PlaythroughTests : LocationFixture
{
    /// <summary>
    /// Asks for the context at every use, because each place has its own board and a kept one would
    /// be out of date after a journey.
    /// </summary>
    private static IEnumerable<MergeItemRecord> Board => Get<IMergeContext>().Record.Board.Values;

    [Fact]
    public void What_a_player_merges_is_still_there_after_a_journey_and_after_the_next_start()
    {
        AxialPosition made;
        using (var game = Play())
        {
            game.Tap("Merge board");
            game.Seconds(0.5);

            // The first tap only selects the crab's basket.
            for (var i = 0; i < 3; i++)
            {
                game.Tap("Cells/1,5");
                game.Seconds(0.5);
            }

            // The two later taps must have given two shells. The array keeps their cells from
            // before the merge, which changes the board.
            var shells = Board.Where(item => item.Reference.AssetName == "Shells1").Select(item => item.Position).ToArray();
            made = shells[1];
            game.Drag($"Cells/{shells[0].X},{shells[0].Y}", $"Cells/{made.X},{made.Y}");
            game.Seconds(1);
            Assert.Equal("Shells2", ItemAt(made));
            Assert.Null(ItemAt(shells[0]));
            game.Tap("Page/Home");
            game.Seconds(0.5);

            game.Tap("Travel");
            Arrive(game, "MetaState");
            // The other place shows its own board, so finding Shells2 after the way back means
            // that the first board was brought back.
            Assert.NotEqual("Shells2", ItemAt(made));
            game.Tap("Travel");
            Arrive(game, "CoreState");
            Assert.Equal("Shells2", ItemAt(made));
        }

        using (Play())
        {
            Assert.Equal("Shells2", ItemAt(made));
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

    /// <summary>
    /// An empty cell gives null, which the test uses to see that the dragged shell has left.
    /// </summary>
    private static string? ItemAt(AxialPosition cell) => Board.FirstOrDefault(item => item.Position == cell)?.Reference.AssetName;
}
