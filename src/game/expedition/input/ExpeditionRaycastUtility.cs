/*
 * Looks up the effect emitter at a point of the world, for taps on the ground.
 */
using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Game.Expedition.Effects;
using Game.Location.Input;

namespace Game.Expedition.Utilities;

public static class ExpeditionRaycastUtility
{
    public const Layer FULL_MASK = Layer.Default | Layer.Technical;

    public static readonly ContactFilter FULL_CONTACT_FILTER = new(FULL_MASK);

    /// <summary>Finds what lets the ground answer, unless something stands before it.</summary>
    public static bool TryGetEffectEmitter(Vector3 worldPosition, [NotNullWhen(true)] out EffectEmitter? emitter)
    {
        // Only the first hit counts: if it has no EffectEmitter, the result is false even when a
        // later hit has one.
        emitter = RaycastUtility.GetWorldObjects(worldPosition, FULL_CONTACT_FILTER).FirstOrDefault()?.Get<EffectEmitter>();
        return emitter is not null;
    }
}
