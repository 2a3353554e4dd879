using Dialogs;
using Engine.Assets;
using Engine.Ui;
using Game.Expedition;
using Game.Expedition.Entities;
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
    public override bool NeedsMap => true;

    [Inject]
    private DialogManager DialogManager { get; set; } = null!;

    [Inject]
    private Intermission Intermission { get; set; } = null!;

    [Inject]
    private Attention Attention { get; set; } = null!;

    [Inject]
    private IExpeditionContext Context { get; set; } = null!;

    [Inject]
    private CameraController Camera { get; set; } = null!;

    // Only the home has them.
    [Inject(Optional = true)]
    private LockedZonesManager? Zones { get; set; }

    public override async Flow Execute(CancellationToken cancellation)
    {
        using var announcement = Intermission.Announce();
        using var turn = await Attention.Take(cancellation);
        if (Zones is not null)
        {
            // People may speak of land that has just become the player's.
            await Zones.Check();
        }

        if (Config.Subject is { } subject)
        {
            if (Context.FindTarget(subject) is not { } thing)
            {
                return;
            }

            // They begin to talk meanwhile.
            Camera.ShowWithinAsync(thing.GetBounds(), DialogWindow.FreePart.Transform(CanvasSpace.Instance.ToWorld), cancellation).SafeForget();
        }

        var dialog = DialogManager.Show(Config.Dialog);
        Intermission.Follow(dialog, announcement).SafeForget();
        using (cancellation.Register(dialog.Destroy))
        {
            await dialog.HideCompletion;
        }

        await Flow.NextFrame(cancellation);
    }
}
