using Core.GameState;
using Game.Expedition.Navigation;
using Game.FlyItems;
using Game.Journal;
using Game.Location.CameraControl;
using Game.Merge;
using Game.Requirements;
using Game.UI;
using Game.UI.Notifications;
using Game.UI.UIFlyManager;
using Game.UI.WorldAttachSystem;

namespace Game.Common;

/// <summary>Binds what every location needs while the player is in it.</summary>
public sealed class LocationInstaller<TState, TContext> : Installer
    where TState : IGameState
    where TContext : MergeStateContext
{
    public override void Install()
    {
        Container.Add<TContext>();
        Container.Add<CameraController>();
        Container.Add<NavigationManager>();
        Container.Add<NotificationController>();
        Container.Add<UITutorialLocker>();
        Container.Add<WorldAttachSystem>();
        Container.Install<FlyItemsInstaller>();
        Container.Add<UIFlyManager>().Eager();
        Container.Add<UIHighlightManager>().Eager();
        Container.Install<MergeInstaller>();
        Container.AddInstance(new HudWidget(JournalButton.Address, HudWidget.BUTTONS, order: 10));
        Container.Install(new RequirementsInstaller(typeof(TState)));
    }
}
