using Dialogs;
using Engine.Assets;
using Game.Expedition;
using Game.Expedition.Entities;
using Game.Location;
using Game.Location.CameraControl;
using Game.LockedZone;
using Game.Scenario.ScenarioSteps;
using Game.Tags;
using Game.UI;

namespace Game.Quests;

public sealed class DialogStepConfig : QuestStepConfig
{
    [Needed]
    private readonly Dialog _dialog = null!;

    private readonly ITagSelector? _subject;

    public Dialog Dialog => _dialog;

    /// <summary>What on the map people speak of, if anything. They say nothing when the player was quicker and it is gone.</summary>
    public ITagSelector? Subject => _subject;

    public override Type ModelType => typeof(DialogStepModel);
}

/// <summary>Lets people talk as soon as the player has seen everything else, and shows what they speak of.</summary>
public sealed class DialogStepModel(DialogStepConfig config, QuestStepRecord record)
    : QuestStepModel<DialogStepConfig, QuestStepRecord>(config, record)
{
    private const float TimeToLook = 0.6f;

    // So far from the middle, neither the speakers nor their words hide a thing.
    private const float Beside = 4;

    public override bool NeedsMap => true;

    [Inject]
    private DialogManager DialogManager { get; set; } = null!;

    [Inject]
    private Attention Attention { get; set; } = null!;

    [Inject]
    private IExpeditionContext Context { get; set; } = null!;

    [Inject]
    private CameraController Camera { get; set; } = null!;

    // Only the home has them.
    [Inject(Optional = true)]
    private LockedZonesManager? Zones { get; set; }

    private bool IsOver => Config.Subject is { } subject && Context.FindTarget(subject) is null;

    public override async Flow Execute(CancellationToken cancellation)
    {
        using var turn = await Attention.Take(cancellation);
        if (Zones is not null)
        {
            // People may speak of land that has just become the player's.
            await Zones.Check();
        }

        if (IsOver)
        {
            return;
        }

        if (Config.Subject is { } subject && Context.FindTarget(subject) is { } thing)
        {
            // They begin to talk meanwhile.
            Camera.ScrollToAsync(thing.GetPivot(PivotType.Middle).WorldPosition, TimeToLook, Beside, token: cancellation).SafeForget();
        }

        var dialog = DialogManager.Show(Config.Dialog);
        using (cancellation.Register(dialog.Destroy))
        {
            await dialog.HideCompletion;
        }

        await Flow.NextFrame(cancellation);
    }
}
