using Core.Common;
using Core.GameState;
using Core.UI.ModuleInjection;
using Engine.Drawing;
using Engine.Ui;

namespace Core.Admin;

/// <summary>
/// Lays the tools of all <see cref="IAdminController"/>s over the present place. They leave with it, so that none of them
/// holds what the place held.
/// </summary>
public sealed class AdminOverlay(IReadOnlyList<IAdminController> controllers)
{
    public const string ROOT = "root";

    // Below the developer menu, above all else.
    private const int LayerOrder = 1001;

    private readonly List<IUIModuleInjection> _shown = [];
    private UIModuleInjector? _injector;

    [EventHandler(GameStateEvent.CHANGED)]
    private void Show()
    {
        // The loading screen of the start is no place yet.
        if (!ContainerContext.Instance.IsValid)
        {
            return;
        }

        var canvas = Ui.New("AdminOverlay").Canvas(SortingLayer.UIOverlay, LayerOrder);
        _injector = canvas.Add<UIModuleInjector>();
        canvas.Child("Root").Fill().ModuleRoot(ROOT);
        LoadedScenes.Current.Persistent.Add(canvas);
        foreach (var injection in controllers.Select(controller => controller.GetInjection()).OfType<IUIModuleInjection>())
        {
            _shown.Add(injection);
            _injector.Inject(injection).SafeForget();
        }
    }

    [EventHandler(GameStateEvent.CHANGE)]
    private void Hide()
    {
        _shown.ForEach(injection => _injector!.Reject(injection));
        _shown.Clear();
        _injector?.SceneObject.Destroy();
        _injector = null;
    }
}
