using Core.Audio;
using Core.Items;
using Engine.Motion;

namespace Game.FlyItems;

/// <summary>Shows on the place where items land that they do: with each one, and when the last has come.</summary>
public abstract class FlyReactionBase : Component, IEventListener
{
    public const string REACT = "React";
    public const string COMPLETE = "Complete";

    public Animator? Animator { get; init; }

    /// <summary>Heard with each arrival.</summary>
    public AudioReference? ReactSfx { get; init; }

    public bool IsListenerActive => SceneObject.IsActive;

    public bool IsListenerKilled => IsDestroyed;

    [Inject(Optional = true)]
    private IAudioManager? AudioManager { get; set; }

    /// <summary>Comes last, when all flights have been started.</summary>
    [EventHandler(TransactionEvent.COMPLETE, Priority = int.MaxValue)]
    [EventHandler(TransactionEvent.SHOW, Priority = int.MaxValue)]
    public void OnTransaction(Transaction transaction)
    {
        foreach (var pack in transaction.Packs)
        {
            if (!transaction.Context.IsShownLater && CanReact(pack))
            {
                Observe(transaction.Context, pack);
            }
        }
    }

    protected abstract bool CanReact(IPack pack);

    /// <summary>False for what is taken away, or given in no number at all.</summary>
    protected static bool IsGiven(IPack pack) => pack is not (ConsumablePack { Amount: < 1 } or TransientPack { Amount: < 1 });

    /// <summary>Follows the flights of a pack to their ends.</summary>
    protected virtual void Observe(TransactionContext context, IPack pack)
    {
        foreach (var flight in context.GetAnimationSources(pack.Reference) ?? [])
        {
            React(flight).SafeForget();
        }

        Finish(context.GetAnimationSource(pack.Reference)).SafeForget();
    }

    private async Flow Finish(Flow flights)
    {
        await flights;
        SetTrigger(COMPLETE);
    }

    private async Flow React(Flow flight)
    {
        await flight;
        SetTrigger(REACT);
        if (ReactSfx is { IsKeyValid: true })
        {
            AudioManager?.PlaySound(ReactSfx);
        }
    }

    private void SetTrigger(string trigger)
    {
        if (SceneObject.IsActive)
        {
            Animator.OrNull()?.SetTrigger(trigger);
        }
    }
}
