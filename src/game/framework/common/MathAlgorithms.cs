using System.Buffers.Binary;

namespace Core.Common;

public static class MathAlgorithms
{
    /// <summary>Any of all 64-bit numbers.</summary>
    public static long NextInt64(Random random)
    {
        Span<byte> bytes = stackalloc byte[sizeof(long)];
        random.NextBytes(bytes);
        return BinaryPrimitives.ReadInt64LittleEndian(bytes);
    }

    /// <summary>From 0 to 1 while the value goes from min to max, slow at both ends.</summary>
    public static float SmoothStep(float min, float max, float value)
    {
        var t = Math.Clamp((value - min) / (max - min), 0, 1);
        return t * t * (3 - (2 * t));
    }

    /// <summary>From 0 to 1 while the value does, very slow at both ends.</summary>
    public static float InOutCubic(float value)
    {
        value = Math.Clamp(value, 0, 1);
        var rest = (2 * value) - 2;
        return value < 0.5f ? 4 * value * value * value : (0.5f * rest * rest * rest) + 1;
    }
}
