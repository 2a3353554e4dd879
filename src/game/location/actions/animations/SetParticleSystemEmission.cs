using Engine.Drawing;

namespace Game.Location.Actions;

/// <summary>Lets particles come, or come no more; those that fly live on.</summary>
public sealed class SetParticleSystemEmission : TargetAction<ParticleEmitter>
{
    public bool Emission { get; init; }

    protected override Flow OnExecute(ParticleEmitter target, CancellationToken token)
    {
        if (Emission)
        {
            target.Play();
        }
        else
        {
            target.Stop();
        }

        return Flow.Completed;
    }
}
