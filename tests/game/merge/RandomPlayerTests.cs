/*
 * Plays the board at random and checks before each action that the total worth of all pieces is
 * unchanged. Several players follow one another on the same save folder, and each is disposed in
 * whatever state its last action left, so saving and loading are tested along with the moves.
 * Begin lays out the board once, Play runs the actions through Act, and Settle regularly brings
 * the screen to rest to compare it with the record. One random generator with a fixed seed serves
 * all players, so the sequence of choices can be repeated.
 */
using Core.Items;
using Engine.Input;
using Game.Expedition;
using Game.Merge;
using Game.Merge.Data;
using Game.Merge.Events;

/// <summary>
/// Somebody who does everything that can be done with two fingers on a board, most of it senseless, and quits at any
/// moment. Items are worth two of the stage before, so however they are moved, merged and stored, their worth stays.
/// </summary>
public sealed class RandomPlayerTests : IDisposable
{
    private const int Starts = 5;
    /// <summary>
    /// Together with the starts this makes 5 * 2000 = 10,000 actions.
    /// </summary>
    private const int Actions = 2000;

    /// <summary>
    /// Shared by all players of the test, so each start loads what the one before it saved.
    /// </summary>
    private readonly string _folder = Directory.CreateTempSubdirectory("board-test-").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void Ten_thousand_actions_neither_lose_nor_make_an_item()
    {
        var random = new Random(7);
        var (worth, merges) = (0L, 0);
        for (var i = 0; i < Starts; i++)
        {
            using var player = new Player(_folder, random);
            // Only the first player lays out a board and sets the worth. Later ones must find the
            // same worth in the save.
            worth = i == 0 ? player.Begin() : worth;
            merges += player.Play(worth);
        }

        // Guards against a run that proves nothing because hardly any of its random actions led to
        // a merge.
        Assert.True(merges > 50);
    }

    private sealed class Player(string folder, Random random) : BoardFixture(folder)
    {
        public long Begin()
        {
            Board(
                "~a3 ~b2 ~a1 #b1 ~c2 ~a4 ~b3 ~c1 ~a2",
                "~b1 #a2 a1  .   b1  #c1 ~a1 ~b2 ~c3",
                "#c1 b1  .   .   .   .   #b2 ~a2 ~b1",
                "b2  .   .   c1  c1  .   .   #a1 !b3",
                "#a1 .   a1  .   .   b1  b1  #c2 ~a2",
                "~c2 #b2 .   a2  .   .   #a2 ~b1 ~c1",
                "@a7 ~a1 #c1 .   #b1 ~c1 ~a1 oa7 oa7");
            // A supply of 60 more pieces for merging. It is added to the record directly, so the
            // screen has to be refreshed to know of it.
            At(2, 4)!.AddComponent(new StorageItemComponent(Item("a1"), 60));
            Screen.Refresh();
            return Worth();
        }

        /// <summary>Gives the number of merges.</summary>
        public int Play(long worth)
        {
            // Behind the board lies an island, and what is found there would be worth something too.
            Get<ExpeditionsInputModule>().Locked = true;
            // The worth is compared before the action, so the last action of one start is checked
            // by the first comparison of the next, after loading.
            for (var i = 0; i < Actions; i++)
            {
                Assert.Equal(worth, Worth());
                // True for 0 as well, so a freshly loaded board is settled and compared before
                // anything is done to it.
                if (i % 100 == 0)
                {
                    Settle();
                }

                Act();
            }

            return Heard.Events.Count(told => told == MergeItemEvent.MERGED);
        }

