namespace Game.Location.Actions;

/// <summary>Waits some seconds of game time.</summary>
public sealed class Delay : Action
{
    public float Duration { get; init; }

    protected override Flow OnExecute(Living context, CancellationToken token) => Flow.Delay(Duration, token);
}

/// <summary>Waits longer or shorter, as chance has it.</summary>
public sealed class RandomDelay : Action
{
    public float DurationMin { get; init; }

    public float DurationMax { get; init; }

    protected override Flow OnExecute(Living context, CancellationToken token) => Flow.Delay(Rng.Range(DurationMin, DurationMax), token);
}
