/*
 * Turns the sound type of an object into an audio reference and hands it to the audio manager. The
 * overload for an entity only looks up its InteractionSound property and passes it on, so an
 * object without that property stays silent.
 */
using Core.Audio;
using Game.Audio;
using Game.Expedition.Entities;
using Game.Expedition.Entities.EntityComponents;

namespace Game.Expedition.Features.Interaction;

/// <summary>Lets things sound like what they are made of.</summary>
public sealed class InteractionSoundManager(SoundConfig soundConfig)
{
    [Inject(Optional = true)]
    private IAudioManager? AudioManager { get; set; }

    public void Play(IEntity entity, CancellationToken token = default)
    {
        if (entity.TryGetProperty<InteractionSound>(out var sound))
        {
            Play(sound, token);
        }
    }

    public void Play(InteractionSound sound, CancellationToken token = default)
    {
        // Custom alone takes the reference stored with the object; the other listed types share
        // those of the sound config. A type without an arm gives null.
        var reference = sound.Sound switch
        {
            InteractionSoundType.Custom => sound.AudioReference,
            InteractionSoundType.Grass => soundConfig.HarvestGrass,
            InteractionSoundType.Bush => soundConfig.HarvestBush,
            InteractionSoundType.Tree => soundConfig.HarvestTree,
            InteractionSoundType.Stone => soundConfig.HarvestStone,
            InteractionSoundType.BuildingProcess => soundConfig.BuildingProcess,
            InteractionSoundType.Water => soundConfig.HarvestWater,
            InteractionSoundType.Wire => soundConfig.HarvestWire,
            InteractionSoundType.ScrapMetal => soundConfig.HarvestScrapMetal,
            _ => null,
        };
        // Without an audio manager the call is skipped.
        AudioManager?.PlaySound(reference, token);
    }
}
