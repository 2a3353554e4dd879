/*
 * Shows a dialogue once FreeScreen lets it through. Run does this in the background and ends the
 * step either just before showing or after the talk is over. Complete and Terminate can also come
 * from outside, and then hide the dialogue first. _isDialogShown turns true only when the talk is
 * over, and from then on nothing is hidden.
 */
using Dialogs;
using Engine.Assets;

namespace Game.Scenario.ScenarioSteps;

public sealed class DialogScenarioStepData : ScenarioStepData<DialogScenarioStep>
{
    [Needed]
    private readonly Dialog? _dialog;
    private readonly bool _dontWait;

    public Dialog? Dialog => _dialog;

    /// <summary>Whether the scenario goes on while people talk.</summary>
    public bool DontWait => _dontWait;
}

/// <summary>Lets people talk as soon as the screen is free.</summary>
public sealed class DialogScenarioStep(ScenarioStepData data, IReadOnlyList<object> parameters)
    : ScenarioStep<DialogScenarioStepData>(data, parameters)
{
    private bool _isDialogShown;

    [Inject]
    private DialogManager DialogManager { get; set; } = null!;

    [Inject]
    private Intermission Intermission { get; set; } = null!;

    [Inject]
    private FreeScreen FreeScreen { get; set; } = null!;

    public override void Complete()
    {
        HideDialog();
        base.Complete();
    }

    public override void Terminate()
    {
        HideDialog();
        base.Terminate();
    }

    protected override void OnExecute()
    {
        if (Data.Dialog is { } dialog)
        {
            Run(dialog).SafeForget();
        }
        else
        {
            Log.Error("[DialogScenarioStep] dialogue is not assigned");
            Complete();
        }
    }

    private async Flow Run(Dialog dialog)
    {
        using var announcement = Intermission.Announce();
        await FreeScreen.Wait(Holdings, EndToken);
        if (Data.DontWait)
        {
            // Complete has to come before Show: it calls HideDialog while _isDialogShown is still
            // false, which would hide a dialogue that had just been shown.
            Complete();
            DialogManager.Show(dialog);
            return;
        }

        var talk = DialogManager.Show(dialog);
        Intermission.Follow(talk, announcement).SafeForget();
        await Flow.WhenAny(talk.HideCompletion);
        // A talk that was shown but not hidden successfully leaves the step open. If showing
        // failed, the pattern does not match and the step completes.
        if (talk is { ShowInitiation.Status: FlowStatus.Succeeded, HideCompletion.Status: not FlowStatus.Succeeded })
        {
            // It has gone with its place, and has not been read.
            return;
        }

        // What can't be shown is over, too.
        _isDialogShown = true;
        Complete();
    }

    private void HideDialog()
    {
        // Hide names no dialogue, so it is called only while the step is alive and its own talk is
        // not over.
        if (!IsDisposed && !_isDialogShown)
        {
            DialogManager.Hide();
        }
    }
}
