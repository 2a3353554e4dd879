/*
 * Does random deeds on the board and compares the amounts a listener was told with those the
 * player really has. The Ear keeps two accounts from the change events: the last amount told and
 * the sum of all differences. It must Learn the true amounts after a board is laid out, and from
 * then on knows only what it hears. After each deed AssertKnown compares both accounts with the
 * truth, and the marked cells are compared with the places of the wanted pieces.
 */
using Core.Common;
using Core.Events;
using Core.Items;
using Core.PlayerProfile;
using Game.Boosters;
using Game.Merge;
using Game.Merge.Data;
using Game.Merge.Events;
using Game.Profile;
using Game.Profile.Events;
using Game.Quests;

/// <summary>
/// Whatever is done on the board, who hears of nothing but changed amounts knows what the player has, and the pieces that
/// a quest wants are marked.
/// </summary>
public sealed class ToldAmountsTests : HomeBoardFixture
{
    private const int Boards = 6;
    private const int DeedsPerBoard = 50;

    /// <summary>
    /// The fixed seed lets a failing row of deeds be repeated.
    /// </summary>
    private readonly Random _random = new(34);
    private readonly List<ItemReference> _items;
    private readonly Ear _ear = new();

    public ToldAmountsTests()
    {
        // Each stage of each chain is watched, so a change of a piece that a deed does not name is
        // noticed too.
        _items = Config.Chains.SelectMany(chain => chain.Stages).Select(stage => stage.Item).ToList();
        // Connects the handler of the Ear to the events; without it nothing would be heard.
        ContainerContext.Instance.Inject(_ear);
    }

    /// <summary>
    /// The names are read in failure messages, followed by the piece. "merge" and "use" stand twice
    /// to double their odds, 2 in 13 each. Deeds written with "_" don't need the chosen piece. A
    /// deed that finds no goal does nothing, which is fine, as the amounts must agree then too. The
    /// scissors are copied to a list before the drag, since that may change the board being read.
    /// </summary>
    private (string Name, Action<MergeItemRecord> Do)[] Deeds =>
    [
        ("merge", piece => DragOnto(piece, other => other.Reference.Equals(piece.Reference) && other.IsVisible())),
        ("merge", piece => DragOnto(piece, other => other.Reference.Equals(piece.Reference) && other.IsVisible())),
        ("fill the kiln with", piece => DragOnto(piece, other => other.HasComponent<FactoryItemComponent>())),
        ("put into the closet", piece => DragOnto(piece, other => other.HasComponent<InventoryItemComponent>())),
        ("drop anywhere", piece => Drag(piece.Position.X, piece.Position.Y, _random.Next(9), _random.Next(7))),
        ("cut", piece => Record.Board.Values.Where(tool => tool.HasComponent<BoosterItemComponent>()).Take(1).ToList()
            .ForEach(tool => Drag(tool.Position.X, tool.Position.Y, piece.Position.X, piece.Position.Y))),
        ("use", piece => Tap(piece.Position.X, piece.Position.Y, times: 2)),
        ("use", piece => Tap(piece.Position.X, piece.Position.Y, times: 2)),
        ("throw away", piece => Ask(MergeItemEvent.TRASH, piece)),
        ("bring back what was before", _ => Ask(MergeItemEvent.UNDO)),
        ("buy free what lies beside", _ => Ask(MergeItemEvent.UNLOCK, Record.Board.Values.FirstOrDefault(MergeItemChecker.IsLocked))),
        ("wait for the kiln beside", _ => Host.Seconds(61)),
        ("reach level 5 with", _ => Reach(5)),
    ];

    [Fact]
    public void Deeds_without_any_sense_are_all_told_and_none_is_told_twice()
    {
        Get<IProfileManager>().Get<GameFeaturesRecord>().BonusItemsUnlocked = true;
        // More than can ever be gathered here, so the quest stays open and each a2 that is not
        // locked has to be marked.
        Want("a2", 999);
        for (var board = 0; board < Boards; board++)
        {
            LayOut();
            // Comes after the layout, so that both accounts start from the amounts on the new
            // board.
            _ear.Learn(_items.Select(item => new ConsumablePack(item, Amount(item))));
            for (var i = 0; i < DeedsPerBoard; i++)
            {
                var pieces = Record.Board.Values.Where(Manager.CanMoveItem).ToList();
                var piece = pieces[_random.Next(pieces.Count)];
                var (name, deed) = Deeds[_random.Next(Deeds.Length)];
                deed(piece);
                // Gives animations and events time to finish before the accounts are compared.
                Host.Seconds(1);
                AssertKnown($"{name} {piece.Reference.AssetName}");
                Assert.Equal(PlacesOf("a2"), MarkedCells);
            }
        }
    }

    [Fact]
    public void Who_pays_with_a_piece_before_others_have_heard_of_it_confuses_nobody()
    {
        Board("a1 a1 a3");
        _ear.Learn(_items.Select(item => new ConsumablePack(item, Amount(item))));
        // Pays from inside the event about the a1, while the merge is still being told. The new a2
        // is thus gone before its own arrival need have been heard. Whatever the order of the
        // events, both accounts have to end at 0 for it.
        _ear.Heard = item =>
        {
            if (item.Equals(Item("a1")))
            {
                Get<ItemManager>().Apply(new Transaction(new ConsumablePack(Item("a2"), -1), "test"));
            }
        };
        Drag(0, 0, 1, 0);
        Assert.Equal([". . a3"], Look());
        AssertKnown("pay");
    }

