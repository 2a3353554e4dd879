using System.Numerics;
using Core.Audio;
using Core.Common.Components;
using Core.UI.Components.HUD;
using Game.Audio;
using Game.Expedition.Entities.Reactions;
using Game.Expedition.Entities.Views;
using Game.Location.Actions;
using Game.Location.CameraControl;
using Game.UI;
using Action = Game.Location.Actions.Action;

namespace Game.Expedition.Lamps;

/// <summary>
/// A lamp of the story stands again: night falls, the lamp shines over the island, and a new day begins. Nothing else is seen
/// or done meanwhile. It is over for whoever waits for it as soon as the lamp stands.
/// </summary>
public sealed class FirstLight : Action
{
    // Half the height of what the camera sees: the lamp with enough of its island around it.
    private const float Sight = 8;

    [Inject]
    private Attention Attention { get; set; } = null!;

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    [Inject]
    private CameraController Camera { get; set; } = null!;

    [Inject]
    private SoundConfig SoundConfig { get; set; } = null!;

    [Inject(Optional = true)]
    private IAudioManager? AudioManager { get; set; }

    protected override Flow OnExecute(Living context, CancellationToken token)
    {
        if (ActionRun.ObjectOf(context)?.Get<EntityLook>() is { } lamp)
        {
            Show(lamp, lamp.DestroyToken).SafeForget();
        }

        return new Grow().Execute(context, token);
    }

    private async Flow Show(EntityLook lamp, CancellationToken token)
    {
        // The player may be on the board, and sees it when they come back.
        await Flow.WaitUntil(() => !Attention.IsTakenFrom(owner: null), token);
        using var shown = Attention.Hold(isLasting: true);
        using var block = EventSystemContainer.Block(this);
        Dispatcher.Dispatch(new HUDEvent(HUDEvent.HIDE));
        AudioManager?.PlaySound(SoundConfig.FirstLight, token);

        var size = Camera.TargetZoom;
        var middle = lamp.Body.Position + new Vector3(0, lamp.Height / 2, 0);
        Camera.PlayAnimationAsync(
            CameraController.CreateAnimation().ToPosition(middle).WithZoom(Sight).WithCustomDuration(Lamplight.Lit), token).SafeForget();
        var light = Lamplight.Create(lamp);
        await light.Shine(token);
        Camera.ZoomAsync(size, Lamplight.Dawn, token: token).SafeForget();
        await light.Fade(token);
        Dispatcher.Dispatch(new HUDEvent(HUDEvent.SHOW));
    }
}
