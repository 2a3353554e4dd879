/*
 * Puts sample bubbles over the map in a grid, so that one picture can show them together. Open
 * takes the models from Models one at a time, works out a place around the camera for each and
 * opens it as a permanent tooltip on a Spot of its own. Close removes them through the same Spots,
 * which s_spots keeps in between. The two belong in pairs, and Tap is a separate helper for
 * tapping map objects by number.
 */
using System.Numerics;
using Core.Common;
using Core.Items;
using Driver;
using Engine.Drawing;
using Game.Expedition;
using Game.Expedition.Entities;
using Game.Expedition.Features.Interaction;
using Game.Expedition.MapTooltips;
using Game.Expedition.MapTooltips.UI;
using Game.Expedition.Tooltips;
using Game.Expedition.UI;
using Game.Location;
using Shared.TaskUtils;

/// <summary>The bubbles over the map, one of each kind, in three rows.</summary>
internal static class MapBubbles
{
    private const int Columns = 6;

    /// <summary>
    /// The Spots of the open bubbles. Its count also numbers the next bubble, so it must be empty
    /// when Open begins.
    /// </summary>
    private static readonly List<Spot> s_spots = [];

    public static void Open(HeadlessHost game)
    {
        foreach (var model in Models())
        {
            // Read before the Spot is added, so counting starts at 0. The sixteen models fill rows
            // of 6, 6 and 4.
            var (row, column) = (s_spots.Count / Columns, s_spots.Count % Columns);
            var camera = Camera.Main!;
            // Offsets are shares of the camera's Size, so the grid fits at any zoom. The ninth
            // bubble, index 8, has row 1 and column 2: it lies 0.225 of Size left of the middle
            // and 0.1 below it.
            var place = camera.Transform.Position + new Vector3((column - 2.5f) * camera.Size * 0.45f, (0.8f - row) * camera.Size * 0.5f, 0);
            var spot = new Spot();
            s_spots.Add(spot);
            Get<MapTooltipController>().OpenTooltip(model, new FallbackPivot(PivotType.Top, place), spot, isPermanent: true);
        }

        game.Seconds(1.5);
    }

    public static void Close(HeadlessHost game)
    {
        s_spots.ForEach(static spot => Get<MapTooltipController>().RemovePermanentTooltip(spot).SafeForget());
        // Without this, the next Open would go on counting at 16, which is row 2, column 4.
        s_spots.Clear();
        game.Seconds(1);
    }

    /// <summary>Taps an object of the map by its number.</summary>
    public static void Tap(HeadlessHost game, int id)
    {
        var middle = Get<IExpeditionContext>().Model!.Map!.GetEntity(id)!.GetPivot(PivotType.Middle).WorldPosition;
        game.Tap(Vector2.Transform(new Vector2(middle.X, middle.Y), Camera.Main!.View.ToPixels));
    }

    private static IEnumerable<MapTooltipModel> Models()
    {
        var items = Get<Game.Items.ItemConfig>();
        // About 23 hours and 53 minutes ahead, so the bubbles with a timer have a long time left
        // to show.
        var later = TimeMachine.NowUnixSeconds() + 86000;
        yield return new MapFreeTooltipModel(null);
        yield return new MapOrderTooltipModel(null);
        yield return new StorageMapTooltipModel(null);
        yield return new ProcessFinishedTooltipModel(null);
        yield return new MapEnergyTooltipModel(new ConsumablePack(items.Energy, 5), null);
        yield return new MapEnergyTooltipModel(new ConsumablePack(items.Energy, 500), null);
        yield return new MapProductionTooltipModel(new ConsumablePack(items.Coin, 5), later);
        yield return new MapProductionTooltipReadyModel(new ConsumablePack(items.Coin, 25), null);
        yield return new PickTooltipModel(new ConsumablePack(items.Coin, 25), null);
        yield return new LootItemIconTooltipModel(new ConsumablePack(items.Coin, 25), null);
        yield return HarvestableTooltipModel.CreateReady([items.Coin], null);
        yield return HarvestableTooltipModel.CreateGenerating([items.Coin, items.Energy], later);

        // Looks for a thing whose price has more than two packs, for the bubble that lists
        // several. First throws if the map has none.
        var beacon = Get<IExpeditionContext>().Model!.Map!.Entities
            .First(entity => entity.EntityConfig.TryGetComponent<InteractionCost>(out var cost) && cost.Packs.Count > 2);
        var price = beacon.EntityConfig.GetComponent<InteractionCost>().Packs;
        // The map must have an entity numbered 45, and the first pack of its price must be a
        // ConsumablePack, or the cast below throws.
        var chest = Get<IExpeditionContext>().Model!.Map!.GetEntity(45)!;
        yield return new LootTooltipModel(new ConsumablePack(items.Coin, 25), null, chest);
        yield return new MapItemTooltipModel((ConsumablePack)chest.EntityConfig.GetComponent<InteractionCost>().Packs[0], null, chest);
        yield return new LockedZoneTooltipModel(null, "zone.level", "5");
        var complex = new MapComplexInteractionTooltipModel(beacon, price, static _ => { }, null);
        // The model is made with new, so the container has to fill in its dependencies before it
        // is handed out.
        ContainerContext.Instance.Container!.Inject(complex);
        yield return complex;
    }

    /// <summary>
    /// Has no content: its identity alone tells the controller which bubble is meant.
    /// </summary>
    private sealed class Spot : IMapTooltipTarget;
}
