using Engine.Drawing;

namespace Core.UI.Components;

/// <summary>Starts effects anew, wherever they are, each time its own object appears.</summary>
public sealed class ParticlesStarter : Component
{
    public required IReadOnlyList<ParticleEmitter> ParticleSystems { get; init; }

    protected override void OnEnable()
    {
        foreach (var particles in ParticleSystems)
        {
            particles.Stop();
            particles.Clear();
            particles.Play();
        }
    }
}
