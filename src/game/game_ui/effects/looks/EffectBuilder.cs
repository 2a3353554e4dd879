using Engine.Drawing;
using Game.Effects.View;

namespace Game.Effects.Looks;

/// <summary>What the templates of effects have in common.</summary>
internal static class EffectBuilder
{
    /// <summary>
    /// An effect made of particles, measured in units of the canvas. With a duration of 0 it lasts until somebody ends it.
    /// </summary>
    public static SceneObject Create(string name, float duration, params ParticleEmitter[] particles)
    {
        var effect = new SceneObject(name);
        effect.Add<CanvasSizeFollower>();
        effect.Add(new EffectView { Duration = duration });
        foreach (var emitter in particles)
        {
            emitter.PlaysWhenEnabled = false;
            emitter.SortingLayer = SortingLayer.UIForeground;
            (emitter == particles[0] ? effect : AddPart(effect)).Add(emitter);
        }

        return effect;
    }

    private static SceneObject AddPart(SceneObject effect)
    {
        var part = new SceneObject("Particles");
        part.Transform.SetParent(effect.Transform);
        return part;
    }
}