        private void Act()
        {
            var (x, y) = (random.Next(9), random.Next(7));
            // Each of the 20 numbers is one share: 6 for a sensible merge, 3 for a drag, 3 for
            // taps, 4 for a loose touch, and 1 each for the screen, undo, the inventory and
            // waiting. The cases are tried from the top, so "< 9" means 6 to 8.
            switch (random.Next(20))
            {
                case < 6:
                    LiftFingers();
                    TryToMerge();
                    break;
                case < 9:
                    Touch(x, y, TouchPhase.Began);
                    Touch(random.Next(9), random.Next(7), TouchPhase.Held);
                    Touch(random.Next(9), random.Next(7), TouchPhase.Ended);
                    break;
                case < 12:
                    Tap(x, y, times: random.Next(1, 3));
                    break;
                case < 16:
                    // A single phase with nothing to complete it: a finger may stay down over many
                    // later actions, or be lifted without having touched.
                    Touch(x, y, (TouchPhase)random.Next(3), finger: random.Next(1, 3));
                    break;
                case 16:
                    _ = Screen.IsActiveAndEnabled ? Screen.Hide() : Screen.Show();
                    break;
                case 17:
                    Get<Core.Events.EventDispatcher>().Dispatch(new MergeItemEvent(MergeItemEvent.UNDO, null));
                    break;
                case 18:
                    TakeFromInventory();
                    break;
                default:
                    Host.Frames(random.Next(1, 20));
                    break;
            }
        }

        private void TryToMerge()
        {
            // Shuffled, so that the first pair found below differs from time to time.
            var free = Record.Board.Values.Where(Manager.CanMoveItem).OrderBy(_ => random.Next()).ToList();
            var goals = Record.Board.Values.Where(item => Manager.CanMergeItem(item) && Manager.CanBeMerged(item)).ToList();
            var pairs = from item in free
                        from goal in goals
                        where item != goal && Manager.CanBeMerged(item) && item.Reference.Equals(goal.Reference)
                        select (item.Position, goal.Position);
            // Without a pair the default tuple comes back, whose two positions are equal, so the
            // comparison sends control on to the storage.
            if (pairs.FirstOrDefault() is var (from, to) && from != to)
            {
                Drag(from.X, from.Y, to.X, to.Y);
            }
            else if (free.Find(item => item.HasComponent<StorageItemComponent>()) is { } storage)
            {
                // The first tap selects the storage and the second takes a piece out, which brings
                // new material for merging.
                Tap(storage.Position.X, storage.Position.Y, times: 2);
            }
        }

        private void TakeFromInventory()
        {
            // The order of the conditions matters: the piece leaves the inventory only once a free
            // cell is known, or it would be lost on a full board. An empty slot gives null and
            // ends the attempt.
            if (Record.Inventory.Count > 0 && Record.GetEmptyPosition(MergeBoardManager.BoardCenter, true) is { } free
                && Record.RemoveFromInventory(random.Next(Record.Inventory.Count)) is { } item)
            {
                item.Position = free;
                Record.AddItem(item);
                Get<Core.Events.EventDispatcher>().Dispatch(new MergeItemEvent(MergeItemEvent.ADDED_TO_FIELD, item));
            }
        }

        /// <summary>Lifts all fingers, opens the screen and compares what it shows with what is saved.</summary>
        private void Settle()
        {
            LiftFingers();
            if (!Screen.IsActiveAndEnabled)
            {
                _ = Screen.Show();
            }

            Host.Seconds(1);
            Look();
            // Two pieces on one cell would make fewer distinct positions than pieces.
            Assert.Equal(Record.Board.Count, Record.Board.Values.Select(item => item.Position).Distinct().Count());
        }

        private void LiftFingers()
        {
            // Act uses two fingers, and either may still be down.
            Touch(0, 0, TouchPhase.Ended);
            Touch(0, 0, TouchPhase.Ended, finger: 2);
        }

        /// <summary>
        /// Counts the board, the inventory and what the storages on both still hold. OfType skips
        /// the empty inventory slots, which are null.
        /// </summary>
        private long Worth() => Record.Board.Values.Concat(Record.Inventory.OfType<MergeItemRecord>()).Sum(item =>
            WorthOf(item.Reference) + (item.GetComponent<StorageItemComponent>() is { } storage ? storage.Amount * WorthOf(storage.ContentItem) : 0));

        /// <summary>
        /// Doubles with each level: two pieces of level 3 are worth 8 + 8 = 16, just as one of
        /// level 4, so a merge leaves the sum alone.
        /// </summary>
        private long WorthOf(ItemReference item) => 1L << Config.GetItemLevel(item);
    }
}
