using Core.GameState;
using Core.UI;
using Engine.Ui;
using Game.FlyItems;
using Game.Look;
using Game.Merge;
using Game.Requirements;
using Game.UI;
using Game.UI.Notifications;
using Game.UI.UIFlyManager;
using Game.UI.WorldAttachSystem;

namespace Game.Common;

/// <summary>The scene around a location.</summary>
public abstract class LocationScene<TState, TContext> : StateScene
    where TContext : class, IGameStateContext
{
    public override void Build(Scene scene)
    {
        var canvas = Ui.New("Canvas").Canvas();
        canvas.Child("Backdrop").Backdrop();
        canvas.Add<UIPool>();
        scene.Add(canvas);
    }

    public override void Install(Container container, Scene scene)
    {
        container.Add<TContext>();
        container.Add<NotificationController>();
        container.Add<UITutorialLocker>();
        container.Install<FlyItemsInstaller>();
        container.Install<MergeInstaller>();
        container.Add<WorldAttachSystem>();
        container.Add<UIFlyManager>().Eager();
        container.Add<UIHighlightManager>().Eager();
        container.Install(new RequirementsInstaller(typeof(TState)));
    }
}
