/*
 * Checks the HUD over the island and the explanations that quests give of themselves. Most tests
 * add a quest with Story.Add, call SetDirty on the QuestManager so that it is noticed, let game
 * time pass and then count the active views through Explanations. Others send events through the
 * EventDispatcher, as Tell does for hiding and showing the HUD, or tap its buttons. The two Mute
 * types at the end form a quest task whose item cannot be read, for the test in which an
 * explanation fails.
 */
using Core.Audio;
using Core.Common;
using Core.Events;
using Core.Items;
using Core.UI.Components.Button;
using Core.UI.Components.HUD;
using Core.UI.Tooltips;
using Engine.Assets;
using Engine.Flows;
using Engine.Input;
using Engine.Scenes;
using Game.Crafting.Events;
using Game.Quests;
using Game.Quests.UI;
using Game.UI;
using Game.UI.Alert;
using Game.UI.Notifications;

public sealed class LocationHudTests : LocationFixture
{
    /// <summary>
    /// A million is far beyond the 100 coins a new player has, so this quest stays open for as long
    /// as a test runs.
    /// </summary>
    private const string Coins = """
        "task": {
          "$type": "ItemCountTaskConfig", "name": "ui.ok", "icon": "items/coin",
          "reference": "Common/Items/Coin", "count": 1000000
        }
        """;

    [Fact]
    public void The_HUD_slides_out_by_its_edges_and_brings_its_widgets_back()
    {
        using var game = Play();
        string[] parts = ["Counters", "Travel", "Settings", "Journal", "Merge board"];
        var places = parts.Select(Place).ToArray();

        Tell(HUDEvent.HIDE);
        // Three frames catch the parts on their way, while they can still be found. After another
        // 0.3 seconds all five must be gone.
        game.Frames(3);
        Assert.True(Place("Counters").Y < places[0].Y);
        Assert.True(Place("Travel").X < places[1].X);
        Assert.True(Place("Merge board").X > places[4].X);
        game.Seconds(0.3);
        Assert.All(parts, part => Assert.Null(game.TryFind(part)));

        Tell(HUDEvent.SHOW);
        game.Seconds(0.3);
        // The comparison is exact, so every part must come to rest on the very point it left.
        Assert.Equal(places, parts.Select(Place));

        System.Numerics.Vector2 Place(string part) => game.PointOf(game.Find(part));
    }

    [Fact]
    public void A_quest_explains_itself_once_however_often_the_HUD_was_away()
    {
        using var game = Play();
        Story.Add("Coins", Coins);
        Get<QuestManager>().SetDirty();
        // The HUD goes and comes back twice, with eight seconds before each time in which the
        // quest may explain itself.
        for (var i = 0; i < 2; i++)
        {
            game.Seconds(8);
            Tell(HUDEvent.HIDE);
            game.Seconds(1);
            Tell(HUDEvent.SHOW);
        }

        game.Seconds(8);
        // An explanation asked for by hand after all this must be the only active one; one left
        // over from the rounds above would make two.
        _ = Get<QuestWidgetController>().ShowQuestTooltip("ui.ok");
        Assert.Single(Explanations);
    }

    /// <summary>
    /// The lesson asks for the explanation either at once or a second after the quest has shown it
    /// by itself.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void A_quest_of_which_a_lesson_tells_at_the_same_time_explains_itself_once(double secondsLater)
    {
        using var game = Play();
        Story.Add("Coins", Coins);
        Get<QuestManager>().SetDirty();
        game.Until(() => Explanations.Any());
        var explanation = Explanations.Single();
        game.Seconds(secondsLater);
        _ = Get<QuestWidgetController>().ShowQuestTooltip("ui.ok");
        game.Seconds(0.6);
        // Compares the view itself and not just the count, since an explanation that was closed
        // and opened again would also be a single one.
        Assert.Same(explanation, Explanations.Single());
    }

    [Fact]
    public void Of_quests_that_come_while_a_window_is_open_only_the_newest_explains_itself_afterwards()
    {
        using var game = Play();
        game.Tap("Settings");
        game.Seconds(1);
        Story.Add("Coins", Coins);
        // Replace minds upper and lower case, so only the reference becomes Energy while the icon
        // "items/coin" stays as it is.
        Story.Add("Energy", Coins.Replace("Items/Coin", "Items/Energy"));
        // One call after both additions lets the two quests come up together while the window is
        // open.
        Get<QuestManager>().SetDirty();
        game.Seconds(3);
        Assert.Empty(Explanations);
        game.Press(Key.Escape);
        game.Seconds(2);
        Assert.Single(Explanations);
        // The first explanation has run out by now, and the older quest must not have followed it
        // with its own.
        game.Seconds(3);
        Assert.Empty(Explanations);
    }

    [Fact]
    public void A_quest_explains_itself_when_the_player_has_seen_what_somebody_has_to_show()
    {
        using var game = Play();
        // The turn is held until it is disposed, and no explanation may appear in the three
        // seconds before that.
        var turn = Get<Attention>().Hold(isLasting: true);
        Story.Add("Coins", Coins);
        Get<QuestManager>().SetDirty();
        game.Seconds(3);
        Assert.Empty(Explanations);
        turn.Dispose();
        game.Seconds(1);
        Assert.Single(Explanations);
    }

