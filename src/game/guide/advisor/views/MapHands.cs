/*
 * Concrete hands for the map, each built by Hands.OnMap. Those derived from MapHand take their
 * behaviour from it, and one adds a bubble with its own animator. TutorialHand has no such base:
 * it polls the input module, vanishes while pressed and comes back after a pause.
 */
using Engine.Assets;
using Engine.Motion;

namespace Game.Expedition.Advisor;

[Template(TutorialHandEntityModel.PATH)]
public sealed class TutorialHandEntity : MapHand<TutorialHandEntityModel>
{
    private static SceneObject Build() =>
        Hands.OnMap("TutorialHandEntity", static (target, animator) => new TutorialHandEntity { Target = target, HandAnimator = animator });
}

[Template(TutorialHandWithBubbleModel.PATH)]
public sealed class TutorialHandWithBubble : MapHand<TutorialHandWithBubbleModel>
{
    public required Animator BubbleAnimator { get; init; }

    protected override void StartMoving()
    {
        // Restarted together with the hand, so the bubble pops up anew whenever the hand returns.
        BubbleAnimator.Rebind();
        base.StartMoving();
    }

    /// <summary>
    /// The bubble hangs on the target's own object and therefore follows the same point as the
    /// hand.
    /// </summary>
    private static SceneObject Build() => Hands.OnMap("TutorialHandWithBubble", static (target, animator) =>
        new TutorialHandWithBubble { Target = target, HandAnimator = animator, BubbleAnimator = Hands.AddBubble(target.SceneObject) });
}

[Template(TutorialHandComplexInteractionModel.PATH)]
public sealed class TutorialHandComplexInteraction : MapHand<TutorialHandComplexInteractionModel>
{
    private static SceneObject Build() => Hands.OnMap("TutorialHandComplexInteraction", static (target, animator) =>
        new TutorialHandComplexInteraction { Target = target, HandAnimator = animator });
}

/// <summary>Rests while a finger is on the map, and for a while after.</summary>
[Template(TutorialHandModel.PATH)]
public sealed class TutorialHand : MapAdvisor<TutorialHandModel>, IUpdate
{
    private const float DelayRepeat = 3;

    private double _time;

    public required Animator HandAnimator { get; init; }

    [Inject]
    private TutorialInputModule InputModule { get; set; } = null!;

    public void Update()
    {
        if (InputModule.IsPressed)
        {
            CanvasGroup.Alpha = 0;
            // Renewed each frame of the press, so the pause counts from its end: pressed from 10
            // to 12 s, the hand returns after 15 s.
            _time = Clock.Current.RealTime;
        }
        else if (CanvasGroup.Alpha == 0 && Clock.Current.RealTime > _time + DelayRepeat)
        {
            CanvasGroup.Alpha = 1;
            // Starts from the fade-in rather than in the middle of a tap.
            HandAnimator.Rebind();
        }
    }

    protected override async Flow ShowInitiation()
    {
        await base.ShowInitiation();
        // An earlier press may have left it at 0.
        CanvasGroup.Alpha = 1;
    }

    private static SceneObject Build() =>
        Hands.OnMap("TutorialHand", static (target, animator) => new TutorialHand { Target = target, HandAnimator = animator });
}
