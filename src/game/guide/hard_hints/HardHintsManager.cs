/*
 * Shows one hint at a time and ties its model, view, trigger and hold on the player's attention to
 * one lifetime. ShowHintAsync claims the manager by setting _hintModel, then Show creates the view
 * and waits for it. CloseHint, called directly, by the trigger or by Dispose, lets go of all of
 * it. As a hint can be closed while its view is still being created, Show compares _hintModel with
 * its own model before it keeps the view.
 */
using Core.Common;
using Core.UI;
using Game.UI;

namespace Game.HardHints;

public interface IHardHintsManager
{
    /// <summary>Whether there is a hint now.</summary>
    bool IsShowing { get; }

    /// <summary>Shows a hint until it is closed, or until the trigger fires. Ends when it is fully shown.</summary>
    Flow ShowHintAsync(IHardHintModel hintModel, HardHintTrigger? closeTrigger = null);

    void ShowHint(IHardHintModel hintModel, HardHintTrigger? closeTrigger = null);

    void CloseHint();
}

/// <summary>Shows hints that the player must follow, one at a time.</summary>
public sealed class HardHintsManager : IHardHintsManager, IDisposable
{
    private bool _disposed;
    private IHardHintModel? _hintModel;
    private HardHintTrigger? _trigger;
    private IHardHintView? _hint;
    private IDisposable? _attention;
    private CancellationTokenSource? _cancellationTokenSource;

    public bool IsShowing => _hintModel is not null;

    [Inject]
    private IUIManager UIManager { get; set; } = null!;

    [Inject]
    private Attention Attention { get; set; } = null!;

    public Flow ShowHintAsync(IHardHintModel hintModel, HardHintTrigger? closeTrigger = null)
    {
        if (_disposed)
        {
            throw new InvalidOperationException("HardHintsManager is already disposed");
        }

        if (_hintModel is not null)
        {
            throw new InvalidOperationException("HardHintsManager Trying to display multiple hints at the same time");
        }

        // Set before anything is awaited, so that a second call made while the view loads is
        // refused.
        _hintModel = hintModel;
        _attention = Attention.Hold(isLasting: true);
        _trigger = closeTrigger;
        ContainerContext.Instance.Inject(hintModel);
        if (closeTrigger is not null)
        {
            // Subscribed before the injection, so that a trigger that fires as soon as it has its
            // services still closes the hint.
            closeTrigger.Triggered += OnTriggered;
            ContainerContext.Instance.Inject(closeTrigger);
        }

        return Show(hintModel);
    }

    /// <summary>
    /// ShowHintAsync isn't an async method, so its two checks throw straight to the caller here;
    /// only the flow it returns is forgotten.
    /// </summary>
    public void ShowHint(IHardHintModel hintModel, HardHintTrigger? closeTrigger = null) =>
        ShowHintAsync(hintModel, closeTrigger).SafeForget();

    public void CloseHint()
    {
        // A trigger that stays would close the next hint.
        if (_trigger is { } trigger)
        {
            // Cleared and unsubscribed before it is disposed, so that the disposal can't lead back
            // here. When the trigger itself has fired, this runs inside its Trigger call.
            _trigger = null;
            trigger.Triggered -= OnTriggered;
            trigger.Dispose();
        }

        _hint?.Hide().SafeForget();
        _hint = null;
        CancelAndDispose(ref _cancellationTokenSource);
        // Forgotten before the attention is released and the model disposed, so that code set off
        // by either finds IsShowing false. The local copy makes sure that the old model is the one
        // disposed.
        var model = _hintModel;
        _hintModel = null;
        _attention?.Dispose();
        model?.Dispose();
    }

    public void Dispose()
    {
        // Set first, so that nothing that the closing sets off can show another hint.
        _disposed = true;
        CloseHint();
    }

    private void OnTriggered(HardHintTrigger trigger) => CloseHint();

    private async Flow Show(IHardHintModel model)
    {
        _cancellationTokenSource ??= new CancellationTokenSource();
        var view = await UIManager.CreateUI<IHardHintView>(model, _cancellationTokenSource.Token);
        if (view is null)
        {
            return;
        }

        // The hint was closed, and perhaps another begun, while this view was being created.
        // CloseHint couldn't hide a view it didn't know, so it is hidden here, and _hint is left
        // to the hint that is current.
        if (!ReferenceEquals(_hintModel, model))
        {
            await view.Show();
            view.Hide().SafeForget();
            return;
        }

        _hint = view;
        await view.Show();
    }
}
