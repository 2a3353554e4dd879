using System.Diagnostics.CodeAnalysis;
using Core.Items;
using Game.Expedition.Entities;
using Game.Expedition.Maps;
using Game.Expedition.MapTooltips;
using Game.FlyItems;
using Game.Location;
using Game.Merge.Data;
using Game.TamselECS;
using Game.UI.Notifications;
using IEntity = Game.Expedition.Entities.IEntity;

namespace Game.Expedition.Features;

/// <summary>
/// What all managers of things that give something have in common. A thing says in a component of its blueprint what it
/// gives; when it gives again is saved under its number, in Unix seconds, and its bubble says so to the player.
/// </summary>
public abstract class GiverManager
{
    [Inject]
    protected IMergeExpeditionContext Context { get; private set; } = null!;

    [Inject]
    protected MapTooltipController MapTooltipController { get; private set; } = null!;

    [Inject]
    protected ItemManager ItemManager { get; private set; } = null!;

    [Inject]
    protected EventDispatcher Dispatcher { get; private set; } = null!;

    [Inject]
    private NotificationController NotificationController { get; set; } = null!;

    protected IMap Map => Context.Model!.Map!;

    protected MergeExpeditionRecord LocationRecord => Context.Model!.Record;

    /// <summary>What is saved of a thing may outlive the thing itself, or what its blueprint once said.</summary>
    protected bool TryFind<T>(int id, [NotNullWhen(true)] out IEntity? thing, [NotNullWhen(true)] out T? component)
        where T : class, IComponent
    {
        thing = Map.GetEntity(id);
        component = null;
        return thing?.EntityConfig.TryGetComponent(out component) == true;
    }

    /// <summary>Goes on with what is saved. A thing that is missing or broken waits for better days, and the others don't.</summary>
    protected void Resume<T>(IEnumerable<int> saved, Action<IEntity, T> start)
        where T : class, IComponent
    {
        foreach (var id in saved.ToArray())
        {
            if (!TryFind<T>(id, out var thing, out var component))
            {
                Log.Warning($"There is no {typeof(T).Name} {id} any more");
                continue;
            }

            try
            {
                start(thing, component);
            }
            catch (Exception error)
            {
                Log.Exception(error);
            }
        }
    }

    /// <summary>A trade with a thing: what it gives flies from there.</summary>
    protected static Transaction CreateTransaction(IEntity thing, string source, params IEnumerable<IPack> packs) =>
        new(packs, source, new LocationTransactionContext(thing.GetPivot(PivotType.Middle).WorldPosition));

    /// <summary>Gives the player something. What has no room on the board stays where it is.</summary>
    protected bool TryGive(Transaction gift)
    {
        var isGiven = ItemManager.Apply(gift);
        if (!isGiven)
        {
            TellOfFullBoard();
        }

        return isGiven;
    }

    /// <summary>Opens a bubble over a thing: one that stays, or one that the player has asked for.</summary>
    protected void OpenTooltip(IEntity thing, MapTooltipModel model, bool isPermanent) =>
        MapTooltipController.OpenTooltip(model, thing.GetPivot(PivotType.Top), thing, isPermanent);

    protected void CloseTooltip(IEntity thing) => MapTooltipController.RemoveTooltip(thing).SafeForget();

    /// <summary>Says why a thing that costs no more than the player has gives nothing.</summary>
    protected void TellOfFullBoard() => NotificationController.Show("ui.merge.hint.no_free_space").SafeForget();

    /// <summary>Lets a thing show whether there is something to take.</summary>
    protected static void SetFill(IEntity thing, bool filled) => (thing.Behaviour as ResourceGeneratorBehaviour)?.SetFill(filled);

    /// <summary>What a tap on a bubble does.</summary>
    protected static Func<Flow> OnTap(Action deed) => () =>
    {
        deed();
        return Flow.Completed;
    };
}
