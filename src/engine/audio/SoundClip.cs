namespace Engine.Audio;

/// <summary>A sound that can be played. Its samples are made in the background when they are first needed.</summary>
public sealed class SoundClip
{
    /// <summary>Samples per second of every clip. More would only take more memory: nothing here sounds higher.</summary>
    public const int Rate = 32000;

    private readonly Lazy<Task<short[]>> _samples;

    /// <summary>A clip of this many seconds. What makes it gives a left and a right sample in turn.</summary>
    public SoundClip(float length, Func<float[]> make)
    {
        Length = length;
        _samples = new(() => Task.Run(() => MakeOrLog(make)));
    }

    /// <summary>Its length in seconds at normal pitch.</summary>
    public float Length { get; }

    /// <summary>Begins to make the samples, so that the first play isn't late.</summary>
    public void Prepare() => _ = _samples.Value;

    /// <summary>
    /// The samples, left and right in turn; null while they are being made. 16 bits are as fine as ears hear, and music takes
    /// half the memory.
    /// </summary>
    internal short[]? Samples => _samples.Value is { IsCompletedSuccessfully: true } made ? made.GetAwaiter().GetResult() : null;

    private static short[] MakeOrLog(Func<float[]> make)
    {
        try
        {
            return Array.ConvertAll(make(), sample => (short)(Math.Clamp(sample, -1, 1) * short.MaxValue));
        }
        catch (Exception error)
        {
            Log.Exception(error, $"A sound can't be made and stays silent: {error.Message}");
            return [];
        }
    }
}
