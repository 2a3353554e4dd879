using Core.UI.Components.Window;
using Dialogs;
using Engine.Assets;
using Game.Merge;

namespace Game.Quests;

public sealed class DialogStepConfig : QuestStepConfig
{
    [Needed]
    private readonly Dialog _dialog = null!;

    public Dialog Dialog => _dialog;

    public override Type ModelType => typeof(DialogStepModel);
}

/// <summary>Lets people talk as soon as neither a window nor the board is open.</summary>
public sealed class DialogStepModel(DialogStepConfig config, QuestStepRecord record)
    : QuestStepModel<DialogStepConfig, QuestStepRecord>(config, record)
{
    [Inject]
    private DialogManager DialogManager { get; set; } = null!;

    [Inject]
    private WindowManager WindowManager { get; set; } = null!;

    [Inject]
    private IMergeContext Context { get; set; } = null!;

    public override async Flow Execute(CancellationToken cancellation)
    {
        if (WindowManager.HasActive || Context.IsBoardOpen)
        {
            await Flow.WaitUntil(() => !WindowManager.HasActive && !Context.IsBoardOpen, cancellation);
        }

        var dialog = DialogManager.Show(Config.Dialog);
        using (cancellation.Register(dialog.Destroy))
        {
            await dialog.HideCompletion;
        }

        await Flow.NextFrame(cancellation);
    }
}
