/*
 * Throws a burst of particles at an object and clears it away again. Throw takes the picture from
 * the look's own Bits or, without them, from the material that its InteractionSound names. Bits
 * and dust hang on one scene object, so destroying that removes both.
 */
using System.Numerics;
using Engine.Drawing;
using Game.Expedition.Entities.EntityComponents;
using Game.Expedition.Entities.Views;

namespace Game.Expedition.Entities.Reactions;

/// <summary>What flies when something is touched hard: leaves, splinters, pebbles or drops, and dust.</summary>
internal static class Debris
{
    private const float Seconds = 1.2f;

    public static void Throw(EntityLook look, int count)
    {
        var place = new SceneObject("Debris");
        // Hangs beside the object and not on it, so the bits don't shrink or lean with the body
        // and can outlast it.
        place.Transform.SetParent(look.Transform.Parent, keepWorldPlace: false);
        place.Transform.Position = look.Body.Position + new Vector3(0, look.Height * 0.35f, 0);
        // A width of 2.56 keeps the size as it is; 5.12 doubles it.
        place.Transform.LocalScale *= look.Width / 2.56f;
        place.Add(Bits(look.Bits ?? PictureStore.Get(PictureOf(look.SceneObject.Get<InteractionSound>()?.Sound)), count));
        // Squash throws 3 and raises no dust; Grow with 10 and ShrinkAway with 12 do.
        if (count > 5)
        {
            var dust = new SceneObject("Dust");
            dust.Transform.SetParent(place.Transform, keepWorldPlace: false);
            dust.Transform.Position = look.Body.Position;
            dust.Add(Dust());
        }

        // Longer than the longest life of a bit, 0.8, so none is cut short. The token ends the
        // wait if the place goes earlier.
        Flow.Delay(Seconds, place.DestroyToken).ContinueWith(place.Destroy);
    }

    /// <summary>
    /// An object without InteractionSound gives null and so splinters, as do Tree, Wire,
    /// BuildingProcess and Custom.
    /// </summary>
    private static string PictureOf(InteractionSoundType? material) => material switch
    {
        InteractionSoundType.Grass or InteractionSoundType.Bush => "effects/leaf",
        InteractionSoundType.Stone or InteractionSoundType.ScrapMetal => "effects/pebble",
        InteractionSoundType.Water => "effects/drop",
        _ => "effects/splinter",
    };

    private static ParticleEmitter Bits(Picture picture, int count) => new()
    {
        Picture = picture,
        SortingLayer = SortingLayer.Middleground,
        Burst = count,
        Life = new Between(0.5f, 0.8f),
        Radius = 0.4f,
        Direction = new Between(35, 145),
        Speed = new Between(2.2f, 4),
        Gravity = 9,
        Spin = new Between(-300, 300),
        Size = new Between(0.22f, 0.36f),
        SizeOverLife = [1, 1, 0.7f],
    };

    private static ParticleEmitter Dust() => new()
    {
        Picture = PictureStore.Get("effects/puff"),
        SortingLayer = SortingLayer.Middleground,
        Burst = 10,
        Life = new Between(0.35f, 0.6f),
        Radius = 0.9f,
        Direction = new Between(0, 180),
        Speed = new Between(0.6f, 1.4f),
        Size = new Between(0.5f, 0.8f),
        SizeOverLife = [0.4f, 1, 1.1f],
        ColorOverLife = [Color.White.WithAlpha(0.9f), Color.White.WithAlpha(0.6f), Color.White.WithAlpha(0)],
    };
}
