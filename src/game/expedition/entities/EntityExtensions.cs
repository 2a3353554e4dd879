using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Core.Items;
using Engine.Drawing;
using Game.Expedition.Entities.Views;
using Game.Expedition.Features.Interaction;
using Game.Location;
using Game.Location.CameraControl;

namespace Game.Expedition.Entities;

/// <summary>Pivots, order and price of map objects.</summary>
public static partial class EntityExtensions
{
    /// <summary>The pivot of this type; one at the object's place when it has none.</summary>
    public static IPivot GetPivot(this IPivotProvider provider, PivotType pivotType)
    {
        if (provider.TryGetPivot(pivotType, out var pivot))
        {
            return pivot;
        }

        Log.Warning($"Pivot \"{pivotType}\" not found! {{{provider}}}");
        return new FallbackPivot(pivotType, provider.WorldPosition);
    }

    public static bool TryGetPivot(this IPivotProvider provider, PivotType pivotType, [NotNullWhen(true)] out IPivot? pivot)
    {
        // Markers ask in every frame.
        for (var i = 0; i < provider.Pivots.Count; i++)
        {
            if (provider.Pivots[i].PivotType == pivotType)
            {
                pivot = provider.Pivots[i];
                return true;
            }
        }

        pivot = null;
        return false;
    }

    /// <summary>Whether fog lies over all of the object.</summary>
    public static bool IsInFog(this IEntity entity) => entity.SceneObject.Get<EntityLook>() is { IsHidden: true };

    /// <summary>What the object covers of the map, as it is drawn.</summary>
    public static Bounds GetBounds(this IEntity entity) => entity.SceneObject.Get<StageComponent>()?.WorldBounds
        ?? Bounds.FromCenter(entity.SceneObject.Transform.ToWorld.Translation, Vector2.Zero);

    /// <summary>Whether the middle of the object is seen.</summary>
    public static bool IsIn(this IEntity entity, CameraController camera)
    {
        var point = entity.GetPivot(PivotType.Middle).TryGetWorldPosition(out var middle) ? middle : entity.WorldPosition;
        return camera.GetViewportPosition(point) is { X: >= 0 and < 1, Y: >= 0 and < 1 };
    }

    /// <summary>Those that the player has given most come first.</summary>
    public static IOrderedEnumerable<IEntity> OrderByCollectedItems(this IEnumerable<IEntity> entities, IExpeditionContext context) =>
        entities.OrderByDescending(entity => CountCollectedItems(entity, context));

    public static IOrderedEnumerable<IEntity> ThenByCollectedItems(this IOrderedEnumerable<IEntity> entities, IExpeditionContext context) =>
        entities.ThenByDescending(entity => CountCollectedItems(entity, context));

    public static IOrderedEnumerable<IEntity> ThenByClosestToCamera(this IOrderedEnumerable<IEntity> entities, Vector3 point) =>
        entities.ThenBy(entity => Vector3.DistanceSquared(entity.WorldPosition, point));

    /// <summary>The nearest come first, or first among equals if there is an order already.</summary>
    public static IOrderedEnumerable<IEntity> SortByDistanceToEntity(this IEnumerable<IEntity> entities, IEntity target)
    {
        var place = target.WorldPosition;
        return entities is IOrderedEnumerable<IEntity> ordered
            ? ordered.ThenBy(entity => Vector3.DistanceSquared(entity.WorldPosition, place))
            : entities.OrderBy(entity => Vector3.DistanceSquared(entity.WorldPosition, place));
    }

    /// <summary>Whether the object has a price, or one with an item that passes the filter.</summary>
    public static bool IsComplexInteraction(this IEntity entity, Func<ItemReference, bool>? filter = null) =>
        entity.EntityConfig.TryGetComponent<InteractionCost>(out var cost)
        && (filter is null ? cost.Packs.Count > 0 : cost.Packs.Any(pack => filter(pack.Reference)));

    private static int CountCollectedItems(IEntity entity, IExpeditionContext context) =>
        context.Model!.Record.GetCollectedItems(entity.InstanceId).Count;
}
