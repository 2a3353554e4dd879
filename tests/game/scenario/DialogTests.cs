/*
 * Plays a test dialog in a game of its own for each test and reads the text box to see how lines
 * are written out, completed, translated and skipped. Show returns the flow that ends when the
 * dialog has been hidden, so its status tells whether the screen has been given back. One test
 * leaves the dialog aside and checks only the size of a portrait.
 */
using System.Numerics;
using Core.Common;
using Core.Localization;
using Core.UI.Components.Window;
using Dialogs;
using Driver;
using Engine.Assets;
using Engine.Flows;
using Engine.Input;
using Engine.Text;
using Engine.Ui;
using Game.Characters;
using Game.Settings;

public sealed class DialogTests : LocationFixture
{
    [Fact]
    public void A_tap_completes_the_line_and_the_next_one_goes_on()
    {
        using var game = Play();
        var end = Show();
        // The transparent colour tag is in the text while part of the line is still to be
        // revealed. Waiting for it makes sure that the first tap comes mid-line and completes it
        // rather than going on.
        game.Until(() => game.TryFind("Stage/Box/Text") is not null && Line(game).Contains("<color=#00000000>"));
        Tap(game);
        Assert.Equal("Halt. Customs. Anything to declare?", Line(game));
        Tap(game);
        // Gives the second line time to come out by itself, so that the next tap goes on at once.
        game.Seconds(3);
        Assert.Equal("I was shipwrecked.", Line(game));
        Tap(game);
        game.Seconds(4);
        Tap(game);
        game.Seconds(2);
        Assert.Equal(FlowStatus.Succeeded, end.Status);
        // Fails if the dialog has left something over the screen that keeps the button from being
        // reached.
        game.Tap("Settings");
    }

    [Fact]
    public void A_line_can_be_read_although_its_speaker_cannot_be_shown()
    {
        using var game = Play();
        game.ExpectError("Object reference");
        // A null entry at the front of the crab's states makes the lookup of its portrait fail
        // with the expected error. The text must come out all the same.
        var crab = Get<CharacterDatabase>().Characters.Single(character => character.ID == "crab");
        ((IList<CharacterState>)crab.States).Insert(0, null!);
        Show();
        game.Until(() => game.TryFind("Stage/Box/Text") is not null && Line(game).Contains("<color=#00000000>"));
        Tap(game);
        Assert.Equal("Halt. Customs. Anything to declare?", Line(game));
        Tap(game);
        game.Seconds(3);
        Assert.Equal("I was shipwrecked.", Line(game));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_portrait_keeps_its_shape_and_may_say_how_large_it_is(bool isAsLarge)
    {
        using var game = Play();
        var place = Ui.New("Portrait").Size(10, 10);
        var image = place.Element.Add(new Image());
        place.Element.Add(new CharacterView { ID = "crab", State = "base", Image = image, SetNativeSize = isAsLarge });
        ContainerContext.Instance.InjectSceneObject(place.Element);
        Assert.True(image is { KeepsAspect: true, Picture: not null });
        // The place is 10 by 10. It takes on the picture's own size only if the view is told to.
        Assert.Equal(isAsLarge ? image.Picture.Size : new Vector2(10), place.Element.Rect.Size);
    }

    [Fact]
    public void A_line_follows_when_the_language_changes()
    {
        using var game = Play();
        Show();
        game.Until(() => game.TryFind("Stage/Box/Text") is not null && Line(game).Contains("<color=#00000000>"));
        Get<LocalizationManager>().Set(Locale.DE);
        game.Seconds(1);
        Assert.Equal("Halt. Zoll. Haben Sie etwas zu verzollen?", Line(game));
    }

    [Fact]
    public void Whoever_skips_a_dialog_gets_the_screen_back_and_opens_nothing_by_tapping_on()
    {
        using var game = Play();
        var end = Show();
        game.Seconds(1.2);
        // The point is kept because the button goes away with the dialog, while the remaining taps
        // must still land on the same spot. They must not open the settings.
        var skip = game.PointOf(game.Find("Skip"));
        for (var taps = 0; taps < 8; taps++)
        {
            game.Tap(skip);
            game.Seconds(0.3);
            Assert.False(Get<WindowManager>().IsActive<SettingsModel>());
        }

        Assert.Equal(FlowStatus.Succeeded, end.Status);
        game.Tap("Settings");
    }

    private static Flow Show() =>
        Get<DialogManager>().Show(AssetStore.Current.LoadNow<Dialog>("Admin/Dialogs/Test_Dialog")!).HideCompletion;

    private static string Line(HeadlessHost game) => game.Find("Stage/Box/Text").Get<Label>()!.Text;

    private static void Tap(HeadlessHost game)
    {
        // The escape key does here what a tap would: it completes a line or goes on to the next.
        game.Press(Key.Escape);
        game.Seconds(0.1);
    }
}
