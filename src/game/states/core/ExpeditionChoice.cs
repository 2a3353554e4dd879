using Game.Location;

namespace Game.Core;

public static class ExpeditionChoice
{
    /// <summary>
    /// Where somebody goes who names no place: where something new waits, else to the last one visited, else to the first that
    /// is open, if there is one.
    /// </summary>
    public static CoreModel? GetExpeditionToEnter(this LocationManager locations)
    {
        var open = locations.Configs
            .Select(config => locations.Get(config.ID))
            .OfType<CoreModel>()
            .Where(model => model.Record.State is not (LocationState.PENDING_UNLOCK or LocationState.COMPLETE))
            .ToList();
        return open.Find(model => model.Record.State == LocationState.ACTIVE_NEW)
            ?? open.Where(model => model.Record.LastVisit > 0).MaxBy(model => model.Record.LastVisit)
            ?? open.FirstOrDefault();
    }
}
