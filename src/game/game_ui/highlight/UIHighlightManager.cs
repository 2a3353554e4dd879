/*
 * Answers a highlight event by flying a firefly from the event's source, or else from the pointer,
 * to the named anchor. The event handler looks up the anchor and starts PlayTrailAnimation without
 * awaiting it; that method plays the flight and waits until it completes or the player acts. A
 * completed flight triggers the anchor's reaction, an interrupted one is cancelled. Each run owns
 * its token source, so overlapping highlights don't cancel one another.
 */
using System.Numerics;
using Core.GameState;
using Core.PlayerProfile;
using Core.UI.Components;
using Engine.Drawing;
using Engine.Input;
using Engine.Ui;
using Game.Common;
using Game.Lerp;
using Game.Tutorial;

namespace Game.FlyItems;

/// <summary>Sends a firefly to what the player should tap. It leaves as soon as the player does anything.</summary>
public sealed class UIHighlightManager
{
    private const string Projectile = "firefly";
    private const string Overlay = "_overlay";

    [Inject]
    private FlySystem FlySystem { get; set; } = null!;

    [Inject]
    private SwarmsConfig SwarmsConfig { get; set; } = null!;

    [Inject]
    private IGameStateContext Context { get; set; } = null!;

    [Inject]
    private IProfileManager ProfileManager { get; set; } = null!;

    [EventHandler(UIHighlightEvent.HIGHLIGHT_WITH_TRAIL)]
    public void OnUiHighlightWithTrail(UIHighlightEvent highlight)
    {
        if (AnchorManager.TryGetAnchor<IAnchorTransform>(highlight.AnchorId, out var anchor))
        {
            PlayTrailAnimation(anchor.GetTransform(), highlight.Source).SafeForget();
        }
    }

    private async Flow PlayTrailAnimation(Transform anchor, Transform? source)
    {
        // Without a configured projectile or a living container nothing flies, and the anchor
        // doesn't react either.
        if (SwarmsConfig.GetFlyProjectile(GetFlyProjectileName()) is not { } projectile
            || Context.UIEffectsContainer is not { IsDestroyed: false } container)
        {
            return;
        }

        using var trail = new CancellationTokenSource();
        var flight = FlySystem.Play(
            new AnimationData
            {
                Container = container,
                Projectile = projectile.Projectile,
                SwarmConfig = projectile.SwarmConfig,
                Source = source is { IsDestroyed: false } ? new LerpAnimatorTransformTarget(source) : CreateInputTarget(),
                Target = new LerpAnimatorTransformTarget(anchor),
            },
            order: 1,
            token: trail.Token);
        await Flow.WaitUntil(() => flight.Flow.IsCompleted || HasPlayerActed());
        // Either condition may have ended the wait; if both hold at once, the completed flight
        // wins and the anchor reacts.
        if (flight.Flow.IsCompleted)
        {
            anchor.SceneObject.OrNull()?.Get<AnchorReaction>()?.Execute();
        }
        else
        {
            trail.Cancel();
        }
    }

    /// <summary>
    /// A press counts unless a touch that has just begun is one that PointerEvents ignores; a
    /// single such touch discounts the others of that moment too.
    /// </summary>
    private static bool HasPlayerActed() => InputState.Current.AnyWentDown
        && !InputState.Current.Touches.Any(static touch => touch.Phase == TouchPhase.Began && PointerEvents.Current.Ignores(touch.Id));

    /// <summary>
    /// Until the profile holds the tutorial key, the name is "firefly_overlay"; afterwards it is
    /// "firefly".
    /// </summary>
    private string GetFlyProjectileName() =>
        ProfileManager.Get<GameTutorialRecord>().HasKey(GameTutorialCommonMarks.P001PeTutorial64A)
            ? Projectile
            : Projectile + Overlay;

    private static LerpAnimatorPointTarget CreateInputTarget()
    {
        var pointer = InputState.Current.MousePosition;
        // Without a main camera the flight starts at the world's origin.
        return new LerpAnimatorPointTarget(new Vector3(Camera.Main?.ScreenToWorld(pointer) ?? Vector2.Zero, 0));
    }
}
