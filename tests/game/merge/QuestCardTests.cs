/*
 * Tests the quest cards on the board screen: when they come and go, which pieces they show and
 * mark, and where a tap on them leads. Quests are added with Want or as JSON through Story, then
 * ShowCards lets the board build its cards, and Cards tells which are visible. Leaving and
 * arriving take time, so the tests let seconds or frames pass between a change and its check. The
 * search task at the end exists for these tests and counts how often a card asks it to search.
 */
using Core.Events;
using Core.Items;
using Engine.Input;
using Engine.Scenes;
using Game.Expedition.Advisor;
using Game.Merge;
using Game.Merge.Events;
using Game.Merge.UI;
using Game.Quests;

public sealed class QuestCardTests : BoardFixture
{
    [Fact]
    public void A_quest_that_comes_while_another_takes_its_leave_gets_its_card()
    {
        Want("a2", 1, "First");
        ShowCards();
        Assert.Equal(["First"], Cards);

        // The second quest arrives while the first card is still leaving, so Cards names the first
        // one until its leave is over.
        Get<QuestManager>().Quests.Single().Task!.Complete();
        Want("a3", 1, "Second");
        Assert.Equal(["First"], Cards);
        Host.Seconds(3);
        Assert.Equal(["Second"], Cards);
    }

    [Fact]
    public void What_the_next_card_wants_is_marked_with_it_and_a_piece_that_is_held_meanwhile_leaves_no_mark()
    {
        Board("a2 a3");
        Want("a2", 1, "First");
        ShowCards();
        Assert.Equal(["0,0"], MarkedCells);

        // The finger keeps hold of the a2 while the quests change and drops it only at column 4.
        // The mark must then be on the a3 at 1,0, and neither on the a2's old cell nor on its new
        // one.
        Touch(0, 0, TouchPhase.Began);
        Touch(3, 0, TouchPhase.Held);
        Get<QuestManager>().Quests.Single().Task!.Complete();
        Want("a3", 1, "Second");
        Host.Seconds(3);
        Touch(4, 0, TouchPhase.Held);
        Touch(4, 0, TouchPhase.Ended);
        Assert.Equal([". a3 . . a2"], Look());
        Assert.Equal(["1,0"], MarkedCells);
    }

    [Fact]
    public void A_piece_that_no_chain_of_the_board_has_leads_on_as_the_card_does()
    {
        // The cost has two entries, so the card shows two pieces. Tapping the Coin must reach
        // Search of the task, which raises Searches to 1.
        Story.Add("Recipe", """ "task": { "$type": "SearchTaskConfig", "name": "ui.ok", "icon": "items/coin", "cost": ["2 Driftwood3", "9999 Coin"] } """);
        ShowCards();
        var task = (SearchTaskModel)Get<QuestManager>().Quests.Single().Task!;
        var pieces = LoadedScenes.Current.FindAll<MergeQuestGoalItemView>().Where(piece => piece.IsActiveAndEnabled).ToList();
        Assert.Equal(2, pieces.Count);
        Host.Tap(Host.PointOf(pieces.Single(piece => piece.Model!.Item.AssetName == "Coin").SceneObject));
        Assert.Equal(1, task.Searches);
    }

    [Fact]
    public void A_card_shows_rewards_of_every_kind()
    {
        // The unlimited reward has a period of 600 seconds, which the card has to show as "10 m".
        Story.Add("Rich", $$"""
            "task": {
              "$type": "ItemAddedTaskConfig", "reference": "{{Item("a2").Guid}}", "count": 1, "name": "ui.ok", "icon": "items/coin",
              "rewards": ["5 Coin", { "$type": "UnlimitedPack", "reference": "Common/Items/Energy", "period": 600 }]
            }
            """);
        ShowCards();
        Assert.True(Host.Shows("10 m"));
    }

    [Fact]
    public void A_quest_that_is_done_stays_so_on_its_card_though_its_piece_is_merged_away_and_the_card_leads_to_where_it_goes_on()
    {
        Board("a2 a2 #a3 a1 a1");

        // The end of the quest is told on the map.
        Story.Add("Talk", $$"""
            "task": { "$type": "ItemCountTaskConfig", "reference": "{{Item("a3").Guid}}", "count": 1, "name": "ui.ok", "icon": "items/coin" },
            "completionSteps": [{ "$type": "DialogStepConfig", "dialog": "Expeditions/P_001PE/Dialogs/P_001PE_Quest02_A" }]
            """);
        ShowCards();
        // The two a2 make an a3, which fulfils the quest. The next drag merges this a3 into the
        // one at column 2, so none of that stage need be left, yet the card must still say 1 of 1.
        Drag(0, 0, 1, 0);
        Host.Seconds(2);
        Drag(1, 0, 2, 0);
        Host.Seconds(1);
        Assert.Equal(["Talk"], Cards);
        Assert.True(LoadedScenes.Current.Find<MergeQuestWidget>()!.IsReady);
        var piece = LoadedScenes.Current.Find<MergeQuestGoalItemView>()!.Model;
        Assert.Equal((1, 1), (piece.Current, piece.Total));
        // The tap on the finished card has to close the board, as the closing dialog does not take
        // place there.
        Host.Tap(Host.PointOf(LoadedScenes.Current.Find<MergeQuestWidget>()!.SceneObject));
        Host.Seconds(1);
        Assert.False(Get<IMergeContext>().IsBoardOpen);
    }