    [Fact]
    public void A_quest_counts_the_piece_out_of_a_barrel_but_not_one_that_was_thrown_away_and_brought_back()
    {
        Board("a1");
        Put("Lootbox", 3, 3, new LootboxItemComponent(4, 6));
        Want("a1", 3);
        Host.Seconds(1);
        // Each round takes the a1 away and brings the same one back, so its amount changes but
        // nothing new was gained.
        for (var i = 0; i < 3; i++)
        {
            Ask(MergeItemEvent.TRASH, At(0, 0));
            Ask(MergeItemEvent.UNDO);
            Host.Seconds(0.1);
        }

        Get<LootboxController>().ForceNextItem = Item("a1");
        Tap(3, 3, times: 2);
        // The player has the old a1 and the one from the barrel, 2 in all, but only the one from
        // the barrel counts for the quest.
        Assert.Equal(2, Amount(Item("a1")));
        Assert.Equal(1, Assert.IsAssignableFrom<IQuestObjectiveCount>(Get<QuestManager>().Quests.Single().Task).CurrentCount);
    }

    private static void Ask(string request, MergeItemRecord? piece = null)
    {
        // Only undo makes sense without a piece. Other requests are dropped, for example to unlock
        // when nothing locked is left.
        if (piece is not null || request == MergeItemEvent.UNDO)
        {
            Get<EventDispatcher>().Dispatch(new MergeItemEvent(request, piece));
        }
    }

    private static void Reach(int level)
    {
        Get<IProfileManager>().Get<PlayerRecord>().Level = level;
        // The level is set in the record without any window, so the closing of the window is told
        // by hand for those who wait for it.
        Get<EventDispatcher>().Dispatch(new LevelUpWindowEvent(LevelUpWindowEvent.CLOSED));
    }

    private void LayOut()
    {
        // An earlier deed may have raised the level or spent coins, so both are set back for each
        // board.
        Get<IProfileManager>().Get<PlayerRecord>().Level = 1;
        SetCoins(1000);
        Board(
            "@a7 a1  a1  a2  a2  #a2 ~a3 !b3 !a4",
            "a2  c2  a3  a3  #a1 ~b1 ~b2 #c1 ~a1",
            "c2  .   .   .   b1  b1  d1  #b1 ~a2",
            ".   .   .   .   .   #b2 ~c1 oa7 oa7");
        At(0, 2)!.AddComponent(new StorageItemComponent(Item("b1"), 5));
        // The special pieces go to the last row, which the layout above leaves free.
        Put("Factory", 0, 6);
        Put("Scissors", 1, 6, new BoosterItemComponent(BoosterType.Scissors));
        Put("Scissors", 2, 6, new BoosterItemComponent(BoosterType.Scissors));
        Put("Lootbox", 3, 6, new LootboxItemComponent(4, 6));
    }

    private void DragOnto(MergeItemRecord piece, Func<MergeItemRecord, bool> isGoal)
    {
        // The piece itself would often fit the condition, so it is left out; without another goal
        // nothing is dragged.
        if (Record.Board.Values.FirstOrDefault(other => other != piece && isGoal(other)) is { } goal)
        {
            Drag(piece.Position.X, piece.Position.Y, goal.Position.X, goal.Position.Y);
        }
    }

    /// <summary>
    /// Written and sorted as "x,y" text, to be compared with MarkedCells as it is.
    /// </summary>
    private IEnumerable<string> PlacesOf(string item) => Record.Board.Values
        .Where(piece => piece.Reference.Equals(Item(item)) && piece.NotLocked())
        .Select(piece => $"{piece.Position.X},{piece.Position.Y}").Order();

    /// <summary>
    /// Lists just the items whose accounts are wrong and expects an empty list, so a failure shows
    /// the deed and the numbers together. Both accounts are needed: if a change from 2 to 3 is told
    /// twice, Last is right with 3, but Sum says 4.
    /// </summary>
    private void AssertKnown(string deed) => Assert.Equal((deed, ""), (deed, string.Join(", ", _items
        .Select(item => (Name: item.AssetName, Has: Amount(item), Last: _ear.Last[item], Sum: _ear.Sum[item]))
        .Where(piece => piece.Has != piece.Last || piece.Has != piece.Sum))));

    /// <summary>Remembers the last amount of each item, and what all its changes make together.</summary>
    private sealed class Ear
    {
        /// <summary>
        /// AssertKnown reads both dictionaries by key, so an item that was not learned would throw.
        /// </summary>
        public Dictionary<ItemReference, int> Last { get; } = [];

        public Dictionary<ItemReference, int> Sum { get; } = [];

        public Action<ItemReference>? Heard { get; set; }

        public void Learn(IEnumerable<ConsumablePack> amounts)
        {
            foreach (var pack in amounts)
            {
                Last[pack.Reference] = Sum[pack.Reference] = pack.Amount;
            }
        }

        [EventHandler(ItemEvent.CHANGE)]
        private void Hear(IPack origin, IPack result)
        {
            // Packs of other kinds have no amount to follow and are passed over.
            if (origin is ConsumablePack before && result is ConsumablePack after)
            {
                Last[after.Reference] = after.Amount;
                Sum[after.Reference] = Sum.GetValueOrDefault(after.Reference) + after.Amount - before.Amount;
                // Called last, because the listener may cause another change, which comes back
                // here and needs both accounts up to date.
                Heard?.Invoke(after.Reference);
            }
        }
    }
}
