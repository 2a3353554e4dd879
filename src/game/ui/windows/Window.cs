using System.Numerics;
using Core.Audio;
using Core.Common.Components;
using Game.UI;

namespace Core.UI.Components.Window;

/// <summary>
/// A window. A tap beside it, its close button and the back button hide it; override the handlers to answer differently.
/// Its template fills <see cref="Container"/>.
/// </summary>
public abstract partial class Window<TModel> : UIComponent<TModel>, EventSystemContainer.IBackButtonListener
    where TModel : WindowModel
{
    /// <summary>Played when the window begins to show, in place of what all windows sound like.</summary>
    public AudioReference? SoundShow { get; set; }

    /// <summary>Played when the window begins to hide, in place of what all windows sound like.</summary>
    public AudioReference? SoundHide { get; set; }

    protected UIContainer Container { get; private set; } = null!;

    [Inject]
    private UIVeilManager VeilManager { get; set; } = null!;

    [Inject(Optional = true)]
    private IAudioManager? AudioManager { get; set; }

    [Inject(Optional = true)]
    private IWindowSoundConfig? UsualSounds { get; set; }

    public virtual void OnBackButton() => Hide().SafeForget();

    protected virtual void OnVeilClick() => Hide().SafeForget();

    protected virtual void OnCloseClick() => Hide().SafeForget();

    protected override void OnCreate()
    {
        base.OnCreate();
        Container = SceneObject.GetOrAdd<UIContainer>();
        if (Container.Veil is { } veil)
        {
            veil.OnClick += OnVeilClick;
        }

        if (Container.Close is { } close)
        {
            close.OnClick += OnCloseClick;
        }

        ScaleBody(0);
    }

    protected override Flow ShowInitiation()
    {
        AudioManager?.PlaySound(SoundShow ?? UsualSounds?.WindowShow);
        return Flow.Completed;
    }

    /// <summary>Cancelled when the window goes meanwhile, so that nobody goes on without a model.</summary>
    protected override async Flow ShowCompletion()
    {
        using var block = EventSystemContainer.Block(this);
        ScaleBody(1);
        CanvasGroup.IsInteractable = false;
        try
        {
            await AnimateShow();
        }
        finally
        {
            // A window that hides already stays dead to the finger.
            CanvasGroup.IsInteractable = !IsHideInProgress;
        }

        if (Model is null || IsHideInProgress)
        {
            throw new OperationCanceledException();
        }
    }

    protected override async Flow HideInitiation()
    {
        AudioManager?.PlaySound(SoundHide ?? UsualSounds?.WindowHide);
        using var block = EventSystemContainer.Block(this);
        CanvasGroup.IsInteractable = false;
        await AnimateHide();
    }

    private void ScaleBody(float scale)
    {
        if (Container.Root is { } body)
        {
            body.LocalScale = new Vector3(scale);
        }
    }
}
