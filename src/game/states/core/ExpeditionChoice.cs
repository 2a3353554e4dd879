using Game.Location;

namespace Game.Core;

public static class ExpeditionChoice
{
    /// <summary>
    /// Where the story goes on for somebody who names no place: where something new waits, else on the last one visited that isn't
    /// finished. None when all that are open are.
    /// </summary>
    public static CoreModel? GetExpeditionToEnter(this LocationManager locations) => locations.Configs
        .Select(config => locations.Get(config.ID))
        .OfType<CoreModel>()
        .Where(model => model.Record.State is LocationState.INITIAL or LocationState.ACTIVE_NEW or LocationState.ACTIVE_NOT_PASSED)
        .MaxBy(model => (model.Record.State != LocationState.ACTIVE_NOT_PASSED, model.Record.LastVisit));
}
