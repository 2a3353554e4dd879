using Core.Items;
using Driver;
using Game.Expedition;
using Game.Expedition.Entities;
using Game.Expedition.MapTooltips;
using Game.Expedition.MapTooltips.UI;
using Game.Location;
using Shared.TaskUtils;

/// <summary>The bubbles over the map, one of each kind.</summary>
internal static class MapBubbles
{
    /// <summary>Hangs them over the things that are in sight, from left to right.</summary>
    public static void Open(HeadlessHost game)
    {
        var tooltips = Screens.Get<MapTooltipController>();
        foreach (var (thing, model) in Things().Zip(Models()))
        {
            tooltips.OpenTooltip(model, thing.GetPivot(PivotType.Top), thing, isPermanent: true);
        }

        game.Seconds(1);
    }

    public static void Close(HeadlessHost game)
    {
        foreach (var thing in Things().ToArray())
        {
            Screens.Get<MapTooltipController>().RemovePermanentTooltip(thing).SafeForget();
        }

        game.Seconds(1);
    }

    private static IEnumerable<IEntity> Things() => Screens.Get<IExpeditionContext>().Model!.Map!.Entities
        .Where(thing => thing.TryGetProperty<Game.Expedition.Entities.EntityComponents.TapReaction>(out _))
        .OrderBy(thing => thing.InstanceId);

    private static IEnumerable<MapTooltipModel> Models()
    {
        var items = Screens.Get<Game.Items.ItemConfig>();
        var later = Core.Common.TimeMachine.NowUnixSeconds() + 5400;
        yield return new MapFreeTooltipModel(null);
        yield return new MapOrderTooltipModel(null);
        yield return new ProcessFinishedTooltipModel(null);
        yield return new MapEnergyTooltipModel(new ConsumablePack(items.Energy, 5), null);
        yield return new MapEnergyTooltipModel(new ConsumablePack(items.Energy, 500), null);
        yield return new MapProductionTooltipModel(new ConsumablePack(items.Coin, 5), later);
        yield return new MapProductionTooltipReadyModel(new ConsumablePack(items.Coin, 25), null);
        yield return HarvestableTooltipModel.CreateReady([items.Coin], null);
        yield return HarvestableTooltipModel.CreateGenerating([items.Coin, items.Energy], later);
        yield return new LockedZoneTooltipModel(null, "zone.level", "5");
    }
}
