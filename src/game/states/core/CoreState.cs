/*
 * Runs MergeGameState for one expedition, whose ID, record and optional extra audio come from the
 * model handed in.
 */
using Game.Common;
using Game.Core.UI;
using Game.Location;

namespace Game.Core;

/// <summary>The player is on an expedition.</summary>
public sealed class CoreState(CoreModel model) : MergeGameState<CoreStateContext, CoreHUD>
{
    protected override IReadOnlyList<string> AudioConfigs =>
        model.Config.Audio is { } audio ? [.. base.AudioConfigs, audio.Guid] : base.AudioConfigs;

    protected override string LocationID => model.ID;

    protected override string Scene => CoreScene.Address;

    protected override LocationController Controller { get; } = new CoreController();

    protected override string HUD => CoreHUD.Address;

    protected override void Arrive()
    {
        // Coming here uses up the newness, so GetExpeditionToEnter then ranks the place below
        // INITIAL and ACTIVE_NEW ones. Other states stay as they are.
        if (model.Record.State is LocationState.PENDING_UNLOCK or LocationState.ACTIVE_NEW)
        {
            model.Record.State = LocationState.ACTIVE_NOT_PASSED;
        }
    }
}
