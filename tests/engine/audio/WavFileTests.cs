/*
 * Feeds WavFile.Read with small recordings built in memory by Wav, and checks that they are
 * converted to the engine's rate and two channels, or refused if cut short or in an unsupported
 * format.
 */
using System.Text;
using Engine.Audio;

public sealed class WavFileTests
{
    [Theory]
    [InlineData(1, 44100)]
    [InlineData(2, 22050)]
    public void A_recording_keeps_its_length_and_shape_at_any_rate(int channels, int rate)
    {
        // Half as many frames as the rate make half a second in both cases.
        var clip = WavFile.Read(Wav(channels, rate, rate / 2));

        var samples = SynthTests.SamplesOf(clip);

        Assert.Equal(0.5f, clip.Length, 4);
        Assert.Equal(SoundClip.Rate, samples.Length);
        Assert.Equal(0, samples[0], 3);
        // Halfway through the clip the ramp has reached half of 0.5. The next sample is the other
        // channel, which must be equal even for a recording with one channel.
        Assert.Equal(0.25f, samples[SoundClip.Rate / 2], 2);
        Assert.Equal(0.25f, samples[(SoundClip.Rate / 2) + 1], 2);
    }

    [Fact]
    public void Anything_else_is_refused_wherever_it_breaks_off()
    {
        var file = Wav(1, 44100, 8);
        // The header takes 44 bytes, so each shorter piece lacks some of it.
        for (var length = 0; length < 44; length++)
        {
            Assert.Throws<FormatException>(() => WavFile.Read(file.AsMemory(0, length)));
        }

        // Byte 34 holds the bits per sample; 24 replaces the 16.
        file[34] = 24;
        Assert.Throws<FormatException>(() => WavFile.Read(file));
    }

    // A ramp from 0 to half loudness.
    private static byte[] Wav(int channels, int rate, int frames)
    {
        using var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream, Encoding.ASCII);
        var bytes = frames * channels * 2;
        writer.Write("RIFF"u8);
        // The size field counts everything after the first eight bytes: 36 of header and the data.
        writer.Write(36 + bytes);
        writer.Write("WAVEfmt "u8);
        writer.Write(16);
        writer.Write((short)1);
        writer.Write((short)channels);
        writer.Write(rate);
        writer.Write(rate * channels * 2);
        writer.Write((short)(channels * 2));
        writer.Write((short)16);
        writer.Write("data"u8);
        writer.Write(bytes);
        for (var i = 0; i < frames * channels; i++)
        {
            // Dividing by the channels gives both sides of a frame the same value. With 8 frames
            // the steps are 0, 2048, 4096 and so on.
            writer.Write((short)(16384L * (i / channels) / frames));
        }

        return stream.ToArray();
    }
}
