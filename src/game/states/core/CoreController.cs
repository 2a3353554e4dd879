/*
 * Adds to the services of LocationController one that expeditions need, started through the
 * InitializeOwnServices hook.
 */
using Game.Common;
using Game.Location.UI;

namespace Game.Core;

public sealed class CoreController : LocationController
{
    [Inject]
    private ComplexInteractionInProgressInlayController ComplexInteractionInProgressInlayController { get; set; } = null!;

    protected override void InitializeOwnServices() => ComplexInteractionInProgressInlayController.Initialize();
}
