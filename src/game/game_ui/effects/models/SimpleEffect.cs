/*
 * Spawns the effect's asset through the instantiator, plays the EffectView found on it and, when
 * killed, hands the object back to that same instantiator.
 */
using Game.Effects.View;

namespace Game.Effects.Model;

/// <summary>Shows a view for as long as that lasts.</summary>
public class SimpleEffect(SimpleEffectData data) : Effect(data.Key)
{
    private IEffectInstantiator? _effectInstantiator;

    protected EffectView? View { get; private set; }

    public override IEffect SetTarget(EffectTarget target)
    {
        // Does nothing while there is no view, and the target isn't kept for one that comes later.
        View.OrNull()?.SetTarget(target);
        return this;
    }

    protected override async Flow OnPlay(
        IEffectInstantiator instantiator, EffectTarget target, CancellationToken token)
    {
        _effectInstantiator = instantiator;
        if (await instantiator.Spawn(data.Asset, token) is { } view)
        {
            View = view.Get<EffectView>()
                ?? throw new InvalidOperationException($"{view.Name} is no view of an effect.");
            await View.Play(target, token);
        }
    }

    protected override void OnKill()
    {
        // The kill may come before the view has been spawned, or after it has gone with its scene;
        // then there is nothing to give back.
        if (View.IsAlive())
        {
            _effectInstantiator!.Despawn(View.SceneObject);
        }

        View = null;
    }
}