    [Fact]
    public void A_card_that_takes_its_leave_says_that_all_is_there()
    {
        Board("a1 a1");
        Want("a2", 1);
        ShowCards();
        Drag(0, 0, 1, 0);
        var card = LoadedScenes.Current.Find<MergeQuestWidget>()!;
        // The leave does not start in the same frame as the merge, so wait for it first; otherwise
        // the loop below could end without checking anything.
        Host.Until(() => card.IsAnimating);
        while (card.IsAnimating)
        {
            // Looked up anew in each frame, so a piece whose model is replaced or reset during the
            // animation is noticed.
            var piece = card.SceneObject.GetInChildren<MergeQuestGoalItemView>()!.Model!;
            Assert.Equal(1, piece.Current);
            Host.Frames(1);
        }
    }

    [Fact]
    public void A_quest_that_ends_quietly_takes_its_card_along()
    {
        // With showCompletion off the quest ends without a show of its own, and the card has to go
        // all the same.
        Story.Add("Quiet", $$"""
            "task": {
              "$type": "ItemAddedTaskConfig", "reference": "{{Item("a2").Guid}}", "count": 1, "showCompletion": false,
              "name": "ui.ok", "icon": "items/coin"
            }
            """);
        ShowCards();
        Assert.Equal(["Quiet"], Cards);
        Get<QuestManager>().Quests.Single().Task!.Complete();
        Host.Seconds(3);
        Assert.Empty(Cards);
    }

    [Fact]
    public void Each_card_shows_its_piece_at_once_though_the_hand_still_points_for_another_one()
    {
        Board("a1 a1 . b1 b1");
        Want("a2", 1, "First");
        Want("b2", 1, "Second");
        ShowCards();
        // Column 0 starts the pair of a1 that makes the wanted a2, column 3 the pair of b1 for the
        // b2. The second search comes only 0.4 seconds after the first, and by its check exactly
        // one hand may be active, at the new place.
        foreach (var (card, column) in new[] { ("First", 0), ("Second", 3) })
        {
            ((IQuestObjectiveSearch)Get<QuestManager>().Quests.Single(quest => quest.Reference.AssetName == card).Task!).Search();
            Host.Seconds(0.4);
            Assert.Equal(
                Screen.Grid.GetCell(column, 0)!.CenterAnchor.Id,
                Assert.Single(LoadedScenes.Current.FindAll<TutorialUiHand>(), hand => hand.IsActiveAndEnabled).Model!.Anchor);
        }
    }

    // The board makes them when it opens, and when one takes its leave.
    private void ShowCards()
    {
        // The order matters: the quest manager gets 0.1 seconds to take in new quests before the
        // board is told that they changed. The last second gives the cards time to appear.
        Get<QuestManager>().SetDirty();
        Host.Seconds(0.1);
        Get<EventDispatcher>().Dispatch(new MergeQuestWidgetEvent(MergeQuestWidgetEvent.QUESTS_CHANGED));
        Host.Seconds(1);
    }

    /// <summary>
    /// Inactive widgets are left out, since a card that has gone may still be found in the scene.
    /// </summary>
    private static IEnumerable<string> Cards => LoadedScenes.Current.FindAll<MergeQuestWidget>()
        .Where(card => card.IsActiveAndEnabled).Select(card => card.Model!.Reference.AssetName);
}

/// <summary>
/// The quest JSON names this type in "$type", and ModelType then ties it to the model that runs the
/// task.
/// </summary>
public sealed class SearchTaskConfig : QuestTaskConfig
{
    public IReadOnlyList<ConsumablePack> Cost { get; init; } = [];

    public override Type ModelType => typeof(SearchTaskModel);
}

/// <summary>
/// Being both a recipe and a search, the task gives its card pieces to show from Cost and something
/// to call when they are tapped.
/// </summary>
public sealed class SearchTaskModel(QuestReference reference, SearchTaskConfig config, QuestTaskRecord record)
    : QuestTaskModel<SearchTaskConfig, QuestTaskRecord>(reference, config, record), IQuestObjectiveRecipe, IQuestObjectiveSearch
{
    public IReadOnlyList<ConsumablePack> Cost => Config.Cost;

    public IEnumerable<ConsumablePack> Given => [];

    public int Searches { get; private set; }

    /// <summary>
    /// The task never finishes by itself, so its card stays for as long as a test needs it.
    /// </summary>
    protected override bool IsDone => false;

    public void Search() => Searches++;
}
