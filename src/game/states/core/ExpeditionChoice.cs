using Game.Location;

namespace Game.Core;

public static class ExpeditionChoice
{
    /// <summary>Where somebody goes who names no place: the last one visited, else the first that is open, if there is one.</summary>
    public static CoreModel? GetExpeditionToEnter(this LocationManager locations)
    {
        var open = locations.Configs
            .Select(config => locations.Get(config.ID))
            .OfType<CoreModel>()
            .Where(model => model.Record.State is not (LocationState.PENDING_UNLOCK or LocationState.COMPLETE))
            .ToList();
        return open.Where(model => model.Record.LastVisit > 0).MaxBy(model => model.Record.LastVisit)
            ?? open.FirstOrDefault();
    }
}
