using Core.Audio;
using Core.Common;
using Core.UI.Components.Widget;
using Core.UI.Components.Window;
using Engine.Assets;
using Engine.Drawing;
using Engine.Ui;
using Game.UI;

namespace Game.Module.Tutorial.Triggers;

/// <summary>Covers the whole screen, and only goes when it is told to.</summary>
public sealed class FullVeilWindowModel : WindowModel
{
    public const string PATH_DEFAULT = "Assets/GameAssets/UI/Tutorial/FullVeil";
    public const string PATH_TRANSPARENT = "Assets/GameAssets/UI/Tutorial/FullVeilTransparent";

    private FullVeilWindowModel(string path)
        : base(path)
    {
    }

    /// <summary>What the back button does meanwhile; nothing without it.</summary>
    public Action? GoBack { get; init; }

    public static FullVeilWindowModel CreateModel(bool transparent, object? owner = null, Action? goBack = null) =>
        new(transparent ? PATH_TRANSPARENT : PATH_DEFAULT) { Owner = owner, GoBack = goBack };
}

public static class FullVeil
{
    /// <summary>Covers the whole screen until the result is disposed.</summary>
    public static IDisposable ShowVeil(
        this WindowManager windows, bool transparent = false, object? owner = null, Action? goBack = null)
    {
        var model = FullVeilWindowModel.CreateModel(transparent, owner, goBack);
        windows.Show(model);
        return new Disposable(() =>
        {
            if (windows.Get<FullVeilWindow>(model) is null)
            {
                // It is still being made.
                model.Destroy();
            }

            windows.Hide(model);
        });
    }
}

[Template(FullVeilWindowModel.PATH_DEFAULT)]
public sealed class FullVeilWindow : Window<FullVeilWindowModel>, IWidgetVisibilityController, IPointerClick
{
    [Inject]
    private UITutorialLocker UITutorialLocker { get; set; } = null!;

    /// <summary>The counters above the map lie behind it, too.</summary>
    public WidgetState GetWidgetVisibility(string guid) => WidgetState.Veil;

    /// <summary>Whatever the player wanted lies behind it.</summary>
    public void OnPointerClick(PointerEvent pointer) => UITutorialLocker.ShowTutorialAlert();

    public override void OnBackButton() => Model.GoBack?.Invoke();

    internal static SceneObject Build(Color color)
    {
        var window = Ui.New("FullVeilWindow").Fill();
        var view = window.Add<FullVeilWindow>();
        view.SoundShow = view.SoundHide = AudioReference.Silence;
        window.Child("Veil").Fill().Image(color);
        return window;
    }

    private static SceneObject Build() => Build(WindowBuilder.VeilColor);
}

[Template(FullVeilWindowModel.PATH_TRANSPARENT)]
internal static class TransparentVeil
{
    private static SceneObject Build() => FullVeilWindow.Build(Color.Clear);
}
