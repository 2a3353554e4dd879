/*
 * Adds the order board to the control of a location and disposes of it once the base has unloaded.
 */
using Game.Common;
using Game.OrderBoard.Controller;

namespace Game.Meta;

public sealed class MetaController : LocationController
{
    [Inject]
    private OrderBoardController OrderBoardController { get; set; } = null!;

    public override async Flow Unload()
    {
        await base.Unload();
        OrderBoardController.Dispose();
    }
}
