/*
 * Turns each method call of the audio manager into a line of text in the list that its creator
 * passes in. Whoever shares that list can read the audio requests in order among other steps.
 */
using Core.Audio;
using Engine.Flows;

/// <summary>Makes no sound and notes what it was asked for.</summary>
public sealed class RecordingAudio(List<string> story) : IAudioManager
{
    /// <summary>
    /// The three switches only keep their value and leave no line in the story.
    /// </summary>
    public bool Music { get; set; }

    public bool Sound { get; set; }

    public bool Mute { get; set; }

    public Flow Register(string key, AudioConfig config, CancellationToken token) => Add($"Register {key}");

    public void Unregister(string key) => Add($"Unregister {key}");

    public Flow LoadConfigs(IEnumerable<object> keys, CancellationToken token) => Add($"LoadConfigs {string.Join(' ', keys)}");

    public Flow LoadAssets(CancellationToken token) => Add("LoadAssets");

    public void PlayMusic() => Add("PlayMusic");

    public void StopMusic() => Add("StopMusic");

    public void PlayMusic(AudioReference? reference, CancellationToken token) => Add($"PlayMusic {reference}");

    public void StopMusic(AudioReference? reference, CancellationToken token) => Add($"StopMusic {reference}");

    public void PlaySound(AudioReference? reference, CancellationToken token) => Add($"PlaySound {reference}");

    public void StopSound(AudioReference? reference, CancellationToken token) => Add($"StopSound {reference}");

    /// <summary>
    /// Returns a finished flow, so callers that await a load never wait; the void methods simply
    /// drop it.
    /// </summary>
    private Flow Add(string step)
    {
        story.Add(step);
        return Flow.Completed;
    }
}
