using Engine.Ui;

namespace Core.UI;

/// <summary>
/// A view: something on the canvas that opens and closes. Showing and hiding have two phases each, one before and one
/// after the object is switched on or off. Subclasses fill them with sound and motion.
/// </summary>
public abstract class UIComponent : Component, IUIComponent
{
    public bool IsShowInProgress { get; private set; }

    public bool IsHideInProgress { get; private protected set; }

    public Canvas Canvas { get; private set; } = null!;

    public CanvasGroup CanvasGroup { get; private set; } = null!;

    /// <summary>True from the begin of its show to the end of its hide.</summary>
    internal bool IsOpen { get; private set; }

    /// <summary>While something still runs on the view, nobody else may have it.</summary>
    internal bool IsBusy => IsShowInProgress || IsHideInProgress || IsInitializing;

    private protected bool IsInitializing { get; set; }

    public virtual Flow Show() => RunShow();

    public virtual Flow Hide() => IsOpen && !IsHideInProgress ? RunHide() : Flow.Completed;

    protected override void OnCreate()
    {
        Canvas = SceneObject.GetOrAdd<Canvas>();
        CanvasGroup = SceneObject.GetOrAdd<CanvasGroup>();
        SceneObject.GetOrAdd<PointerTarget>();
    }

    /// <summary>The view is about to appear.</summary>
    protected virtual Flow ShowInitiation() => Flow.Completed;

    /// <summary>The view has just been switched on, and is fully shown when this ends.</summary>
    protected virtual Flow ShowCompletion() => Flow.Completed;

    /// <summary>The view is still there, and goes when this ends.</summary>
    protected virtual Flow HideInitiation() => Flow.Completed;

    /// <summary>The view has just been switched off.</summary>
    protected virtual Flow HideCompletion() => Flow.Completed;

    private protected async Flow RunShow()
    {
        IsOpen = true;
        IsShowInProgress = true;
        try
        {
            if (!await Run(static view => view.ShowInitiation()))
            {
                throw new OperationCanceledException();
            }

            // Hidden meanwhile, it must not come back.
            if (this.IsAlive() && IsOpen && !IsHideInProgress)
            {
                SceneObject.SetActive(true);
                await Run(static view => view.ShowCompletion());
            }
        }
        finally
        {
            IsShowInProgress = false;
        }
    }

    private protected async Flow RunHide()
    {
        IsHideInProgress = true;
        await Run(static view => view.HideInitiation());
        if (this.IsAlive())
        {
            SceneObject.SetActive(false);
        }

        await Run(static view => view.HideCompletion());
        IsHideInProgress = false;
        IsOpen = false;
    }

    /// <summary>False if the phase was cancelled. A fault in one must not leave the view half open, so it is only logged.</summary>
    private async Flow<bool> Run(Func<UIComponent, Flow> phase)
    {
        try
        {
            await phase(this);
            return true;
        }
        catch (OperationCanceledException)
        {
            return false;
        }
        catch (Exception error)
        {
            Log.Exception(error);
            return true;
        }
    }
}
