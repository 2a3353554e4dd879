using Core.Items;
using Core.UI;
using Engine.Scenes;
using Game.Expedition.Entities;
using Game.Expedition.Features.Interaction;
using Game.Expedition.MapTooltips;
using Game.Expedition.UI;
using Game.Expedition.Navigation;
using Game.Location;
using Game.Location.CameraControl;
using Game.Merge;
using Game.Merge.Extensions;
using Game.Quests;

/// <summary>Works on the map.</summary>
internal sealed partial class SensiblePlayer
{
    private const double Patience = 15;


    private readonly Dictionary<IEntity, double> _paid = [];
    private int _attempts;

    private static MapTooltipController Tooltips => Get<MapTooltipController>();

    private static IEnumerable<IEntity> Reachable(IEnumerable<IEntity> things) =>
        things.Where(thing => Get<NavigationManager>().IsReachable(thing));

    private static IReadOnlyList<ConsumablePack> CostOf(IEntity thing) =>
        thing.EntityConfig.TryGetComponent<InteractionCost>(out var cost) ? [.. cost.Packs.OfType<ConsumablePack>()] : [];

    private static bool Gives(IEntity thing, ItemReference item) =>
        thing.EntityConfig.Components.Values.OfType<ILootComponent>().Any(loot => loot.Contains(item));

    /// <summary>Pays for one of these things, or sees to what it costs.</summary>
    private void Use(IReadOnlyList<IEntity> things)
    {
        var reachable = Reachable(things).ToList();
        if (reachable.Count == 0)
        {
            Think("no way to " + things[0].EntityConfig.AssetName);
            return;
        }

        // One may stand behind something else.
        var thing = reachable.Find(Tooltips.IsTooltipOpened) ?? reachable[_attempts / 3 % reachable.Count];

        if (_paid.TryGetValue(thing, out var time) && game.Clock.RealTime < time + Patience)
        {
            Think("wait until somebody has done it");
            return;
        }

        foreach (var pack in CostOf(thing).Where(pack => Count(pack.Reference) < pack.Amount))
        {
            if (Get<IMergeContext>().Config.GetChain(pack.Reference) is null)
            {
                Think("wait for " + pack.Reference.AssetName);
                game.Clock.Advance(120);
            }
            else
            {
                Obtain(pack.Reference, pack.Amount);
            }

            return;
        }

        Think("use " + thing.EntityConfig.AssetName);
        if (CloseBoard())
        {
            return;
        }

        var stock = Stock();
        var place = thing.GetPivot(PivotType.Middle).WorldPosition;
        _ = Get<CameraController>().ScrollToAsync(place, duration: 0);
        game.Frames(2);
        if (game.TryFind("ComplexInteractionTooltip/Paper/Items") is { } items)
        {
            foreach (var item in items.Transform.Children.Where(item => item.SceneObject.IsActive && item.Find("Check") is not { SceneObject.IsActive: true }).ToArray())
            {
                game.Tap(game.PointOf(item.SceneObject));
                game.Seconds(0.4);
            }
        }
        else if (Tooltips.IsTooltipOpened(thing))
        {
            game.Tap(game.PointOf(LoadedScenes.Current.FindAll<UIComponent>().First(view => view is IMapTooltip).SceneObject));
            game.Frames(5);
        }
        else if (_attempts % 3 == 2 && Quest?.Task is IQuestObjectiveSearch search)
        {
            Think("search");
            search.Search();
            game.Seconds(1);
        }
        else
        {
            game.Tap(ToScreen(place));
            game.Frames(5);
        }

        if (Stock() < stock)
        {
            _paid[thing] = game.Clock.RealTime;
            _attempts = 0;
        }
        else
        {
            _attempts++;
        }

        int Stock() => CostOf(thing).Sum(pack => Count(pack.Reference));
    }
}
