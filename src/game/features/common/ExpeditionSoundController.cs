using Core.Audio;
using Core.Items;
using Game.Audio;

namespace Game.Expedition;

/// <summary>Lets the player hear on expeditions that something was paid.</summary>
public sealed class ExpeditionSoundController(SoundConfig soundConfig)
{
    [Inject(Optional = true)]
    private IAudioManager? AudioManager { get; set; }

    [EventHandler(ExpeditionEvent.ACTION)]
    private void OnAction(Transaction? transaction)
    {
        if (transaction is not null)
        {
            AudioManager?.PlaySound(soundConfig.MaterialIn);
        }
    }
}
