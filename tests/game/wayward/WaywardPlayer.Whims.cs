using Game.Expedition.Entities;
using Game.Expedition.Features.Interaction;
using Game.Expedition.Features.Interaction.Components;
using Game.Expedition.Navigation;
using Game.Merge.Data;
using Game.Merge.Extensions;
using Game.Meta.Buildings;

/// <summary>What each whim leads to. Often there is nothing to do for it.</summary>
internal sealed partial class WaywardPlayer
{
    private const string Board = "Merge board/Button";

    private static readonly string[] s_isles = ["Home", "P_001PE", "P_002MM"];

    private static readonly string[] s_entrances =
    [
        "Settings", "Journal/Button", "DailyTasks/Button", "Open/Map", "Travel", "Coins/More", "Energy/More", "MetaEnergy",
        "Quests/Content/Quest/Button", "Info/Info",
    ];

    private void Follow(Whim whim)
    {
        switch (whim)
        {
            case Whim.Meddle:
                Pace = 0;
                Act();
                OpenSomething();
                break;
            case Whim.Sail:
                Travel(AnyOf(s_isles));
                break;
            case Whim.Wander when Things(_ => true) is [_, ..] things:
                TapThing(AnyOf(things));
                break;
            case Whim.Work when Things(thing => thing.EntityConfig.HasComponent<InteractionCost>()) is [_, ..] things:
                Use([AnyOf(things)]);
                break;
            case Whim.Merge when Pieces.GroupBy(piece => piece.Reference).Where(same => same.Count() > 1).ToList() is [_, ..] twins:
                var pair = AnyOf(twins).ToList();
                OnBoard(() => _game.Drag(PointOf(pair[0]), PointOf(pair[1])));
                break;
            case Whim.ThrowAway when Pieces.Where(piece => Merge.Config.GetChain(piece.Reference) is not null).ToList() is [_, ..] pieces:
                OnBoard(() => _game.Tap(PointOf(AnyOf(pieces))));
                TapIfThere("Trash");
                break;
            case Whim.EmptyBaskets when Pieces.Where(piece => piece.GetComponent<StorageItemComponent>() is { Amount: > 0 }).ToList() is [_, ..] baskets:
                OnBoard(() => _game.Tap(PointOf(AnyOf(baskets))));
                break;
            case Whim.GiveOrders:
                ServeOrders();
                break;
            case Whim.Craft when Things(thing => thing.EntityConfig.HasComponent<CraftStation>()) is [_, ..] workshops:
                _ = AnyOf(workshops).EntityConfig.TryGetComponent<CraftStation>(out var station);
                Craft(AnyOf([.. station!.Recipes]));
                break;
            case Whim.Improve when Things(thing => thing.EntityConfig.HasComponent<IsBuilding>()) is [_, ..] houses:
                TapThing(AnyOf(houses));
                _game.Seconds(0.5);
                TapIfThere("Building/Upgrade");
                break;
            case Whim.LookAround:
                TapIfThere(AnyOf(s_entrances));
                TapButtons(random.Next(4));
                break;
            case Whim.Sleep:
                Monkey.LookAway(_game, random.Next(1, 200_000));
                break;
            case Whim.Resize:
                _game.Resize(random.Next(800, 2400), random.Next(600, 1400));
                break;
            case Whim.Fumble:
                _monkey.Play(random.Next(40));
                _monkey.LetGo();
                diary.AddRange(_monkey.Deeds);
                break;
            case Whim.Die:
                Pace = 0;
                Act();
                _game.Frames(random.Next(60));
                throw new KilledException();
        }
    }

    private void OpenSomething()
    {
        _game.Seconds(random.NextDouble() * Moment);
        var entrance = random.Next(2) == 0 ? Board : AnyOf(s_entrances);
        if (_game.TryFind(entrance) is { } button)
        {
            Think("open " + entrance);
            _game.Tap(_game.PointOf(button));
        }

        _game.Seconds(random.NextDouble() * 2 * Moment);
    }

    private void TapButtons(int taps)
    {
        for (; taps > 0; taps--)
        {
            _monkey.TapSomething();
            Think(_monkey.Deeds.Last());
            _game.Frames(random.Next(40));
        }
    }

    private static List<IEntity> Things(Predicate<IEntity> isMeant) =>
        Context.Model!.Map!.Entities.Where(thing => isMeant(thing) && Get<NavigationManager>().IsReachable(thing)).ToList();
}