    [Fact]
    public void Explanations_and_messages_make_way_for_a_window()
    {
        using var game = Play();
        Story.Add("Coins", Coins);
        Get<QuestManager>().SetDirty();
        game.Until(() => Explanations.Any());
        // Without hiding by itself, the explanation can only be gone further down because the
        // window pushed it away.
        Get<EventDispatcher>().Dispatch(new TooltipEvent(TooltipEvent.TURN_OFF_AUTO_HIDE));
        _ = Get<NotificationController>().Show("tutor.lock.hint");
        _ = Get<AlertManager>().ShowAlert(new AlertModel("alert.characters.unavailable"));
        game.Seconds(0.5);
        // All three must be there first, otherwise their absence after the tap would prove
        // nothing.
        Assert.Equal((true, true, true), Look());
        game.Tap("MetaEnergy");
        game.Seconds(0.5);
        Assert.Equal((false, false, false), Look());

        (bool, bool, bool) Look() =>
            (Explanations.Any(), game.Shows("First do what you are shown."), game.Shows("Whoever does that is busy."));
    }

    [Fact]
    public void What_has_been_made_wants_nothing_more()
    {
        using var game = Play();
        Story.Add("Toast", """
            "task": {
              "$type": "RecipeCraftedTaskConfig", "name": "ui.ok", "icon": "items/coin",
              "recipe": "Crafting/Recipes/Toast", "count": 1
            }
            """);
        Get<QuestManager>().SetDirty();
        game.Until(() => LoadedScenes.Current.Find<QuestTooltipRequirementsView>() is not null);
        game.Seconds(4);
        // Nothing is really cooked: the event alone tells the quest that the toast has been made.
        Get<EventDispatcher>().Dispatch(new CraftEvent(CraftEvent.COMPLETED, "Toast", new ConsumablePack(AssetStore.Current.LoadNow<Item>("Common/Items/Energy")!.Reference, 15)));
        game.Until(() => LoadedScenes.Current.Find<QuestTooltipTargetView>() is not null);
        // The view of what is needed must have given way to the view of the target, not merely
        // have been joined by it.
        Assert.True(LoadedScenes.Current.Find<QuestTooltipRequirementsView>() is null);
    }

    /// <summary>
    /// The first row counts the item itself, so 100 coins and a gift of 20 read 120/1000. The
    /// second counts an ingredient of the recipe, so one Bakes2 turns 0/2 into 1/2.
    /// </summary>
    [Theory]
    [InlineData("""{ "$type": "ItemCountTaskConfig", "reference": "Common/Items/Coin", "count": 1000 """, "100/1000", "20 Coin", "120/1000")]
    [InlineData("""{ "$type": "RecipeCraftedTaskConfig", "recipe": "Crafting/Recipes/Toast", "count": 1 """, "0/2", "1 Bakes2", "1/2")]
    public void An_open_explanation_counts_along(string task, string before, string gift, string after)
    {
        using var game = Play();
        // The rows leave their task object open, and this text adds the shared name and icon and
        // closes it. With two dollar signs only double braces are filled in, so the single one
        // stays a plain character.
        Story.Add("Count", $$""" "task": {{task}}, "name": "ui.ok", "icon": "items/coin" } """);
        Get<QuestManager>().SetDirty();
        game.Until(() => LoadedScenes.Current.FindAll<ItemAmountView>().Any(static amount => amount.IsActiveAndEnabled));
        // The view is looked up once and read twice, so the number has to change in the open
        // explanation and not in a new one.
        var amount = LoadedScenes.Current.FindAll<ItemAmountView>().Single(static amount => amount.IsActiveAndEnabled);
        Assert.Equal(before, Read());
        Get<ItemManager>().Apply(new Transaction([ConsumablePack.Parse(gift)], TransactionSource.ADMIN));
        game.Seconds(0.1);
        Assert.Equal(after, Read());

        // The number is spread over several labels, which are joined in the order of the children.
        string Read() => string.Concat(amount.Transform.Children.Select(part => part.SceneObject.Get<Engine.Text.Label>()!.Text));
    }

    [Fact]
    public void Two_quick_taps_on_an_explanation_lead_as_far_as_one()
    {
        using var game = Play();
        Story.Add("Wood", """
            "task": { "$type": "ItemAddedTaskConfig", "reference": "Common/Items/Driftwood3", "count": 1, "name": "ui.ok", "icon": "items/coin" }
            """);
        Get<QuestManager>().SetDirty();
        game.Until(() => Explanations.Any());
        game.Seconds(0.5);
        // The point is kept from before the first tap, because the explanation may be gone when
        // the second one comes.
        var hand = game.PointOf(Explanations.Single().SceneObject);
        game.Tap(hand);
        game.Seconds(0.15);
        game.Tap(hand);
        game.Seconds(0.5);
        Assert.NotNull(game.TryFind("FireflyOverlay"));
    }

