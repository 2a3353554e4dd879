using Game.Effects;

namespace Game.Location.Actions;

/// <summary>Plays an effect at an object.</summary>
public sealed class PlayEffect : Action
{
    public EffectKey EffectKey { get; init; }

    /// <summary>For a thing of the map it needs no name: it is what is seen of the thing.</summary>
    public Transform? Target { get; init; }

    public bool WaitEffect { get; init; }

    [Inject]
    private EffectsManager EffectsManager { get; set; } = null!;

    protected override Flow OnExecute(Living context, CancellationToken token)
    {
        var effect = EffectsManager.Play(EffectKey, Target ?? ActionRun.FindTargets<Transform>(context).FirstOrDefault(), token);
        return WaitEffect ? effect.Completion : Flow.Completed;
    }
}
