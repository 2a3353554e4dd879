/*
 * Registers the order board's services and its two configs with the container; all but the configs
 * are marked Eager.
 */
using Core.Common;
using Game.OrderBoard.Analytics;
using Game.OrderBoard.Configs;
using Game.OrderBoard.Controller;

namespace Game.OrderBoard;

public sealed class OrderBoardInstaller : Installer
{
    public override void Install()
    {
        Container.Add<OrderBoardTracker>().Eager();
        // With Constants.Admin the controller is also registered under its interfaces,
        // ICheatProvider among them; otherwise it can be resolved only as itself.
        Container.Add<OrderBoardController>(Constants.Admin ? As.SelfAndInterfaces : As.Self).Eager();
        Container.AddConfig<OrderBoardConfig>("Meta/Configs/OrderBoardConfig");
        Container.AddConfig<PortraitsConfig>("Meta/Configs/PortraitsConfig");
        Container.Add<OrderBoardCompleteFlow>().Eager();
        Container.Add<OrderBoardBuyItemsFlow>().Eager();
        Container.Add<OrderMergeScreenCompleteFlow>().Eager();
        Container.Add<OrderMergeScreenBuyItemsFlow>().Eager();
        Container.Add<StreakTooltipManager>().Eager();
        Container.Add<OrderBoardStreakScheduler>().Eager();
    }
}
