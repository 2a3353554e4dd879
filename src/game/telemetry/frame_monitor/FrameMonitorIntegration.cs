/*
 * Builds a round button at the screen's edge whose tap runs Toggle. The monitor itself is made by
 * FrameFigures.Build and lives in the persistent scene, apart from the button.
 */
using Core.Admin;
using Core.UI.ModuleInjection;
using Engine.Assets;
using Engine.Ui;
using Game.Look;

namespace Game.FrameMonitorIntegration;

/// <summary>A button that shows and hides how long frames take. What is shown stays wherever the player goes.</summary>
[Template(Address)]
public sealed class FrameMonitorIntegration : UIModule
{
    public const string Address = "Assets/GameAssets/Admin/UI/FrameMonitorSwitch";
    public const string FrameMonitor = "[FrameMonitor]";

    private readonly Func<SceneObject> _frameMonitorManager = FrameFigures.Build;

    public override Flow Initialize(IUIModuleInjection injection)
    {
        this.PlaceAtEdge(height: -75);
        return Flow.Completed;
    }

    public void Toggle()
    {
        var scene = LoadedScenes.Current.Persistent;
        // The scene is searched by name instead of keeping a reference, so a button built anew
        // still finds a monitor that an earlier one has shown. This works only because the name is
        // set below before the monitor is added.
        if (scene.Roots.FirstOrDefault(root => root.SceneObject.Name == FrameMonitor) is { } shown)
        {
            shown.SceneObject.Destroy();
            return;
        }

        var monitor = _frameMonitorManager();
        monitor.Name = FrameMonitor;
        scene.Add(monitor);
    }

    private static SceneObject Build()
    {
        var button = Ui.New("FrameMonitorSwitch");
        var view = button.Add<FrameMonitorIntegration>();
        button.RoundButton(Paint.Blue, "ui/icon_time", view.Toggle, AdminTool.Diameter);
        return button;
    }
}
