/*
 * Hands a sound to the audio manager and completes without waiting for it.
 */
using Core.Audio;

namespace Game.Location.Actions;

/// <summary>Plays a sound.</summary>
public sealed class PlaySound : Action
{
    public AudioReference? Sound { get; init; }

    [Inject(Optional = true)]
    private IAudioManager? AudioManager { get; set; }

    protected override Flow OnExecute(Living context, CancellationToken token)
    {
        // With no manager injected, nothing plays and the action still completes.
        AudioManager?.PlaySound(Sound, token);
        return Flow.Completed;
    }
}
