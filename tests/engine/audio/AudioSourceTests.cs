/*
 * Tests AudioSource with and without a mixer. While Mixer.Current is null, playback follows the
 * game clock, which the tests advance by hand. The other tests set a mixer and pull buffers of a
 * tenth of a second from it, looking at their loudness and at steps between samples. Mixer.Current
 * is static, so Dispose clears it for the next test.
 */
using Engine.Audio;

public sealed class AudioSourceTests : LoopFixture, IDisposable
{
    /// <summary>
    /// Samples in one second, not frames: the two channels are interleaved, hence the doubling.
    /// </summary>
    private const float Second = SoundClip.Rate * 2;

    private readonly AudioSource _source = LoadedScenes.Current.Active.Create("Speaker").Add<AudioSource>();

    public AudioSourceTests() => _source.Clip = Tone(1);

    public void Dispose() => Mixer.Current = null;

    [Fact]
    public void Without_a_device_a_clip_takes_exactly_its_time()
    {
        _source.Play();
        Clock.Advance(0.75);
        Assert.True(_source.IsPlaying);
        Assert.Equal(0.75f, _source.Position, 3);

        Clock.Advance(0.25);
        Assert.False(_source.IsPlaying);
        Assert.Equal(0, _source.Position);
    }

    [Fact]
    public void Pitch_changes_the_pace_from_where_it_is_and_a_loop_goes_round()
    {
        // Half a second at normal pace reaches 0.5. The next half second at double pace adds 1,
        // and 1.5 wraps round to 0.5 in the clip of one second. Without the loop, another 0.25
        // seconds add 0.5 and reach the end.
        _source.Loop = true;
        _source.Play();
        Clock.Advance(0.5);
        _source.Pitch = 2;
        Clock.Advance(0.5);
        Assert.Equal(0.5f, _source.Position, 3);

        _source.Loop = false;
        Clock.Advance(0.25);
        Assert.False(_source.IsPlaying);
    }

    [Fact]
    public void A_stopped_source_is_silent_until_it_is_played_again_from_the_beginning()
    {
        _source.Play();
        Clock.Advance(0.5);
        _source.SceneObject.SetActive(false);
        Assert.False(_source.IsPlaying);

        // Switching the object on again doesn't resume the sound, and Play starts from 0, not from
        // the 0.5 reached before.
        _source.SceneObject.SetActive(true);
        Assert.False(_source.IsPlaying);
        _source.Play();
        Assert.Equal(0, _source.Position);
        Assert.True(_source.IsPlaying);
    }

    [Fact]
    public void Volume_mute_and_stop_never_jump()
    {
        var mixer = Mixer.Current = new Mixer();
        _source.Clip = Tone(10);
        _source.Play();
        Assert.Equal(0.5f, Loudest(mixer), 2);

        _source.Volume = 0.4f;
        // The upper bound rules out a jump, which from 0.5 to 0.2 would be a step of 0.3. The
        // lower bound makes sure that the change really falls into this buffer. By the next one
        // the fade must be over.
        Assert.InRange(LargestStep(mixer), 0.0001f, 0.01f);
        Assert.Equal(0.2f, Loudest(mixer), 2);

        _source.Mute = true;
        Assert.InRange(LargestStep(mixer), 0.0001f, 0.01f);
        Assert.Equal(0, Loudest(mixer), 2);

        _source.Mute = false;
        // Lets the fade after unmuting pass, so that the next buffer shows only the effect of
        // Stop.
        _ = Loudest(mixer);
        _source.Stop();
        Assert.InRange(LargestStep(mixer), 0.0001f, 0.01f);
        Assert.Equal(0, mixer.VoiceCount);
    }

    [Fact]
    public void Any_number_of_sources_play_together_without_cracking()
    {
        var mixer = Mixer.Current = new Mixer();
        for (var i = 0; i < 40; i++)
        {
            var source = _source.SceneObject.Add<AudioSource>();
            source.Clip = Tone(0.2f);
            source.Play();
        }

        // Forty tones of 0.5 add up to 20, yet the mix must stay within 1 and still be loud.
        Assert.InRange(Loudest(mixer), 0.9f, 1);
        Assert.Equal(40, mixer.VoiceCount);
        // The clips last 0.2 seconds, which is two buffers, so after the third no voice may be
        // left.
        _ = Loudest(mixer);
        _ = Loudest(mixer);
        Assert.Equal(0, mixer.VoiceCount);
    }

    // A steady level shows every jump.
    private static SoundClip Tone(float seconds)
    {
        var samples = new float[(int)(seconds * Second)];
        Array.Fill(samples, 0.5f);
        var clip = new SoundClip(seconds, () => samples);
        // Waits until the samples are ready, so playing doesn't depend on how fast they are made.
        _ = SynthTests.SamplesOf(clip);
        return clip;
    }

    private static float[] Mix(Mixer mixer)
    {
        var buffer = new float[(int)(Second / 10)];
        mixer.Mix(buffer);
        return buffer;
    }

    private static float Loudest(Mixer mixer) => Mix(mixer).Max();

    private static float LargestStep(Mixer mixer)
    {
        var samples = Mix(mixer);
        // Neighbouring samples belong to different channels, so each is compared with the one two
        // places on, in its own channel.
        return Enumerable.Range(0, samples.Length - 2).Max(i => Math.Abs(samples[i + 2] - samples[i]));
    }
}
