using Game.Effects;

namespace Game.Location.Actions;

/// <summary>Plays an effect at an object.</summary>
public sealed class PlayEffect : Action
{
    public EffectKey EffectKey { get; init; }

    public Transform? Target { get; init; }

    public bool WaitEffect { get; init; }

    [Inject]
    private EffectsManager EffectsManager { get; set; } = null!;

    protected override Flow OnExecute(CancellationToken token)
    {
        var effect = EffectsManager.Play(EffectKey, Target, token);
        return WaitEffect ? effect.Completion : Flow.Completed;
    }
}
