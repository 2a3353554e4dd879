using Game.Location.Actions;

namespace Game.Expedition.Characters;

/// <summary>Walks or runs to a side, with whatever there is to carry.</summary>
internal sealed class Go : TargetAction<Posture>
{
    public required bool IsRun { get; init; }

    public required bool IsUp { get; init; }

    public required bool IsRight { get; init; }

    protected override Flow OnExecute(Posture target, CancellationToken token)
    {
        target.Look(IsUp, IsRight);
        target.Begin(!IsRun ? "walk" : target.IsLaden ? "carry" : "run", loop: true);
        return Flow.Completed;
    }
}

/// <summary>Works on and on, to the side where the work is.</summary>
internal sealed class Work : TargetAction<Posture>
{
    public required string Deed { get; init; }

    public required bool IsRight { get; init; }

    protected override Flow OnExecute(Posture target, CancellationToken token)
    {
        target.Look(target.IsUp, IsRight);
        target.Begin(Deed, loop: true);
        return Flow.Completed;
    }
}

/// <summary>Turns to the player and does one of several things.</summary>
internal sealed class Gesture : TargetAction<Posture>
{
    public required IReadOnlyList<string> Deeds { get; init; }

    protected override async Flow OnExecute(Posture target, CancellationToken token)
    {
        await target.Turn(isUp: false, target.IsRight, token);
        await Flow.Delay(target.Begin(Deeds[Rng.Range(0, Deeds.Count)], loop: false), token);
    }
}

/// <summary>Stands at ease. Who has just worked is glad that it is done, and then turns to the player.</summary>
internal sealed class Relax : TargetAction<Posture>
{
    protected override async Flow OnExecute(Posture target, CancellationToken token)
    {
        if (target.Deed is "chop" or "dig" or "pick" or "build")
        {
            await Flow.Delay(target.Begin("done", loop: false), token);
            await target.Turn(isUp: false, target.IsRight, token);
        }

        if (target.Deed != "idle")
        {
            target.Begin("idle", loop: true);
        }
    }
}
