/*
 * Draws the timer over an object that is being worked on and lets the player end the work early.
 * When it shows, it reads the speed-up price from the object's config and starts the object's own
 * InProcess reaction; when it hides, it sets that reaction back to None. In between, each frame
 * refreshes the price from the time left, and the two buttons either pay for the finish or take it
 * for free.
 */
using Core.Audio;
using Core.UI.Components;
using Engine.Assets;
using Engine.Ui;
using Game.Audio;
using Game.Expedition.Entities.EntityComponents;
using Game.Expedition.Features.Interaction;
using Game.Processes;
using Game.Processes.Speedup;

namespace Game.Expedition.UI;

/// <summary>The timer over an object that is being worked on. The object itself shows it too.</summary>
[Template(EntityProcessInlayModel.Address)]
public sealed class EntityProcessInlay : ProcessInlay<EntityProcessInlayModel>
{
    private SpeedupCost? _speedUpCost;
    private int _shownCost;

    [Inject]
    private SoundConfig SoundConfig { get; set; } = null!;

    [Inject(Optional = true)]
    private IAudioManager? AudioManager { get; set; }

    /// <summary>
    /// An object without SpeedupCost counts as 0; UpdateButtons keeps the pay button hidden for it.
    /// </summary>
    private int BaseCost => _speedUpCost?.Cost ?? 0;

    public override void OnSpeedUpClick()
    {
        if (UITutorialLocker.LockedInteractionTooltip)
        {
            UITutorialLocker.ShowTutorialAlert();
        }
        else if (Model.ProcessItem.Remaining > 0 && ProcessSpeedup.Pay(Model.ProcessItem, BaseCost, Model.Duration))
        {
            // Reached only if Pay returned true, so a payment that fails plays no sound here.
            AudioManager?.PlaySound(SoundConfig.SpeedUp);
        }
    }

    public override void OnFreeClick()
    {
        SpeedupFree(BaseCost, Model.Duration);
        AudioManager?.PlaySound(SoundConfig.SpeedUp);
    }

    protected override async Flow ShowInitiation()
    {
        Model.Entity.EntityConfig.TryGetComponent(out _speedUpCost);
        ShowCost();
        React(ProcessReactionType.InProcess);
        await base.ShowInitiation();
    }

    protected override async Flow HideInitiation()
    {
        // The object may be gone by the time the timer hides, and the reaction needs its scene
        // object.
        if (!Model.Entity.IsDestroyed)
        {
            React(ProcessReactionType.None);
        }

        await base.HideInitiation();
    }

    protected override void UpdateEachFrame()
    {
        ShowCost();
        base.UpdateEachFrame();
    }

    protected override void UpdateButtons()
    {
        base.UpdateButtons();
        Parts.PayButton!.SetActive(_speedUpCost is not null && !IsFreeButtonActive && Model.ProcessItem.Remaining > 0);
    }

    private static SceneObject Build()
    {
        var inlay = Ui.New("EntityProcessInlay");
        var view = inlay.Add<EntityProcessInlay>();
        view.Parts = ProcessInlayParts.Draw(inlay, view.OnFreeClick, view.OnSpeedUpClick);
        view.Parts.FreeButton!.Add<Anchor>().SetId("EntityProcessInlay_FreeButton");
        return inlay;
    }

    private void ShowCost()
    {
        // The label is written only when the price moves: with 12 shown, a result of 12 changes
        // nothing, while 11 is written and remembered.
        if (_speedUpCost is not null
            && SpeedupCalculator.CalculateCost(BaseCost, Model.ProcessItem.Remaining) is var cost && cost != _shownCost)
        {
            _shownCost = cost;
            Parts.Cost!.Text = $"{cost}";
        }
    }

    private void React(ProcessReactionType type)
    {
        if (Model.Entity.TryGetProperty<ProcessReaction>(out var reaction))
        {
            reaction.Execute(Model.Entity.SceneObject, type).SafeForget();
        }
    }
}
