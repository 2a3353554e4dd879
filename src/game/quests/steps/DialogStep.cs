using Dialogs;
using Engine.Assets;
using Game.UI;

namespace Game.Quests;

public sealed class DialogStepConfig : QuestStepConfig
{
    [Needed]
    private readonly Dialog _dialog = null!;

    public Dialog Dialog => _dialog;

    public override Type ModelType => typeof(DialogStepModel);
}

/// <summary>Lets people talk as soon as the player has seen everything else.</summary>
public sealed class DialogStepModel(DialogStepConfig config, QuestStepRecord record)
    : QuestStepModel<DialogStepConfig, QuestStepRecord>(config, record)
{
    [Inject]
    private DialogManager DialogManager { get; set; } = null!;

    [Inject]
    private Attention Attention { get; set; } = null!;

    public override async Flow Execute(CancellationToken cancellation)
    {
        using var turn = await Attention.Take(cancellation);
        var dialog = DialogManager.Show(Config.Dialog);
        using (cancellation.Register(dialog.Destroy))
        {
            await dialog.HideCompletion;
        }

        await Flow.NextFrame(cancellation);
    }
}
