namespace Engine;

/// <summary>The one source of chance. Seed it and the game repeats itself.</summary>
public static class Rng
{
    private static Random s_random = new();

    /// <summary>Starts a sequence that is the same for the same seed.</summary>
    public static void Seed(int seed) => s_random = new Random(seed);

    /// <summary>A whole number from <paramref name="from"/> up to, but not including, <paramref name="below"/>.</summary>
    public static int Range(int from, int below) => from >= below ? from : s_random.Next(from, below);

    /// <summary>A number from <paramref name="from"/> to <paramref name="to"/>, both included.</summary>
    public static float Range(float from, float to) => from + ((to - from) * Value);

    /// <summary>A number from 0 to 1, both included.</summary>
    public static float Value => (float)(s_random.Next(1 << 24) / (double)((1 << 24) - 1));

    /// <summary>A random id, repeatable like everything else.</summary>
    public static Guid NewGuid()
    {
        Span<byte> bytes = stackalloc byte[16];
        s_random.NextBytes(bytes);
        bytes[7] = (byte)((bytes[7] & 0x0F) | 0x40);
        bytes[8] = (byte)((bytes[8] & 0x3F) | 0x80);
        return new Guid(bytes);
    }
}
