/*
 * Plays the scene in which the big lamp is lit and checks its look, its order and what happens
 * when it is put off or broken off. Verify marks the work on M_001ML_Light_01 as done, which
 * starts the scene; while it runs, Lamplight can be found, and M_001ML_Light_02 is on the map.
 * LightUp leads there by hearing people out, waiting for the board's button and calling Verify.
 * Look takes three colours around the lamp, so that night and day can be compared.
 */
using System.Numerics;
using Core.GameState;
using Core.PlayerProfile;
using Core.UI;
using Engine.Drawing;
using Engine.Scenes;
using Engine.Ui;
using Game.Core;
using Game.Expedition.Features.Interaction;
using Game.Expedition.WorldAttachSystem;
using Game.Location;
using Game.Look;
using Game.Profile;
using Game.TamselECS;
using Game.UI;
using Game.UI.Transition;
using Shared.TaskUtils;
using SkiaSharp;

/// <summary>The big lamp at home shines for the first time. People have something to say about it.</summary>
public sealed class FirstLightTests() : HomeFixture("M_001ML_Quest14", lesson: "")
{
    private const string Light = "Lamplight";
    private const string Talk = "Stage/Box/Text";
    private const string TitleOfCard = "The Light";

    // As seen from the lamp's foot: its white wall, the ground close behind it, and clouds far off.
    private static readonly Vector2 s_wall = new(0.4f, 0.45f);
    private static readonly Vector2 s_ground = new(1.6f, 1.8f);
    private static readonly Vector2 s_clouds = new(-12, 2);

    /// <summary>
    /// Asks for an alpha above 0 as well, so a bubble that has faded out counts as unseen though it
    /// is still active.
    /// </summary>
    private static bool IsAnyBubbleSeen => LoadedScenes.Current.FindAll<WorldAttachTarget>()
        .Exists(bubble => bubble is { IsActiveAndEnabled: true, GivesWay: true } && bubble.SceneObject.Get<CanvasGroup>() is { Alpha: > 0 });

    /// <summary>
    /// Read from the bar on the screen and not from the profile, so it changes when the player sees
    /// it change.
    /// </summary>
    private static float Experience => LoadedScenes.Current.Find<LevelWidget>()!.SceneObject.GetInChildren<ProgressBar>()!.Value;

    [Fact]
    public void It_grows_dark_all_around_the_lamp_shines_before_its_rays_and_people_wait_for_the_day()
    {
        LightUp();
        Host.Seconds(2.5);
        Assert.False(IsAnyBubbleSeen || Get<IHudController>().IsHudVisible || Host.Shows(TitleOfCard));
        var night = Look();

        Host.Until(() => Host.TryFind(Light) is null);
        Assert.Null(Host.TryFind(Talk));
        var day = Look();
        // A brightness is the sum of three channels, 765 at most. The clouds must fall below 60
        // percent of theirs and the ground must clearly change colour, while the wall may differ
        // by less than 30, since the darkness must not cover the lamp.
        Assert.True(Brightness(night.Clouds) < 0.6f * Brightness(day.Clouds), $"The clouds are {night.Clouds} by night, {day.Clouds} by day.");
        Assert.True(Distance(night.Ground, day.Ground) > 60, $"No ray falls on the ground: {night.Ground}, and {day.Ground} by day.");
        Assert.True(Distance(night.Wall, day.Wall) < 30, $"Something lies over the lamp: {night.Wall}, and {day.Wall} by day.");

        Host.Until(() => Host.Shows(TitleOfCard) && Get<IHudController>().IsHudVisible && IsAnyBubbleSeen);
        Host.Until(() => Host.TryFind(Talk) is not null);
    }

    [Fact]
    public void What_the_work_has_given_flies_and_counts_when_the_buttons_are_back()
    {
        HearPeopleOut();
        // Has to be read between hearing people out and Verify, which is why LightUp is not used
        // here.
        var before = Experience;
        Verify();
        Host.Until(() => Host.TryFind(Light) is not null);
        Host.Until(() => Get<IHudController>().IsHudVisible);
        Host.Frames(5);
        // With the buttons back the bar must still stand where it was; it moves after the
        // projectile has been seen.
        Assert.Equal(before, Experience);
        Host.Until(() => Host.TryFind("WorldProjectile") is not null, seconds: 2);
        Host.Until(() => Experience != before, seconds: 3);
    }

    [Fact]
    public void Whoever_is_on_the_board_sees_it_when_they_come_back()
    {
        // So that no new level has a window of its own.
        Get<IProfileManager>().Get<PlayerRecord>().Level = int.MaxValue;
        HearPeopleOut();
        OpenBoard();
        Verify();
        // Ten seconds on the board must not start the scene. It waits and begins within two
        // seconds of coming home.
        Host.Seconds(10);
        Assert.Null(Host.TryFind(Light));
        Host.Tap("Home");
        Host.Until(() => Host.TryFind(Light) is not null, seconds: 2);
        Assert.Null(Host.TryFind(Talk));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_leaves_in_the_midst_of_it_finds_day_and_all_buttons_and_has_the_lamp(bool isKilled)
    {
        LightUp();
        // The light is still up at this point, so both ways out, the restart and the visit
        // elsewhere, break the scene off.
        Host.Seconds(2.5);
        if (isKilled)
        {
            Restart();
        }
        else
        {
            Get<IGameStateManager>().Enter<CoreState, DefaultTransition>(Get<LocationManager>().Get("P_001PE")).SafeForget();
            Host.Seconds(5);
            GoHome();
        }

        // Looks a hundred times within 300 frames, since a light that came up late and went again
        // would slip past a single check.
        for (var frame = 0; frame < 100; frame++)
        {
            Host.Frames(3);
            Assert.Null(Host.TryFind(Light));
        }

        Assert.NotNull(Find("M_001ML_Light_02"));
        PlayUntil(() => Host.CanTap("Merge board"));
    }

    private static (SKColor Wall, SKColor Ground, SKColor Clouds) Look()
    {
        using var picture = Snapshot.Take();
        using var pixels = SKBitmap.FromImage(picture);
        var lamp = Find("M_001ML_Light_02")!.SceneObject.Transform.Find("Body")!.Position;
        // Colours are values, so they outlast the picture and the bitmap, which are disposed on
        // return.
        return (At(s_wall), At(s_ground), At(s_clouds));

        SKColor At(Vector2 place)
        {
            // Places are offsets from the lamp's Body in the world, so the same spots are met
            // wherever the camera stands.
            var pixel = Camera.Main!.WorldToScreen(new Vector2(lamp.X, lamp.Y) + place);
            return pixels.GetPixel((int)pixel.X, (int)pixel.Y);
        }
    }

    private static int Brightness(SKColor color) => color.Red + color.Green + color.Blue;

    /// <summary>
    /// Adds up the differences of the channels: (200, 180, 90) against (190, 185, 80) gives 10 + 5
    /// + 10 = 25.
    /// </summary>
    private static int Distance(SKColor a, SKColor b) =>
        Math.Abs(a.Red - b.Red) + Math.Abs(a.Green - b.Green) + Math.Abs(a.Blue - b.Blue);

    /// <summary>
    /// Marks the interaction as done without a tap. M_001ML_Light_01 must still be on the map, as
    /// its number leads to the entity.
    /// </summary>
    private static void Verify() => Get<IEcsController>().GetEntity(Find("M_001ML_Light_01")!.InstanceId).Add<InteractionVerified>();

    private void LightUp()
    {
        HearPeopleOut();
        Host.Until(() => Host.CanTap("Merge board"));
        Verify();
        Host.Until(() => Host.TryFind(Light) is not null);
    }
}
