/// <summary>
/// Plays the fixture's clips directly on the controller and reads volume, position, mute and number
/// of its audio sources. The expected numbers follow from the clip lengths and fades that the
/// fixture writes. Times are chosen just before and just after a limit, so a change to those assets
/// shifts the results here.
/// </summary>
public sealed class AudioControllerTests : AudioFixture
{
    /// <summary>
    /// Bell lasts 60 frames, so three tenths are 18: a repeat after 12 is dropped and one after 20
    /// plays. For Tick three tenths are only 0.9 frames, so the minimum of two frames decides.
    /// </summary>
    [Theory]
    [InlineData("Bell", 0, 1)]
    [InlineData("Bell", 12, 1)]
    [InlineData("Bell", 20, 2)]
    [InlineData("Tick", 0, 1)]
    [InlineData("Tick", 1, 1)]
    [InlineData("Tick", 2, 2)]
    public void A_sound_starts_again_after_two_frames_and_three_tenths_of_its_length(string name, int framesBetween, int plays)
    {
        Controller.PlaySound(Asset(name));
        Frames(framesBetween);
        Controller.PlaySound(Asset(name));

        Assert.Equal(plays, Sources.Count());
    }

    [Fact]
    public void Sources_are_used_again()
    {
        for (var i = 0; i < 5; i++)
        {
            Controller.PlaySound(Asset("Bell"));
            Seconds(1.1);
        }

        Assert.False(Assert.Single(Sources).IsPlaying);
    }

    [Fact]
    public void A_lowered_sound_is_heard_to_its_end()
    {
        Controller.PlaySound(Asset("Low"));

        // At pitch 0.5 the clip of one second takes two, so it must still sound at 1.9 and be
        // silent at 2.1.
        Seconds(1.9);
        Assert.NotNull(Heard("Low"));
        Seconds(0.2);
        Assert.Null(Heard("Low"));
    }

    [Fact]
    public void A_sound_fades_in_from_silence_to_its_own_volume()
    {
        Controller.PlaySound(Asset("Soft"));
        var source = Heard("Soft")!;
        Assert.InRange(source.Volume, 0, 0.01f);

        Seconds(0.25);
        // Half of the fade of 0.5 seconds has passed, which puts the volume near 0.4, half of 0.8.
        Assert.InRange(source.Volume, 0.3f, 0.5f);
        Seconds(0.3);
        Assert.Equal(0.8f, source.Volume);
    }

    [Fact]
    public void A_sound_ends_with_the_work_that_it_belongs_to()
    {
        using var work = new CancellationTokenSource();
        Controller.PlaySound(Asset("Bell"), token: work.Token);
        Frames(2);
        work.Cancel();
        Frames(2);
        Assert.Null(Heard("Bell"));

        // The token is cancelled already, so this sound must not start at all.
        Controller.PlaySound(Asset("Tick"), token: work.Token);
        Assert.Null(Heard("Tick"));
    }

    [Fact]
    public void Music_that_plays_already_is_not_disturbed()
    {
        Controller.PlayMusic(Asset("Waltz"));
        Seconds(2);
        Controller.PlayMusic(Asset("Waltz"));
        Frames(1);

        Assert.Equal((1, true), (Heard("Waltz")!.Volume, Heard("Waltz")!.Position > 1.9));
    }

    [Fact]
    public void Music_called_back_while_it_fades_out_plays_on()
    {
        Controller.PlayMusic(Asset("Waltz"));
        Seconds(2);
        Controller.StopMusic(Asset("Waltz"));
        Seconds(0.5);
        Controller.PlayMusic(Asset("Waltz"));
        Seconds(2);
        // The position has run through 2 + 0.5 + 2 seconds; a restart would leave it near 2.
        Assert.Equal((1, true), (Heard("Waltz")!.Volume, Heard("Waltz")!.Position > 4));

        Controller.StopMusic(Asset("Waltz"));
        Seconds(1.1);
        Assert.Null(Heard("Waltz"));
    }

    [Fact]
    public void A_muted_group_also_mutes_what_begins_later()
    {
        Controller.PlaySound(Asset("Bell"));
        Controller.SetSoundMute(true);
        Controller.PlaySound(Asset("Soft"));
        Controller.PlayMusic(Asset("March"));

        // Sources stand in the order in which they were made: Bell, Soft, March. Music is another
        // group and stays audible.
        Assert.Equal([true, true, false], Sources.Select(source => source.Mute));
    }
}
