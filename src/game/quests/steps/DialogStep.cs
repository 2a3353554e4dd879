using Core.UI.Components.Window;
using Dialogs;
using Engine.Assets;
using Game.Expedition.Features;
using Game.Merge;

namespace Game.Quests;

public sealed class DialogStepConfig : QuestStepConfig
{
    [Needed]
    private readonly Dialog _dialog = null!;

    public Dialog Dialog => _dialog;

    public override Type ModelType => typeof(DialogStepModel);
}

/// <summary>Lets people talk as soon as neither a window nor the board is open, and the player has seen what was in a chest.</summary>
public sealed class DialogStepModel(DialogStepConfig config, QuestStepRecord record)
    : QuestStepModel<DialogStepConfig, QuestStepRecord>(config, record)
{
    [Inject]
    private DialogManager DialogManager { get; set; } = null!;

    [Inject]
    private WindowManager WindowManager { get; set; } = null!;

    [Inject]
    private IMergeContext Context { get; set; } = null!;

    [Inject]
    private ChestRewardManager Chests { get; set; } = null!;

    private bool IsScreenFree => !WindowManager.HasActive && !Context.IsBoardOpen && !Chests.IsOpening;

    public override async Flow Execute(CancellationToken cancellation)
    {
        if (!IsScreenFree)
        {
            await Flow.WaitUntil(() => IsScreenFree, cancellation);
        }

        var dialog = DialogManager.Show(Config.Dialog);
        using (cancellation.Register(dialog.Destroy))
        {
            await dialog.HideCompletion;
        }

        await Flow.NextFrame(cancellation);
    }
}
