/*
 * Turns the bytes of a WAV file into a SoundClip. Read finds the format and data chunks through
 * FindChunk, checks them and decodes the samples at once, so a bad file fails before a clip
 * exists. Convert runs later, when the clip's samples are first needed, and resamples them to
 * stereo at SoundClip.Rate.
 */
using System.Buffers.Binary;
using System.Text;

namespace Engine.Audio;

/// <summary>Reads recordings: WAV files with samples of 16 bits or floats, one or two channels, at any rate.</summary>
public static class WavFile
{
    private const int Whole = 1;
    private const int Floats = 3;

    /// <summary>Makes a clip of a file's bytes. Throws <see cref="FormatException"/> for anything it can't read.</summary>
    public static SoundClip Read(ReadOnlyMemory<byte> file)
    {
        var format = FindChunk(file.Span, "fmt ");
        var data = FindChunk(file.Span, "data");
        if (format.Length < 16)
        {
            throw new FormatException("The WAV file doesn't say how it is made.");
        }

        var kind = BinaryPrimitives.ReadUInt16LittleEndian(format);
        var channels = BinaryPrimitives.ReadUInt16LittleEndian(format[2..]);
        var rate = BinaryPrimitives.ReadInt32LittleEndian(format[4..]);
        var bits = BinaryPrimitives.ReadUInt16LittleEndian(format[14..]);
        // Past this check bits / 8 is 2 or 4 and the rate isn't zero, which the divisions below
        // rely on.
        if ((kind, bits) is not ((Whole, 16) or (Floats, 32)) || channels is not (1 or 2) || rate < 1000)
        {
            throw new FormatException($"The WAV file has {channels} channels of {bits} bits at {rate} Hz, kind {kind}.");
        }

        var samples = new float[data.Length / (bits / 8)];
        for (var i = 0; i < samples.Length; i++)
        {
            samples[i] = bits == 16
                ? BinaryPrimitives.ReadInt16LittleEndian(data[(i * 2)..]) / 32768f
                : BinaryPrimitives.ReadSingleLittleEndian(data[(i * 4)..]);
        }

        var frames = samples.Length / channels;
        return new SoundClip(frames / (float)rate, () => Convert(samples, frames, channels, rate));
    }

    private static float[] Convert(float[] samples, int frames, int channels, int rate)
    {
        // The long keeps frames * 32000 from overflowing, as an int would beyond 67108 frames.
        var converted = new float[(int)((long)frames * SoundClip.Rate / rate) * 2];
        for (var i = 0; i < converted.Length; i++)
        {
            // i / 2 is a whole division, so left and right share one place: at 44100 Hz, i = 2 and
            // i = 3 both read at 1.378, between frames 1 and 2.
            var place = i / 2 * (double)rate / SoundClip.Rate;
            var frame = (int)place;
            var next = Math.Min(frame + 1, frames - 1);
            var channel = channels == 2 ? i % 2 : 0;
            converted[i] = float.Lerp(
                samples[(frame * channels) + channel], samples[(next * channels) + channel], (float)(place - frame));
        }

        return converted;
    }

    private static ReadOnlySpan<byte> FindChunk(ReadOnlySpan<byte> file, string name)
    {
        const int header = 12;
        if (file.Length < header || !file[..4].SequenceEqual("RIFF"u8) || !file[8..12].SequenceEqual("WAVE"u8))
        {
            throw new FormatException("This is no WAV file.");
        }

        for (var place = header; place + 8 <= file.Length;)
        {
            var length = BinaryPrimitives.ReadUInt32LittleEndian(file[(place + 4)..]);
            // A length that runs past the file is cut to its end; 8L makes the sum a long, so a
            // huge length can't overflow.
            var end = Math.Min(file.Length, place + 8L + length);
            if (Encoding.ASCII.GetString(file.Slice(place, 4)) == name)
            {
                return file[(place + 8)..(int)end];
            }

            // Chunks of odd length are padded by one byte: one at 12 with 5 bytes ends at 25, and
            // the next begins at 26.
            place = (int)Math.Min(file.Length, end + (length % 2));
        }

        throw new FormatException($"The WAV file has no part '{name}'.");
    }
}
