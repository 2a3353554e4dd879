using Engine.Motion;
using Game.Expedition.Entities.Views;

namespace Game.Expedition.Entities.Reactions;

/// <summary>Every part shrinks and vanishes in its own time, as fog does when it lifts.</summary>
public sealed class Disperse : Reaction
{
    protected override Flow Play(EntityLook look, CancellationToken token)
    {
        var motion = new Sequence();
        foreach (var puff in look.Sprites)
        {
            var start = Rng.Range(0, 0.5f);
            motion.Insert(start, puff.Transform.ScaleTo(0.3f, 0.5f).With(Ease.InBack));
            motion.Insert(start + 0.3f, puff.FadeTo(0, 0.2f));
        }

        if (look.SceneObject.Get<Fog>() is { } fog)
        {
            // Not before the fog over it grows thin.
            motion.CallAt(0.65f, fog.Uncover);
        }

        return motion.ToFlow(token);
    }
}
