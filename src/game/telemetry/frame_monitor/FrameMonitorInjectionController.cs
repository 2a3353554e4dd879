using Core.Admin.Cheat;
using Engine.Drawing;
using Engine.Ui;
using Game.Look;

namespace Game.FrameMonitorIntegration;

/// <summary>Lets the developer menu show and hide the <see cref="FrameMonitor"/>.</summary>
public sealed class FrameMonitorInjectionController : ICheatProvider
{
    private SceneObject? _monitor;

    public IEnumerable<CheatList> Cheats =>
        [new CheatList("!General", new CheatItem.Checkbox("Shown", _monitor.IsAlive(), Toggle) { Title = "FrameMonitor" })];

    private bool Toggle(bool shown)
    {
        _monitor?.Destroy();
        _monitor = shown ? Create() : null;
        return shown;
    }

    private static SceneObject Create()
    {
        var screen = Ui.New("[FrameMonitor]").Canvas(SortingLayer.UIOverlay, order: 1003).Untouchable();
        screen.Child("Text").Anchor(0.5f, 1).Pivot(0.5f, 1).At(0, -8).Size(700, 50).Number(Sizes.Count).Add<FrameMonitor>();
        LoadedScenes.Current.Persistent.Add(screen);
        return screen;
    }
}
