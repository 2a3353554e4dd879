using Core.UI;
using Core.UI.Components.Window;

namespace Game.UI;

/// <summary>Shows short messages that leave by themselves. A new one takes the place of the one that is there.</summary>
public abstract class OneAtATime<TModel>
    where TModel : UIModel
{
    private TModel? _active;

    [Inject]
    private IUIManager UIManager { get; set; } = null!;

    /// <summary>Takes the message away at once, if there is one. A window that opens would cover half of it.</summary>
    [EventHandler(WindowEvent.SHOW_INITIATION)]
    public void Hide() => _active?.Destroy();

    /// <summary>Ends when the message has appeared; it then still has to be read.</summary>
    protected async Flow Show(TModel model)
    {
        if (await UIManager.CreateUI<UIComponent<TModel>>(model.TemplateKey, model.CancellationToken) is not { } view)
        {
            model.Destroy();
            return;
        }

        Hide();
        Observe(model, view).SafeForget();
        try
        {
            await view.Initialize(model);
            await view.Show();
        }
        catch
        {
            model.Destroy();
            throw;
        }
    }

    private async Flow Observe(TModel model, UIComponent view)
    {
        _active = model;
        try
        {
            await model.HideCompletion;
        }
        finally
        {
            if (ReferenceEquals(_active, model))
            {
                _active = null;
            }

            UIManager.RemoveUI(view);
        }
    }
}
