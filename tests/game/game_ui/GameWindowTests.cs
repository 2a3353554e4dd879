/*
 * Plays the running game through a headless host, tapping on named objects and letting game time
 * pass between the taps. The constructor brings the game to the place where the Settings button is
 * shown, and the tests start from there. They cover the settings window and the level-up window,
 * whose gifts and experience are read back through the item manager. Since the game runs on its
 * own clock, a check that follows a tap often needs some seconds or frames first.
 */
using Core.Items;
using Core.Localization;
using Driver;
using Engine.Scenes;
using Game.FlyItems;
using Game.Meta.UI;
using Game.Profile;
using ItemConfig = Game.Items.ItemConfig;

/// <summary>Windows in the running game, with the finger of a player.</summary>
public sealed class GameWindowTests : IDisposable
{
    private readonly HeadlessHost _game = new(Story.StartWithout);

    public GameWindowTests()
    {
        // The question has to be there before it can be answered, and the Settings button appears
        // only after the answer, so the steps can't be swapped.
        _game.Until(() => _game.Services.Question is not null);
        _game.Services.Answer(0);
        _game.Until(() => _game.TryFind("Settings") is not null);
        _game.Seconds(1);
    }

    private int Level => Get<PlayerController>().PlayerRecord.Level;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Settings_take_effect_at_once()
    {
        var audio = Get<Core.Audio.IAudioManager>();
        _game.Tap("Settings");
        _game.Seconds(0.5);

        _game.Tap("Music/Switch");
        Assert.Equal((false, true), (audio.Music, audio.Sound));
        _game.Seconds(0.5);
        _game.Tap("Music/Switch");
        _game.Tap("Sound/Switch");
        Assert.Equal((true, false), (audio.Music, audio.Sound));

        // The button goes round in a circle: English, German, Arabic, English. Arabic is read from
        // right to left, so the title must then stand to the right of its switch, after one frame
        // for the layout.
        _game.Tap("Language/Next");
        Assert.True(_game.Shows("Einstellungen") && _game.Shows("Deutsch"));
        _game.Tap("Language/Next");
        _game.Frames(1);
        Assert.True(_game.PointOf(_game.Find("Music/Title")).X > _game.PointOf(_game.Find("Music/Switch")).X);
        Assert.Equal(Locale.AR, Language.Get());
        _game.Tap("Language/Next");
        Assert.True(_game.Shows("Settings"));

        _game.Tap("Id/Copy");
        Assert.Equal(Get<Core.PlayerProfile.IProfileManager>().UserID, _game.Services.Clipboard);
    }

    /// <summary>
    /// French can be set but has no texts here. The window falls back to English, and Next goes on
    /// from there to German.
    /// </summary>
    [Fact]
    public void Who_speaks_a_language_without_texts_chooses_among_those_that_have_some()
    {
        Get<LocalizationManager>().Set(Locale.FR);
        _game.Tap("Settings");
        _game.Seconds(0.5);
        Assert.True(_game.Shows("English"));
        _game.Tap("Language/Next");
        Assert.True(_game.Shows("Deutsch"));
    }

    /// <summary>
    /// The level rises when the window appears, while the cost and the gifts wait for Continue. So
    /// level 2 still shows first + second + 5 experience. The first Continue takes off the cost of
    /// level 1 and opens the window for level 3, and the second leaves 5.
    /// </summary>
    [Fact]
    public void Enough_experience_raises_the_level_and_its_gifts_come_when_the_window_closes()
    {
        var (first, second) = (Need(1), Need(2));
        var coins = Amount(Items.Coin);

        Give(first + second + 5);
        _game.Seconds(2);
        Assert.Equal((2, first + second + 5, coins), (Level, Amount(Items.Experience), Amount(Items.Coin)));

        _game.Tap("Continue");
        _game.Seconds(3);
        Assert.Equal((3, second + 5), (Level, Amount(Items.Experience)));
        Assert.True(Amount(Items.Coin) > coins);

        _game.Tap("Continue");
        _game.Seconds(1);
        Assert.Equal((3, 5), (Level, Amount(Items.Experience)));
        Assert.Null(_game.TryFind("Continue"));
    }

    /// <summary>
    /// The second Give arrives before the window has closed, while the experience for level 1 is
    /// still unspent, so it meets the condition again. One window and one gift must come of it.
    /// </summary>
    [Fact]
    public void A_level_that_was_asked_for_twice_gives_its_gifts_once()
    {
        var coins = Amount(Items.Coin);

        Give(Need(1));
        Give(1);
        _game.Seconds(2);
        _game.Tap("Continue");
        _game.Seconds(1);

        Assert.Null(_game.TryFind("Continue"));
        // The list counts from zero, so index 1 holds the gifts for reaching level 2.
        var gift = Get<LevelBalanceConfig>().LevelConfigs[1].ConsumablePacks.First(pack => pack.Reference.Equals(Items.Coin));
        Assert.Equal((2, coins + gift.Amount), (Level, Amount(Items.Coin)));
    }

    /// <summary>
    /// This transaction carries a location, unlike those of Give, so its stars fly first. After 0.3
    /// seconds they are still on their way, and the window must follow within 3 more.
    /// </summary>
    [Fact]
    public void A_new_level_waits_until_its_stars_have_landed()
    {
        var star = new ConsumablePack(Items.Experience, Need(1));
        Get<ItemManager>().Apply(new Transaction(star, "test", new LocationTransactionContext(default)));
        _game.Seconds(0.3);
        Assert.Null(_game.TryFind("Continue"));
        _game.Until(() => _game.TryFind("Continue") is not null, seconds: 3);
    }

    /// <summary>
    /// The times spread the gift of experience over the journey, from right after the tap to 1.2
    /// seconds later. At whichever moment it falls, the window must be open in the new place and
    /// the level raised once.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(0.2)]
    [InlineData(0.6)]
    [InlineData(1.2)]
    public void A_level_reached_on_the_way_is_celebrated_in_the_next_place(double time)
    {
        _game.Tap("Travel");
        _game.Seconds(time);
        Give(Need(1));
        _game.Until(() => LoadedScenes.Current.Find<MetaHUD>() is not null);
        _game.Seconds(3);
        _game.Tap("Continue");
        Assert.Equal(2, Level);
    }

    private static ItemConfig Items => Get<ItemConfig>();

    private static int Need(int level) => Get<LevelBalanceConfig>().GetNextLevelExperience(level);

    private static int Amount(ItemReference item) => Get<ItemManager>().Get<ConsumablePack>(item).Amount;

    private static void Give(int experience) =>
        Get<ItemManager>().Apply(new Transaction(new ConsumablePack(Items.Experience, experience), TransactionSource.ADMIN));
}
