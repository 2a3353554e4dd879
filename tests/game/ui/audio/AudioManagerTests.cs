/*
 * Checks the audio manager above the controller: the player's switches, muting, and the music that
 * game states ask for through configs. Enter plays the part of a state change, and the sources of
 * the controller show what is heard afterwards. The last test runs without a controller.
 */
using Core.Audio;
using Core.GameState;
using Core.Setup;
using Engine.Assets;

public sealed class AudioManagerTests : AudioFixture
{
    [Fact]
    public void What_the_player_wants_to_hear_is_remembered()
    {
        Audio.Music = false;
        Audio.PlayMusic(Reference("Waltz"));
        Audio.PlaySound(Reference("Bell"));
        Assert.Equal((true, false), (Heard("Waltz")!.Mute, Heard("Bell")!.Mute));

        Quit();
        Start();
        // Audio is resolved anew on each use, so these values come from the restarted game and not
        // from the old manager.
        Assert.Equal((false, true), (Audio.Music, Audio.Sound));
    }

    [Fact]
    public void Muting_everything_leaves_the_player_s_switches_alone()
    {
        Audio.PlaySound(Reference("Bell"));
        Audio.Mute = true;
        // Switching sound on while everything is muted must not make it audible; only lifting Mute
        // does.
        Audio.Sound = true;
        Assert.True(Heard("Bell")!.Mute);

        Audio.Mute = false;
        Assert.False(Heard("Bell")!.Mute);
    }

    [Fact]
    public void Music_that_the_next_state_wants_too_plays_on()
    {
        Enter("Home");
        Seconds(3);
        Enter("Garden");
        Seconds(1);

        // The music has run for 3 + 1 seconds, so a position above 3.9 rules out a restart.
        Assert.Equal((1, true), (Heard("Waltz")!.Volume, Heard("Waltz")!.Position > 3.9));
    }

    [Fact]
    public void Music_that_the_next_state_does_not_want_fades_while_the_new_one_begins()
    {
        Enter("Home");
        Seconds(3);
        Enter("Sea");
        Seconds(0.5);
        Assert.NotNull(Heard("March"));
        // Half of the fade of one second is over; the next 0.6 seconds carry it past its end.
        Assert.InRange(Heard("Waltz")!.Volume, 0.3f, 0.7f);

        Seconds(0.6);
        Assert.Null(Heard("Waltz"));
    }

    [Fact]
    public void A_global_config_stays_until_it_is_unregistered()
    {
        Audio.Register("Always", AssetStore.Current.LoadNow<AudioConfig>("Sea")!);
        Enter("Home");
        Enter("Garden");
        Assert.NotNull(Heard("March"));

        Audio.Unregister("Always");
        // The check follows another change of state, in which the unregistered config no longer
        // keeps its music.
        Enter("Home");
        Assert.Null(Heard("March"));
    }

    [Fact]
    public void A_sound_that_no_config_lists_plays_all_the_same()
    {
        Enter("Sea");
        Audio.PlaySound(Reference("Bell"));
        Audio.PlaySound(null);
        Audio.PlaySound(new AudioReference(""));
        // Stopping a sound that isn't playing must neither fail nor touch the Bell.
        Audio.StopSound(Reference("Soft"));
        Assert.NotNull(Heard("Bell"));

        Audio.StopSound(Reference("Bell"));
        Assert.Null(Heard("Bell"));
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_game_without_a_player_of_sounds_says_so_and_goes_on_in_silence()
    {
        Controller.SceneObject.Destroy();
        Start();

        Assert.False(Container.Get<ISetupManager>().IsReady(SetupID.Audio));
        Audio.PlaySound(Reference("Bell"));
        Audio.Music = false;
        // The setup reports the missing controller once, and the calls after it add no further
        // errors.
        Assert.Single(Errors);
    }

    /// <summary>What a game state does with the sound of the one before it, and its own.</summary>
    private void Enter(string config)
    {
        // The new configs are loaded before the music is stopped and started, so music wanted by
        // both states can go on.
        Container.Get<IGameStateContainer>().Clear();
        Audio.LoadConfigs([config]);
        Audio.StopMusic();
        Audio.LoadAssets();
        Audio.PlayMusic();
    }
}