    [Fact]
    public void A_quest_that_cannot_explain_itself_keeps_no_other_from_it()
    {
        using var game = Play();
        // Announces the exception that MuteTaskModel throws from ItemReference. It has to be said
        // before the quest is added.
        game.ExpectError("A task without an item");
        Story.Add("Mute", """ "task": { "$type": "MuteTaskConfig", "name": "ui.ok", "icon": "items/coin" } """);
        Get<QuestManager>().SetDirty();
        game.Seconds(3);
        // The second quest comes after the first has failed, and must still get its turn.
        Story.Add("Coins", Coins);
        Get<QuestManager>().SetDirty();
        game.Seconds(2);
        Assert.Single(Explanations);
    }

    [Theory]
    [InlineData("Travel")]
    [InlineData("Settings")]
    [InlineData("Journal/Button")]
    [InlineData("Merge board/Button")]
    [InlineData("MetaEnergy")]
    public void Buttons_can_be_heard(string name)
    {
        using var game = Play();
        var button = game.Find(name).Get<ButtonAnimator>()!;

        // Both names must lead to a sound asset with a clip; a button without a name or with an
        // empty asset fails.
        Assert.All([button.SoundDown, button.SoundUp], sound => Assert.NotNull(AssetStore.Current.LoadNow<AudioAsset>(sound!)!.Clip));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_wants_more_coins_or_energy_is_led_to_the_shop(bool isInWindow)
    {
        using var game = Play();
        // The second case taps the same counters while the energy window is open.
        if (isInWindow)
        {
            game.Tap("MetaEnergy");
            game.Seconds(1);
        }

        foreach (var (counter, offer) in new[] { ("Coins", "Picnic"), ("Energy", "Snack") })
        {
            game.Tap(counter);
            game.Seconds(1);
            Assert.True(game.Shows(offer));
            game.Press(Key.Escape);
            game.Seconds(1);
            // The shop must be closed again before the next counter is tapped, or its old offer
            // could still be on the screen.
            Assert.False(game.Shows(offer));
        }
    }

    [Fact]
    public void Who_opens_the_board_for_the_first_time_while_coins_have_yet_to_fly_sees_how_many_they_had()
    {
        using var game = Play();
        // Neither flow is finished yet: the first stands for the work of the transaction, the
        // second for the flight of the coins.
        var (work, flight) = (new FlowSource(), new FlowSource());
        var context = new TransactionContext(work);
        var coins = ConsumablePack.Parse("7 Coin");
        context.AddAnimationSource(coins.Reference, flight);
        Get<ItemManager>().Apply(new Transaction(coins, "test", context));
        game.Tap("Merge board");
        game.Seconds(1);
        var number = game.Find("MergeScreen/Coins/Number").Get<Engine.Text.Label>()!;
        // The seven coins have been applied but not yet landed, so the board must open with the
        // old 100. Once both flows are finished the same label has to reach 107.
        Assert.Equal("100", number.Text);
        work.TrySetResult();
        flight.TrySetResult();
        game.Seconds(1);
        Assert.Equal("107", number.Text);
    }

    [Fact]
    public void A_journey_gives_no_reason_to_worry()
    {
        Constants.Debug = true;
        // Debug is static and would stay on for later tests, so it is reset even when an assertion
        // fails.
        try
        {
            using var game = Play();
            game.Tap("Travel");
            Arrive(game, "MetaState");
            game.Seconds(2);

            // Services of phones have nothing to say on a computer.
            var worries = game.Log.Where(line => line.Level > LogLevel.Info).Select(line => line.Text)
                .Where(text => !text.StartsWith("[KTS]", StringComparison.Ordinal) && !text.Contains("Not implemented for current platform"));
            Assert.Empty(worries);
        }
        finally
        {
            Constants.Debug = false;
        }
    }

    /// <summary>
    /// The scenes are searched anew at each use, which is why it can be polled in Until. Views that
    /// exist but are inactive do not count.
    /// </summary>
    private static IEnumerable<QuestTooltipTargetItemView> Explanations =>
        LoadedScenes.Current.FindAll<QuestTooltipTargetItemView>().Where(view => view.IsActiveAndEnabled);

    private static void Tell(string type) => Get<EventDispatcher>().Dispatch(new HUDEvent(type));
}

/// <summary>
/// The quest text names this class in its "$type", so the two must be renamed together.
/// </summary>
public sealed class MuteTaskConfig : QuestTaskConfig
{
    public override Type ModelType => typeof(MuteTaskModel);
}

public sealed class MuteTaskModel(QuestReference reference, MuteTaskConfig config, QuestTaskRecord record)
    : QuestTaskModel<MuteTaskConfig, QuestTaskRecord>(reference, config, record), IQuestObjectiveItem
{
    /// <summary>
    /// These words are the ones the test announces with ExpectError, so both have to change
    /// together.
    /// </summary>
    public ItemReference ItemReference => throw new InvalidOperationException("A task without an item");

    /// <summary>
    /// The task can never be completed, so the mute quest is still open when the next one arrives.
    /// </summary>
    protected override bool IsDone => false;
}
